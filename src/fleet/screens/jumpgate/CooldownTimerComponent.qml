import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// In place of the ships while the gate cools down: the moon, its gate, and how long that takes.
Item {
    id: view

    property worldFace moon
    property alias end: time.end
    readonly property bool isLow: height < 420
    readonly property real size: Math.min(300, width - 2 * Theme.huge,
        height - back.height - texts.height - 3 * Theme.vast)

    signal closed()

    Planet {
        id: body
        anchors { horizontalCenter: parent.horizontalCenter; bottom: texts.top; bottomMargin: Theme.vast }
        visible: view.size > 60
        look: view.moon.look
        size: view.size
    }
    Rectangle {
        anchors.centerIn: body
        visible: body.visible
        width: body.size * 0.44
        height: width
        radius: width / 2
        color: Qt.alpha(Theme.space, 0.72)
        border { width: 1; color: Theme.grip }
        Sprite { anchors.centerIn: parent; name: "jumpgate"; size: parent.width * 0.54; color: Theme.label }
    }
    Column {
        id: texts
        anchors { left: parent.left; right: parent.right; margins: Theme.large }
        y: Math.max(view.size + 2 * Theme.vast, (parent.height - back.height + view.size) / 2)
        spacing: Theme.small
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            textKey: "JumpGate.CoolingDown"
            color: Theme.label
        }
        Countdown {
            id: time
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            font { pixelSize: Theme.greetingSize; weight: Font.Bold }
            finishedKey: "GameFrame.Arriving"
        }
    }
    TextButton {
        id: back
        anchors { bottom: parent.bottom; bottomMargin: Theme.huge; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.large
        textKey: "Generic.Back"
        onClicked: view.closed()
    }
}
