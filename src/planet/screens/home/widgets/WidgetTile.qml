import QtQuick
import Zorna.Home
import Zorna.Images
import Zorna.Kit

// A compact widget: what a press does, or what there is. While the player arranges them, it can be set up or removed.
Pressable {
    id: tile

    property var widget
    property bool arranging: false
    readonly property bool acts: widget.hasAction && !arranging
    readonly property bool ready: acts && widget.isValid

    signal removed()

    // The second line of a reason stands in the margins, so that a tap in vain moves nothing above the tile.
    implicitHeight: Math.max(30 + 2 * name.height + Theme.large, column.height + Theme.tiny)
    interactable: arranging || widget.hasAction
    reasonKey: ""
    busy: widget.isWorking && !arranging
    job: [arranging, ready].join()
    activeFocusOnTab: interactable
    Accessible.name: name.text + " " + value.text

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: tile.ready ? Theme.plainFace : Qt.alpha(Theme.surface, 0.85)
        border {
            width: tile.activeFocus ? 2 : tile.ready ? 0 : 1
            color: tile.activeFocus ? Theme.chosen : Theme.hairline
        }
        scale: tile.pressed ? 0.96 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Column {
        id: column
        anchors { left: parent.left; right: parent.right; margins: Theme.tiny; verticalCenter: parent.verticalCenter }
        spacing: value.height > 1.5 * name.height ? 0 : 3

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 24
            height: Math.max(24, pictures.height)
            Loader {
                anchors.centerIn: parent
                active: tile.widget.isWorking
                sourceComponent: BusyDots { width: 24; height: 24; color: Theme.chosen }
            }
            Sprite {
                anchors.centerIn: parent
                visible: !images.count && !tile.widget.isWorking
                name: tile.widget.sprite
                size: 22
                color: tile.acts ? Theme.chosen : Theme.text
            }
            Grid {
                id: pictures
                anchors.centerIn: parent
                columns: images.count > 3 ? 4 : 3
                spacing: images.count > 3 ? 0 : -Theme.tiny
                Repeater {
                    id: images
                    model: tile.widget.images
                    RemoteImage { width: images.count > 3 ? 16 : 24; height: width; image: modelData }
                }
            }
        }
        Label {
            id: name
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            textKey: tile.widget.nameKey
            color: tile.acts ? Theme.chosen : Theme.label
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 9
            wrapMode: Text.NoWrap
            lineHeight: 1
        }
        Figure {
            id: value
            width: parent.width
            visible: text
            horizontalAlignment: Text.AlignHCenter
            text: tile.arranging ? "" : tile.widget.text
            color: Theme.heading
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 9
            // If the widget cannot do anything now, the reason takes a second line.
            wrapMode: Text.WordWrap
            maximumLineCount: 2
            elide: Text.ElideNone
        }
        Label {
            width: parent.width
            visible: tile.arranging && tile.widget.isConfigurable
            horizontalAlignment: Text.AlignHCenter
            textKey: "Widgets.SetUp"
            color: tile.widget.isValid ? Theme.chosen : Theme.warning
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 9
            wrapMode: Text.NoWrap
            lineHeight: 1
        }
    }
    Pressable {
        id: remove
        x: parent.width - 28
        y: -20
        width: Theme.touch
        height: Theme.touch
        visible: tile.arranging
        nameKey: "Widgets.Remove"
        Accessible.name: remove.name
        onClicked: tile.removed()

        Rectangle {
            anchors { fill: parent; margins: 6 }
            radius: height / 2
            color: Theme.destructiveFace
            border { width: 2; color: remove.activeFocus ? Theme.chosen : Theme.space }
        }
        Icon { anchors.centerIn: parent; glyph: Glyphs.close; size: 13; color: Theme.hostileText }
    }
}
