import QtQuick
import Zorna.Images
import Zorna.Kit

// A sign of the premium currency in its own light.
Item {
    id: gem

    property alias name: sign.name
    property real size: 48

    implicitWidth: size
    implicitHeight: size

    Light { anchors.centerIn: parent; reach: gem.size * 0.8; color: Qt.alpha(Theme.premium, 0.4) }
    Sprite {
        id: sign
        anchors.fill: parent
        size: gem.size
        color: Qt.lighter(Theme.premium, 1.25)
        lowerColor: Qt.darker(Theme.premium, 1.45)
    }
}
