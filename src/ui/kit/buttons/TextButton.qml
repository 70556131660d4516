import QtQuick
import Zorna.Kit

// The button of every form and dialog. Its role decides its colour; one main action stands on a screen.
ButtonSimple {
    id: button

    enum Role { Main, Plain, Destructive, Claim }

    property int role: TextButton.Role.Plain
    property alias textKey: caption.textKey
    property alias text: caption.text

    readonly property color face: [Theme.good, Theme.plainFace, Theme.destructiveFace, Theme.claimFace][role]
    readonly property color ink: [Theme.onBright, Theme.chosen, Theme.hostileText, Theme.onBright][role]

    implicitWidth: caption.implicitWidth + 2 * Theme.huge
    implicitHeight: 52
    label: caption
    Accessible.role: Accessible.Button
    Accessible.name: caption.text
    Accessible.onPressAction: button.Click()

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: button.interactable ? button.face : Theme.offFace
        border.width: button.activeFocus ? 2 : 0
        border.color: Theme.heading
        scale: button.pressed ? 0.98 : 1
        opacity: button.pressed ? 0.85 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Label {
            id: caption
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width - 2 * Theme.medium)
            horizontalAlignment: Text.AlignHCenter
            color: button.interactable ? button.ink : Theme.off
            font.pixelSize: Theme.headingSize
            font.weight: Font.DemiBold
            wrapMode: Text.NoWrap
            lineHeight: 1
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Theme.labelSize
        }
    }
}
