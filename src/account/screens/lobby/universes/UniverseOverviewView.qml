import QtQuick
import Zorna.Choices
import Zorna.Kit
import Zorna.Lobby

UniverseOverview {
    id: overview

    readonly property real edge: Theme.edgeOf(width)

    languageDropdown: language.field
    serverTypeDropdown: serverType.field

    Row {
        id: filters
        anchors { left: parent.left; right: parent.right; top: parent.top; topMargin: Theme.small }
        anchors { leftMargin: overview.edge; rightMargin: overview.edge }
        enabled: overview.enteringRow < 0
        spacing: Theme.medium

        TitledDropdown {
            id: language
            width: (parent.width - parent.spacing) / 2
            headlineKey: "UniverseOverview.Language"
        }
        TitledDropdown {
            id: serverType
            width: (parent.width - parent.spacing) / 2
            headlineKey: "UniverseOverview.ServerType"
        }
    }
    ServerList {
        anchors {
            left: parent.left
            right: parent.right
            top: filters.bottom
            bottom: parent.bottom
            topMargin: Theme.large
        }
        anchors { leftMargin: overview.edge; rightMargin: overview.edge }
        model: overview.rows
        emptyTitleKey: "UniverseOverview.Empty.Title"
        emptyTextKey: "UniverseOverview.Empty.Text"
        delegate: MyUniverseListEntryView {
            panel: overview
            position: index
            waiting: overview.enteringRow === index
        }
    }
}
