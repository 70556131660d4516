import QtQuick
import Zorna.Kit

// What a rank allows, to be given and taken: lit and ticked when given.
Grid {
    id: grid

    property var rights: []
    property bool fixed: false
    signal toggled(int option)

    readonly property real cell: (width - (columns - 1) * spacing) / columns

    columns: width < 300 * Theme.textScale ? 1 : 2
    spacing: Theme.small

    Repeater {
        model: grid.rights.length
        Pressable {
            id: tile

            readonly property var entry: grid.rights[index]
            readonly property bool given: entry.given

            width: grid.cell
            height: Math.max(Theme.touch, name.height + Theme.medium)
            job: given
            interactable: !grid.fixed
            reasonKey: "Alliance.Management.Rank.Fixed"
            Accessible.role: Accessible.CheckBox
            Accessible.checked: given
            Accessible.name: name.text
            onClicked: grid.toggled(entry.option)

            PressableFace {
                radius: Theme.medium
                color: tile.given ? Theme.plainFace : tile.hovered ? Theme.hoverLight : "transparent"
                edge: tile.given ? Qt.alpha(Theme.chosen, 0.35) : Theme.hairline
            }
            Icon {
                anchors {
                    horizontalCenter: parent.left
                    horizontalCenterOffset: 20
                    verticalCenter: parent.verticalCenter
                }
                glyph: tile.entry.glyph
                size: 16
                color: tile.given ? Theme.chosen : Theme.off
            }
            Label {
                id: name
                anchors {
                    left: parent.left
                    leftMargin: 38
                    right: tick.left
                    rightMargin: 2
                    verticalCenter: parent.verticalCenter
                }
                textKey: tile.entry.textKey
                color: tile.given ? Theme.heading : Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
            }
            Icon {
                id: tick
                anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
                opacity: tile.given ? 1 : 0
                glyph: Glyphs.check
                size: 12
                color: Theme.chosen
            }
        }
    }
}
