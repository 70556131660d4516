import QtQuick
import Zorna.Kit

// The button of every form and dialog. Its role decides its colour; one main action stands on a screen.
ButtonSimple {
    id: button

    enum Role { Main, Plain, Destructive, Claim, Premium, Neutral, Quiet }

    property int role: TextButton.Role.Plain
    property alias textKey: face.textKey
    property alias parameters: face.parameters
    property alias text: face.text
    property alias glowing: face.glowing

    // The role for each of core's ButtonStyle, in their order.
    readonly property var styleRoles: [TextButton.Role.Plain, TextButton.Role.Neutral, TextButton.Role.Plain,
        TextButton.Role.Claim, TextButton.Role.Main, TextButton.Role.Premium, TextButton.Role.Destructive,
        TextButton.Role.Neutral, TextButton.Role.Quiet, TextButton.Role.Claim, TextButton.Role.Claim]

    implicitWidth: face.implicitWidth
    implicitHeight: face.implicitHeight
    label: face.caption
    job: textKey + face.role
    // The text without its markup.
    Accessible.name: text.replace(/<[^>]*>/g, " ")

    ButtonFace {
        id: face
        control: button
        role: button.styleRoles[button.buttonStyle] ?? button.role
    }
}
