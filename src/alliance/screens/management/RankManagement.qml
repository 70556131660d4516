import QtQuick
import Zorna.Alliance
import Zorna.Forms
import Zorna.Kit

RankManagementBase {
    id: view

    place: ranks
    entryLook: RankEntry { width: parent?.width ?? 0 }

    SettingsPage {
        Column { id: ranks; width: parent.width }
        Item { width: 1; height: Theme.large }
        TextButton {
            width: parent.width
            textKey: "Alliance.Management.Rank.CreateButton"
            onClicked: view.OnCreateClicked()
        }
        Item { width: 1; height: Theme.huge }
    }
}
