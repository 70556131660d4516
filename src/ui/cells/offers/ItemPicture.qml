import QtQuick
import Zorna.Images
import Zorna.Kit

// An item's picture in the light of its rarity.
Rectangle {
    id: picture

    property var image
    property string tone: "chosen"
    readonly property color tint: Theme[tone]

    radius: Theme.controlRadius
    border { width: 1; color: Qt.alpha(tint, 0.35) }
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.space }
        GradientStop { position: 1; color: Qt.tint(Theme.surface, Qt.alpha(picture.tint, 0.22)) }
    }
    RemoteImage {
        anchors { fill: parent; margins: 1 }
        image: picture.image
        fills: true
        radius: picture.radius
        placeholder: Glyphs.inventory
    }
}
