import QtQuick

// Shows an item where another is: `layer { enabled: true; effect: Masked { by: shape } }`. The other may be invisible.
ShaderEffect {
    id: masked

    property Item by
    property var source
    // Named so that no id of a look means this property where it says what it masks by.
    readonly property Item pictureOfMask: picture

    fragmentShader: "qrc:/shaders/masked.frag.qsb"

    // What it shows before it has a window keeps that window for ever.
    ShaderEffectSource { id: picture; visible: false; sourceItem: Window.window ? masked.by : null }
}
