import QtQuick

// Shows an item where another is: `layer { enabled: true; effect: Masked { by: shape } }`. The other may be invisible.
ShaderEffect {
    property alias by: other.sourceItem
    property var source
    readonly property ShaderEffectSource mask: ShaderEffectSource { id: other }

    fragmentShader: "qrc:/shaders/masked.frag.qsb"
}
