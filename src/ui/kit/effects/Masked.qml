import QtQuick

// Shows an item only where another one is: `layer { enabled: true; effect: Masked { by: shape } }`. The other may be
// invisible.
ShaderEffect {
    id: masked

    property Item by
    property var source
    // A shorter name, such as `mask`, would hide a look's item of that id in `by: mask`.
    readonly property Item pictureOfMask: picture

    fragmentShader: "qrc:/shaders/masked.frag.qsb"

    // The source waits until it has a window, as `by` would otherwise keep its window for ever.
    ShaderEffectSource { id: picture; visible: false; sourceItem: Window.window ? masked.by : null }
}
