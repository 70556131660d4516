import QtQuick
import QtQuick.Layouts
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit

// Every text field and amount in each of its states:
// tools/shot src/ui/inputs/looks/Inputs.qml inputs.png --size 390x1500
Rectangle {
    component Heading: Label {
        Layout.topMargin: Theme.small
        color: Theme.label
        font { pixelSize: Theme.labelSize; weight: Font.DemiBold; capitalization: Font.AllUppercase; letterSpacing: 0.8 }
    }
    component Text: PlainInput {
        Layout.fillWidth: true
    }
    component Amount: AmountInput {
        Layout.fillWidth: true
    }

    color: Theme.space

    ColumnLayout {
        id: page
        anchors { fill: parent; margins: Theme.large }
        spacing: Theme.medium

        Heading { text: "Texts" }
        Text { labelKey: "Input.Email"; field.content: InputFieldBase.Email }
        Text { labelKey: "Input.Email"; field.text: "ravenna@example.org"; Component.onCompleted: field.Activate() }
        Text { id: refused; labelKey: "Input.Password"; field { content: InputFieldBase.Password; text: "Andromed4" } }
        Text { labelKey: "Input.Email"; field.text: "ravenna@example.org"; enabled: false }
        SearchInputField { Layout.fillWidth: true; placeholder.textKey: "Input.Search" }
        SearchInputField { Layout.fillWidth: true; text: "Aurelia" }
        Text {
            id: message
            labelKey: "Input.Message"
            field { multiline: true; lines: 3; characterLimit: 500; text: "The convoy leaves at nine.\nKeep the moon clear." }
        }
        RemainingTextCharacterLimiter { Layout.fillWidth: true; inputField: message.field }

        Heading { text: "Amounts" }
        Amount { textKey: "ResourceType.Metal"; sprite: "metal"; value: 1500 }
        MaxAmountInput { Layout.fillWidth: true; textKey: "ResourceType.Crystal"; sprite: "crystal"; max: 12345; amount.value: 820 }
        Amount { textKey: "ResourceType.Deuterium"; sprite: "deuterium"; value: 1250000; enabled: false }
        Item { Layout.fillHeight: true }
    }
    Component.onCompleted: {
        refused.errorLabel.textKey = "General.InvalidPassword"
        refused.errorLabel.visible = true
    }
}
