import QtQuick
import QtQuick.Window
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

// The player's fleets at a glance, on top of the sheet. A press leads to them.
BasePanelResizer {
    id: strip

    // The height that this strip takes from the sheet while it is there.
    readonly property real room: height - beside
    readonly property real space: fleets > 0 ? room : 0
    // How much of the strip stands beside the grip.
    property real beside: 0
    property bool isRaised: false

    height: Window.height < 600 && beside === 0 ? 28 : 36

    BaseFooterButtonBase {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        height: Theme.touch
        screen: ScreenLink { panel: "Game_HomePlanet_Overview_SendFleet" }
        Accessible.name: [caption.text, next.visible ? mission.text + " " + time.text : "", side.text]
            .filter(Boolean).join(", ")
        Accessible.checkable: true
        Accessible.checked: current

        FocusRing { anchors { leftMargin: Theme.small; rightMargin: Theme.small } }
        // What colour and direction say of the next fleet.
        Label { id: side; visible: false; textKey: strip.nextSideKey }
        Row {
            id: all
            anchors { left: parent.left; leftMargin: Theme.large; verticalCenter: parent.verticalCenter }
            spacing: Theme.small

            Sprite { name: "fleet"; size: 18; color: Theme.chosen; anchors.verticalCenter: parent.verticalCenter }
            Label {
                id: caption
                anchors.verticalCenter: parent.verticalCenter
                textKey: "GameFrame.Fleets"
                parameters: [strip.fleets]
                width: Math.min(implicitWidth, arrow.x - all.x - x - next.least)
                color: Theme.heading
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                verticalAlignment: Text.AlignVCenter
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
        }
        Row {
            id: next
            // On narrow phones and with large letters, there is only room for the time.
            readonly property real room: arrow.x - all.x - all.width - 2 * Theme.large
            readonly property real least: sign.width + time.width + spacing + Theme.medium + Theme.small
            anchors { right: arrow.left; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
            visible: strip.nextMissionKey
            spacing: 6

            Sprite {
                id: sign
                anchors.verticalCenter: parent.verticalCenter
                name: "spaceship"
                size: 14
                color: Theme[strip.nextTone]
                rotation: strip.isNextReturning ? -90 : 90
            }
            Label {
                id: mission
                anchors.verticalCenter: parent.verticalCenter
                visible: sign.width + implicitWidth + time.width + 2 * next.spacing < next.room
                textKey: strip.nextMissionKey
                color: Theme[strip.nextTone]
                font.pixelSize: Theme.detailSize
                lineHeight: 1
            }
            Countdown {
                id: time
                anchors.verticalCenter: parent.verticalCenter
                end: strip.nextArrival
                finishedKey: "GameFrame.Arriving"
                color: Theme[strip.nextTone]
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
            glyph: Glyphs.up
            size: Theme.labelSize
            rotation: strip.isRaised ? 180 : 0
            Behavior on rotation { NumberAnimation { duration: Theme.calm } }
        }
    }
}
