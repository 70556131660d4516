import QtQuick
import Zorna.Construction
import Zorna.Images
import Zorna.Kit

// The line above the tiles: what waits, and when all of it is done. A tap puts the whole queue in the tiles' place.
TotalBuildTimeDisplayBase {
    id: display

    // A planet with two shipyards has two queues.
    property bool hasShipyards: false
    property int shipyard: 1
    property alias shipyardButton: choice

    implicitHeight: Math.max(28, total.height)
    totalTime: total.timer

    Row {
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.small

        Pressable {
            id: choice
            anchors.verticalCenter: parent.verticalCenter
            width: shipyard.width + 2 * Theme.medium
            height: 28
            visible: display.hasShipyards
            Accessible.name: number.text

            PressableFace { radius: height / 2; atRest: Theme.raised; touched: Theme.chosenFace; edge: Theme.hairline }
            Row {
                id: shipyard
                anchors.centerIn: parent
                spacing: 6
                Icon {
                    anchors.verticalCenter: parent.verticalCenter
                    glyph: Glyphs.swap
                    size: Theme.detailSize
                    color: Theme.chosen
                }
                Figure {
                    id: number
                    anchors.verticalCenter: parent.verticalCenter
                    textKey: "BuildMenu.Shipyard"
                    parameters: [display.shipyard]
                    color: Theme.chosen
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                }
            }
        }
        Figure {
            id: caption
            // Beside the choice of the shipyard there may be no room for it.
            readonly property real room: toggle.x - choice.width - 2 * Theme.small
            anchors.verticalCenter: parent.verticalCenter
            visible: display.hasQueue && (!display.hasShipyards || !display.isOfShipyard && implicitWidth <= room)
            textKey: "BuildMenu.Queue"
            color: Theme.label
            font.family: Theme.fontFamily
            Accessible.ignored: true
        }
        Repeater {
            // The room for the signs of what waits, before the time.
            readonly property real room: toggle.x - Theme.small
                - (caption.visible ? caption.x + caption.width : choice.width)

            model: display.isOpen ? [] : display.waiting.slice(0, Math.max(0, Math.min(5, room / (20 + Theme.small))))
            Sprite { anchors.verticalCenter: parent.verticalCenter; name: modelData; size: 20; color: Theme.text }
        }
    }
    Pressable {
        id: toggle
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: total.implicitWidth + arrow.width + Theme.small
        height: parent.height
        visible: display.hasQueue
        nameKey: "BuildMenu.Queue"
        Accessible.name: name + " " + total.text
        Accessible.checkable: display.isOpen
        Accessible.checked: display.isOpen
        onClicked: display.ToggleBuildQueuePopover()

        Countdown {
            id: total
            anchors { right: arrow.left; rightMargin: Theme.small; verticalCenter: parent.verticalCenter }
            color: Theme.heading
            font.pixelSize: Theme.textSize
        }
        Rectangle {
            id: arrow
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: 28
            height: 28
            radius: 14
            color: toggle.pressed || toggle.hovered ? Theme.chosenFace : Theme.plainFace
            Icon {
                anchors.centerIn: parent
                glyph: display.isOpen ? Glyphs.down : Glyphs.up
                size: Theme.detailSize
                color: Theme.chosen
            }
        }
        FocusRing { anchors.margins: -4 }
    }
}
