import QtQuick
import Zorna.Images
import Zorna.Kit

// A preset: its name and what is in it. A tap edits it, and a tap behind its ships shows all of them by name.
Item {
    id: item

    property var preset
    property bool last: false

    signal edited()
    signal asked()
    signal deleted()

    implicitHeight: Math.max(76, texts.height + Theme.huge)

    Pressable {
        id: face
        anchors { fill: parent; rightMargin: bin.width }
        nameKey: "FleetPresetEdit.Edit.Header"
        Accessible.name: item.preset.name + ", " + name
        onClicked: item.edited()
        FocusRing {}
    }
    Column {
        id: texts
        anchors { left: parent.left; right: bin.left; rightMargin: Theme.small; verticalCenter: parent.verticalCenter }
        spacing: 10

        Row {
            width: parent.width
            spacing: Theme.small
            Figure {
                width: Math.min(implicitWidth, parent.width - 20)
                text: item.preset.name
                color: Theme.heading
                font { family: Theme.fontFamily; weight: Font.DemiBold }
                Accessible.ignored: true
            }
            Icon { anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.edit; size: 12; color: Theme.chosen }
        }
        Flow {
            width: parent.width
            spacing: Theme.medium
            Repeater {
                model: item.preset.ships
                Row {
                    spacing: 5
                    Accessible.role: Accessible.StaticText
                    Accessible.name: modelData.name + " " + modelData.amountText
                    Sprite {
                        anchors.verticalCenter: parent.verticalCenter
                        name: modelData.sprite
                        size: 18
                        color: Theme.chosen
                    }
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        text: modelData.amountText
                        font.pixelSize: Theme.detailSize
                    }
                }
            }
            Pressable {
                width: more.width
                height: more.height
                nameKey: "FleetPresets.ShowAll"
                Accessible.name: name + ", " + item.preset.name
                onClicked: item.asked()
                Row {
                    id: more
                    Figure {
                        visible: item.preset.more > 0
                        text: "+" + item.preset.more
                        color: Theme.chosen
                        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                    }
                    Icon {
                        visible: item.preset.more === 0
                        height: 18
                        glyph: Glyphs.info
                        size: Theme.detailSize
                        color: Theme.chosen
                    }
                }
                FocusRing {}
            }
        }
    }
    IconButton {
        id: bin
        anchors { right: parent.right; rightMargin: -Theme.medium; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.trash
        color: Theme.label
        background: "transparent"
        nameKey: "Generic.Delete"
        Accessible.name: name + ", " + item.preset.name
        onClicked: item.deleted()
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 1
        visible: !item.last
        color: Theme.hairline
    }
}
