import QtQuick
import Zorna.Images
import Zorna.Kit

// An item whose picture is a sprite or comes from the game server.
ItemDisplayButton {
    itemImage: remote
    pictures: RemoteImage {
        id: remote
        anchors.fill: parent
        visible: false
    }
}
