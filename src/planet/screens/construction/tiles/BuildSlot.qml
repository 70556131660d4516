import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Kit

// The tile of what is under way right now, which stands apart from the others.
ConstructionItemBase {
    id: slot

    readonly property bool isTall: height > 100

    implicitWidth: 72
    button: face

    Pressable {
        id: face
        anchors.fill: parent
        Accessible.name: slot.build.name + " " + slot.build.target + " " + slot.build.time

        Rectangle {
            anchors.fill: parent
            radius: Theme.controlRadius
            color: slot.isChosen ? Theme.chosenFace : Theme.raised
            border { width: slot.isChosen ? 2 : 0; color: Theme.chosen }
            scale: face.pressed ? 0.97 : 1
        }
        RefreshMark { active: slot.isRefreshing }
        Ring {
            id: ring
            anchors {
                horizontalCenter: parent.horizontalCenter
                top: parent.top
                topMargin: slot.isTall ? Math.max(Theme.medium, slot.height / 2 - 56) : 4
            }
            size: slot.isTall ? 52 : 32
            build: slot.build
            time: ""
        }
        Figure {
            id: time
            anchors {
                left: parent.left
                right: parent.right
                margins: 4
                top: ring.bottom
                topMargin: slot.isTall ? Theme.medium : 5
            }
            horizontalAlignment: Text.AlignHCenter
            text: slot.build.time
            color: ring.color
            font { pixelSize: slot.isTall ? Theme.textSize : Theme.detailSize; weight: Font.Bold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 9
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; top: time.bottom; topMargin: 7 }
            visible: slot.isTall
            spacing: 4
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: slot.build.demolishes ? Glyphs.down : Glyphs.up
                size: 9
                color: slot.build.demolishes ? Theme.hostile : Theme.good
            }
            Figure {
                anchors.verticalCenter: parent.verticalCenter
                text: slot.build.target
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            }
        }
        FocusRing {}
    }
}
