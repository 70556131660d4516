import QtQuick

// Takes the colours out of an item, all of them at 1: `layer { enabled: true; effect: Greyed { grey: 0.8 } }`.
ShaderEffect {
    property real grey: 1
    property var source

    fragmentShader: "qrc:/shaders/greyed.frag.qsb"
}
