import QtQuick

// Shows an item only where another one is: `layer { enabled: true; effect: Masked { by: shape } }`. The other may be
// invisible.
ShaderEffect {
    id: masked

    property Item by
    property var source
    // The name of this property is no word that a look would use as an id, as it would hide that id here.
    readonly property Item pictureOfMask: picture

    fragmentShader: "qrc:/shaders/masked.frag.qsb"

    // The source waits for a window, as it would keep the first one for ever.
    ShaderEffectSource { id: picture; visible: false; sourceItem: Window.window ? masked.by : null }
}
