import QtQuick

// What is behind something that has just come, out of focus. This is a picture from that moment, or from the last
// change of size.
Item {
    id: blurred

    property Item of
    // How many points of the screen, along each side, become one.
    readonly property int coarse: 8

    onWidthChanged: picture.scheduleUpdate()
    onHeightChanged: picture.scheduleUpdate()

    ShaderEffect {
        readonly property Item source: picture
        readonly property size pixel: Qt.size(1 / Math.max(1, width), 1 / Math.max(1, height))

        width: Math.ceil(blurred.width / blurred.coarse)
        height: Math.ceil(blurred.height / blurred.coarse)
        scale: blurred.coarse
        transformOrigin: Item.TopLeft
        layer { enabled: true; smooth: true }
        fragmentShader: "qrc:/shaders/blurred.frag.qsb"

        // The source has to wait for a window, as in `Masked`.
        ShaderEffectSource {
            id: picture
            visible: false
            sourceItem: Window.window ? blurred.of : null
            live: false
            textureSize: Qt.size(Math.ceil(blurred.width / blurred.coarse), Math.ceil(blurred.height / blurred.coarse))
        }
    }
}
