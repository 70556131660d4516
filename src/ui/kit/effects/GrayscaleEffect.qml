import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Kit

// `GrayscaleEffect { applied: true; Sprite { name: "metal" } }`
GrayscaleEffectBase {
    implicitWidth: childrenRect.width
    implicitHeight: childrenRect.height
    layer.enabled: applied
    layer.effect: Desaturate { desaturation: 1 }
}
