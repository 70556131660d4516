import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Offers

MissingOfficerBase {
    id: missing

    implicitWidth: 358
    implicitHeight: isMissing ? Math.max(60, hint.height + 2 * Theme.small) : 0
    visible: isMissing

    Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; name: missing.sprite; size: 30 }
    Label {
        id: hint
        anchors { left: sign.right; leftMargin: Theme.large; right: hire.left; rightMargin: Theme.small; verticalCenter: parent.verticalCenter }
        textKey: "ForbiddenError.OfficerRequired"
        parameters: [missing.name]
        color: Theme.heading
    }
    TextButton {
        id: hire
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Math.min(implicitWidth - Theme.large, missing.width * 0.4)
        height: Theme.touch
        type: ButtonType.SIDE_OFFICERS
        textKey: "Generic.Action.Hire"
        parameters: [missing.name]
    }
}
