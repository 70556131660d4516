import QtQuick
import Zorna.Alliance
import Zorna.Choices
import Zorna.Kit
import Zorna.Lists

ManagementBase {
    id: view

    property real edge: Theme.large
    property int part: 1

    TabView {
        id: parts
        anchors { left: parent.left; right: parent.right; leftMargin: view.edge - Theme.small; rightMargin: view.edge }
        visible: view.ready
        Tab { tabId: 1; textKey: "Alliance.Management.Settings"; current: view.part === 1; onClicked: view.part = 1 }
        Tab { tabId: 2; textKey: "Alliance.Management.Texts"; current: view.part === 2; onClicked: view.part = 2 }
        Tab { tabId: 3; textKey: "Alliance.Management.Ranks"; current: view.part === 3; onClicked: view.part = 3 }
    }
    Item {
        anchors {
            left: parent.left
            right: parent.right
            top: parts.bottom
            topMargin: Theme.small
            bottom: parent.bottom
        }
        visible: view.ready
        clip: true
        OptionsManagement { anchors.fill: parent; visible: view.part === 1 }
        TextManagement { anchors.fill: parent; visible: view.part === 2 }
        RankManagement { anchors.fill: parent; visible: view.part === 3 }
    }
    BusyDots {
        anchors.centerIn: parent
        visible: !view.ready && !view.failed
        width: Theme.vast
        height: width
        color: Theme.label
    }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: !view.ready && view.failed
        failed: true
        onRetried: view.Reload()
    }
}
