import QtQuick
import Zorna.Kit
import Zorna.Lobby

MyUniverseListEntry {
    id: entry

    property alias waiting: face.waiting

    implicitHeight: face.implicitHeight + Theme.medium
    height: implicitHeight
    serverName: face.serverName
    onlineCount: face.onlineCount
    age: face.age
    serverType: face.serverType
    serverTypeImage: face.serverTypeImage
    flagImage: face.flagImage
    bannedButton: face.bannedButton

    ServerFace {
        id: face
        width: parent.width
        height: implicitHeight
        universe: entry.universe
        language: entry.language
        vacationMode.visible: false
        onClicked: entry.OnServerClicked()
    }
}
