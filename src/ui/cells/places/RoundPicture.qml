import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images

// A picture from afar in a circle or with round corners.
RemoteImage {
    id: picture

    property real radius: width / 2

    fills: true
    // Costs something only where there is a picture.
    layer.enabled: status === RemoteImageBase.Shown
    layer.effect: OpacityMask { maskSource: mask }

    Rectangle { id: mask; anchors.fill: parent; radius: picture.radius; visible: false }
}
