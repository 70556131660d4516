import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Movements

// The fleets under way in the sheet, and the button to send another one. It stays where a finger has learnt it, and no
// button of a fleet ever comes there.
FleetOverview {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)
    // On a phone on its side the button stands above the fleets.
    readonly property bool isWide: width > 600 && height < 360
    // The half open sheet of a small phone has no room for more than a fleet: the button then comes before the first.
    readonly property bool isButtonInList: !isWide && list.filled && height < 260 * Theme.textScale

    list: list
    sendFleetButton: send
    fleetSlots: slots

    FleetsAndExpeditionsHeader {
        id: slots
        anchors {
            left: parent.left
            right: parent.right
            leftMargin: view.edge
            rightMargin: view.edge + (view.isWide ? send.width + Theme.large : 0)
        }
    }
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        anchors {
            left: parent.left
            right: parent.right
            top: slots.bottom
            topMargin: view.isWide ? Theme.small : 0
            bottom: parent.bottom
            bottomMargin: view.isButtonInList || view.isWide ? 0 : end.height
        }
        clip: true
        model: view.rows
        delegate: view.inCards ? card : line
        // The button to the top would cover the buttons of the fleet.
        hidesWayToTop: view.unfolded
        rows.spacing: view.inCards ? Theme.small : 0
        rows.header: Item { width: view.width; height: view.isButtonInList ? end.height : 0 }
        emptySign: Glyphs.planet
        emptyTitleKey: "Fleets.Empty.Title"
        emptyTextKey: "Fleets.Empty.Text"
    }
    Component {
        id: card
        SendFleetEntry {
            panel: view
            position: index
            missionAtHand: view.missionAtHand
            width: view.width - 2 * view.edge
            transform: Translate { x: view.edge }
        }
    }
    Component {
        id: line
        SendFleetEntrySlim {
            panel: view
            position: index
            missionAtHand: view.missionAtHand
            edge: view.edge
            width: view.width
        }
    }
    Item {
        id: end
        parent: view.isButtonInList ? list.rows.headerItem : view
        y: parent && !view.isWide ? parent.height - height : 0
        width: view.width
        height: view.isWide ? slots.height : send.height + Theme.small + Theme.medium

        TextButton {
            id: send
            anchors {
                right: parent.right
                top: parent.top
                rightMargin: view.edge
                topMargin: view.isWide ? 0 : Theme.small
            }
            width: view.isWide ? Math.min(implicitWidth, parent.width / 3) : parent.width - 2 * view.edge
            height: view.isWide ? Theme.touch : implicitHeight
            role: way.leadsElsewhere ? TextButton.Role.Plain : TextButton.Role.Main
            textKey: "Fleets.Send"
            reasonKey: "Reason.NoShips"
            ActionHighlighter { id: way; active: false }
        }
    }
}
