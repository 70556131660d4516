import QtQuick
import Zorna.Kit
import Zorna.Lobby

MyGameAccountListEntry {
    id: entry

    property alias waiting: face.waiting

    implicitHeight: face.implicitHeight + Theme.medium
    height: implicitHeight
    serverName: face.serverName
    accountName: face.accountName
    rank: face.rank
    onlineCount: face.onlineCount
    age: face.age
    serverType: face.serverType
    serverTypeImage: face.serverTypeImage
    flagImage: face.flagImage
    vacationMode: face.vacationMode
    bannedButton: face.bannedButton

    ServerFace {
        id: face
        width: parent.width
        height: implicitHeight
        universe: entry.universe
        language: entry.language
        onClicked: entry.OnSelectAccountClicked()
    }
}
