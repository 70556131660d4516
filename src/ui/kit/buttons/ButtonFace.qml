import QtQuick
import Zorna.Kit

// The ground of a button: a role gives its colours, and it answers to the finger, the mouse and the keyboard.
Item {
    id: face

    required property Pressable control
    // One of TextButton.Role.
    property int role
    property bool waiting: control.busy
    property bool off: !control.interactable && !control.busy
    property bool glowing: false
    property alias caption: caption
    property alias textKey: caption.textKey
    property alias parameters: caption.parameters
    property alias text: caption.text

    readonly property color color: [Theme.good, Theme.plainFace, Theme.destructiveFace, Theme.claimFace, Theme.premium,
        Theme.raised, "transparent"][role]
    readonly property color ink: [Theme.onBright, Theme.chosen, Theme.hostileText, Theme.onBright, Theme.onBright,
        Theme.heading, Theme.chosen][role]
    readonly property bool isBright: role === TextButton.Role.Main || role === TextButton.Role.Claim
        || role === TextButton.Role.Premium

    anchors.fill: parent
    implicitWidth: caption.implicitWidth + 2 * Theme.huge
    // The face is high enough for two lines.
    implicitHeight: Math.max(52, Math.ceil(3 * Theme.headingSize))
    scale: control.pressed ? 0.98 : 1
    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Loader {
        anchors.fill: parent
        active: face.glowing && !face.off
        sourceComponent: Halo { color: face.isBright ? face.color : face.ink }
    }
    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: face.control.activeFocus
        radius: panel.radius + 4
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    Rectangle {
        id: panel

        readonly property color base: face.off ? Theme.offFace : face.color

        anchors.fill: parent
        radius: Theme.controlRadius
        // A button that is off has an outline, so that it can be seen on a dock of the same colour, too.
        border { width: face.off || face.role === TextButton.Role.Neutral ? 1 : 0; color: Theme.hairline }
        gradient: Gradient {
            GradientStop { position: 0; color: face.isBright && !face.off ? Qt.lighter(panel.base, 1.1) : panel.base }
            GradientStop { position: 1; color: face.isBright && !face.off ? Qt.darker(panel.base, 1.12) : panel.base }
        }
    }
    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        visible: !face.off && (face.control.pressed || face.control.hovered)
        color: face.control.pressed ? Theme.pressedShade : Theme.hoverLight
    }
    Label {
        id: caption
        anchors { fill: parent; leftMargin: Theme.medium; rightMargin: Theme.medium }
        visible: !face.waiting
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        color: face.off ? Theme.off : face.ink
        font.pixelSize: Theme.headingSize
        font.weight: Font.DemiBold
        lineHeight: 1
        wrapMode: Text.WordWrap
        fontSizeMode: Text.Fit
        minimumPixelSize: Theme.labelSize
    }
    Loader {
        anchors.centerIn: parent
        active: face.waiting
        sourceComponent: BusyDots { color: face.off ? Theme.off : face.ink }
    }
}
