import QtQuick
import Zorna.Alliance
import Zorna.Choices
import Zorna.Kit

AlliancePanel {
    id: view

    readonly property real edge: pages.isWide ? Theme.large : Theme.edgeOf(width, 1.2)

    sections: pages

    Shade {}
    DropdownPanel {
        id: pages
        anchors { fill: parent; topMargin: Theme.tiny }
        edge: view.edge

        // The sections stand in the order of the list above the page. The first one that the player may see is opened.
        AllianceOverview { anchors.fill: pages.room; edge: view.edge; aside: pages.isWide ? pages.aside : null }
        Applications { anchors.fill: pages.room; edge: view.edge }
        Communication { anchors.fill: pages.room; edge: view.edge }
        AllianceClassSelection {
            anchors { fill: parent; leftMargin: view.edge - Theme.large; rightMargin: view.edge - Theme.large }
            clip: view.edge > Theme.large
        }
        Management { anchors.fill: pages.room; edge: view.edge }
        PendingApplication { id: application; anchors.fill: parent }
        AllianceSearch {
            anchors.fill: pages.room
            edge: view.edge
            onFoundingAsked: pages.Show(founding)
            onApplicationAsked: pages.Show(application)
        }
        AllianceFounding { id: founding; anchors.fill: parent }
    }
}
