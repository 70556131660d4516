import QtQuick
import Zorna.Images
import Zorna.Kit

// A picture from a server: `RemoteImage { width: 40; height: 40 }`, filled by `SetImage` or the `image` of a list's
// row. Until it has come, its place shows that something belongs there.
RemoteImageBase {
    id: image

    // The sign in the empty place; empty where something else stands there meanwhile.
    property string placeholder: Glyphs.image

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch

    Loader {
        anchors.fill: parent
        active: image.placeholder && (image.status === RemoteImageBase.Waiting
            || image.status === RemoteImageBase.Missing)
        sourceComponent: Rectangle {
            radius: image.radius || Math.min(Theme.controlRadius, width / 4)
            color: Theme.raised

            Icon {
                anchors.centerIn: parent
                visible: image.status === RemoteImageBase.Missing
                glyph: image.placeholder
                size: Math.min(parent.width, parent.height) * 0.4
                color: Theme.off
            }
        }
    }
    Loader {
        id: player
        anchors.fill: parent
        active: image.film.toString() !== ""
        source: active ? "Film.qml" : ""
        // Films are cut by a mask, as they have no round corners of their own.
        layer {
            enabled: player.active && image.radius > 0
            effect: Masked { by: Rectangle { width: image.width; height: image.height; radius: image.radius } }
        }
        onLoaded: item.source = Qt.binding(() => image.film)
    }
}
