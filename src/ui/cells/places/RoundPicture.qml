import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images

// A picture from afar in a circle or with round corners.
RemoteImage {
    id: picture

    fills: true
    radius: width / 2
    // A film has no corners of its own.
    layer.enabled: film.toString() !== ""
    layer.effect: OpacityMask { maskSource: mask }

    Rectangle { id: mask; anchors.fill: parent; radius: picture.radius; visible: false }
}
