import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// Something that is under way: its sign, how far it is, and below how long it still takes. `build` fills all of it.
Item {
    id: ring

    property buildFace build
    property alias sprite: sign.name
    property alias value: arc.value
    property alias time: time.text
    property alias line: arc.line
    property color color: Theme[build.tone]
    property color ink: Theme.heading
    property real size: 52

    implicitWidth: size
    implicitHeight: size + (time.text ? Theme.small + time.height : 0)
    Accessible.ignored: true

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        width: ring.size
        height: ring.size

        Rectangle {
            anchors.fill: parent
            radius: width / 2
            color: Theme.surface
            border { width: arc.line; color: Theme.hairline }
        }
        Arc { id: arc; anchors.fill: parent; value: Math.max(0, ring.build.progress); color: ring.color }
        Sprite {
            id: sign
            anchors.centerIn: parent
            name: ring.build.sprite
            size: Math.round(ring.size * 0.48)
            color: ring.ink
        }
    }
    UnifiedText {
        id: time
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        horizontalAlignment: Text.AlignHCenter
        text: ring.build.time
        color: Theme.heading
        font { family: Theme.figuresFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
        minimumPixelSize: 9
        wrapMode: Text.NoWrap
    }
}
