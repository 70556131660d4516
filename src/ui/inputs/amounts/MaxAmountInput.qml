import QtQuick
import Zorna.Inputs
import Zorna.Kit

MaxAmountInputBase {
    id: limited

    property alias sprite: amount.sprite
    property alias textKey: amount.textKey
    property alias name: amount.name
    property alias amount: amount
    readonly property alias maxButton: button
    property alias offersMax: button.visible

    implicitWidth: amount.implicitWidth + Theme.small + button.implicitWidth
    implicitHeight: Math.max(amount.implicitHeight, button.implicitHeight)
    amountInput: amount
    maxLocaField: amount.detail
    button: button

    AmountInput {
        id: amount
        anchors {
            left: parent.left
            right: button.visible ? button.left : parent.right
            rightMargin: button.visible ? Theme.small : 0
            top: parent.top
            bottom: parent.bottom
        }
    }
    TextButton {
        id: button
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: implicitWidth - Theme.large
        textKey: "FleetBriefing.MaxButtonText"
        interactable: limited.enabled
        Accessible.name: [text, amount.name || amount.spokenName].filter(Boolean).join(", ")
    }
}
