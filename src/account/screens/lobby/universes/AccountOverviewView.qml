import QtQuick
import Zorna.Kit
import Zorna.Lobby

AccountOverview {
    id: overview

    readonly property real sideMargin: Math.max(Theme.large, (width - Theme.readableWidth) / 2)

    ServerList {
        anchors { fill: parent; leftMargin: overview.sideMargin; rightMargin: overview.sideMargin; topMargin: Theme.small }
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
        anchors { leftMargin: overview.sideMargin; rightMargin: overview.sideMargin }
        enabled: overview.enteringRow < 0
        textKey: "AccountOverview.AddUniverse"
        onClicked: overview.OnAddNewUniverseClicked()
    }
}
