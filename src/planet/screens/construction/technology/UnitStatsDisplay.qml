import QtQuick
import Zorna.Construction
import Zorna.Kit

// Six values, three in a line. A tap on one shows in their place what it is made of.
UnitStatsDisplayBase {
    id: display

    readonly property bool isOpen: opened >= 0

    readonly property real cellHeight: Math.ceil(1.25 * (Theme.labelSize + Theme.headingSize)) + 6

    // The height is computed, as it has to be known before the values are in sight.
    implicitHeight: stats.length === 0 ? 0 : Math.ceil(stats.length / 3) * (cellHeight + Theme.large) - Theme.large
        + (isOpen ? title.height + Theme.medium : 0)

    component Stat: Item {
        property alias name: name.textKey
        property alias value: value.text

        width: (display.width - 2 * Theme.small) / 3
        height: display.cellHeight
        Accessible.role: Accessible.StaticText
        Accessible.name: name.text + " " + value.text

        Caption { id: name; width: parent.width }
        Figure {
            id: value
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.labelSize
        }
    }

    Grid {
        id: values
        columns: 3
        columnSpacing: Theme.small
        rowSpacing: Theme.large
        visible: !display.isOpen

        Repeater {
            model: display.stats
            Pressable {
                width: stat.width
                height: stat.height
                nameKey: modelData.nameKey
                Accessible.name: name + " " + modelData.value
                onClicked: display.ShowUnitDetailsToolTip(index)
                Stat { id: stat; name: modelData.nameKey; value: modelData.value; Accessible.ignored: true }
                FocusRing { anchors.margins: -4 }
            }
        }
    }
    Pressable {
        id: parts
        width: parent.width
        height: title.height + Theme.medium + list.height
        visible: display.isOpen
        nameKey: "Generic.Close"
        Accessible.name: name
        onClicked: display.ShowUnitDetailsToolTip(display.opened)

        Caption { id: title; color: Theme.chosen; textKey: display.openedKey }
        Icon { anchors.right: parent.right; glyph: Glyphs.close; size: Theme.detailSize }
        Grid {
            id: list
            anchors { top: title.bottom; topMargin: Theme.medium }
            columns: 3
            columnSpacing: Theme.small
            rowSpacing: Theme.large
            Repeater { model: display.parts; Stat { name: modelData.nameKey; value: modelData.value } }
        }
        FocusRing { anchors.margins: -4 }
    }
}
