import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Offers

MissingOfficerBase {
    id: missing

    // The player goes to the screen where the officer is hired.
    signal ledAway()

    // The key of the text that says what the officer is needed for.
    property alias hintKey: hint.textKey
    // In narrow windows the button stands below the words.
    readonly property bool narrow: width < 320 * Theme.textScale

    implicitWidth: 358
    implicitHeight: isMissing ? Math.max(60, hint.height + (narrow ? hire.height + Theme.small : 0) + 2 * Theme.small)
        : 0
    visible: isMissing

    Sprite { id: sign; anchors.verticalCenter: hint.verticalCenter; name: missing.sprite; size: 30 }
    Label {
        id: hint
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: missing.narrow ? parent.right : hire.left
            rightMargin: Theme.small
        }
        y: missing.narrow ? Theme.small : (parent.height - height) / 2
        textKey: "ForbiddenError.OfficerRequired"
        parameters: [missing.name]
        color: Theme.heading
    }
    TextButton {
        id: hire
        anchors.right: parent.right
        y: missing.narrow ? hint.y + hint.height + Theme.small : (parent.height - height) / 2
        width: missing.narrow ? hint.width : implicitWidth - Theme.large
        height: Theme.touch
        type: ButtonType.SIDE_OFFICERS
        textKey: "Generic.Action.Hire"
        parameters: [missing.name]
        onClicked: missing.ledAway()
    }
}
