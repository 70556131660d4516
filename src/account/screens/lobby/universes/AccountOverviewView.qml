import QtQuick
import Zorna.Kit
import Zorna.Lobby

AccountOverview {
    id: overview

    readonly property real edge: Theme.edgeOf(width)

    ServerList {
        anchors { fill: parent; leftMargin: overview.edge; rightMargin: overview.edge; topMargin: Theme.small }
        anchors.bottomMargin: add.height + 2 * Theme.large
        model: overview.rows
        emptyTitleKey: "AccountOverview.Empty.Title"
        emptyTextKey: "AccountOverview.Empty.Text"
        delegate: MyGameAccountListEntryView {
            panel: overview
            position: index
            waiting: overview.enteringRow === index
        }
    }
    TextButton {
        id: add
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; bottomMargin: Theme.large }
        anchors { leftMargin: overview.edge; rightMargin: overview.edge }
        enabled: overview.enteringRow < 0
        textKey: "AccountOverview.AddUniverse"
        onClicked: overview.OnAddNewUniverseClicked()
    }
}
