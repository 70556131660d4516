import QtQuick
import QtQuick.Layouts
import Zorna.Choices
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit

// Every text field, amount, dropdown and tab in each of its states:
// tools/shot src/ui/inputs/looks/Inputs.qml inputs.png --size 390x1700 --wait 800 [--language de-DE]
SpaceBackground {
    component Side: ColumnLayout {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Layout.alignment: Qt.AlignTop
        spacing: Theme.medium
    }
    component Heading: Label {
        Layout.fillWidth: true
        Layout.topMargin: Theme.small
        color: Theme.label
        font {
            pixelSize: Theme.labelSize
            weight: Font.DemiBold
            capitalization: Font.AllUppercase
            letterSpacing: 0.8
        }
    }
    component Field: PlainInput { Layout.fillWidth: true }
    component Amount: AmountInput { Layout.fillWidth: true }
    component Choice: DataDropdown {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        field.optionKeys: ["ResourceType.Metal", "ResourceType.Crystal", "ResourceType.Deuterium"]
    }

    GridLayout {
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.large }
        columns: width > 2 * 320 ? 2 : 1
        columnSpacing: Theme.vast
        rowSpacing: Theme.small

        Side {
            Heading { text: "Texts: empty, edited, refused, off" }
            Field { labelKey: "Input.Email"; field.content: InputFieldBase.Email }
            Field { id: edited; labelKey: "Input.Email"; field.text: "ravenna@example.org" }
            Field {
                id: refused
                labelKey: "Input.Password"
                field { content: InputFieldBase.Password; text: "Andromed4" }
            }
            Field { labelKey: "Input.Email"; field.text: "ravenna@example.org"; enabled: false }
            Field {
                id: message
                labelKey: "Input.Message"
                field { multiline: true; lines: 3; characterLimit: 500; text: "Ad astra.\nPer aspera." }
            }
            RemainingTextCharacterLimiter { Layout.fillWidth: true; inputField: message.field }
            Heading { text: "Searches" }
            SearchInputField { Layout.fillWidth: true }
            SearchInputField { Layout.fillWidth: true; text: "Aurelia" }
            Heading { text: "Tabs: current, unread, locked" }
            TabView {
                Layout.fillWidth: true
                Tab { tabId: 1; textKey: "ResourceType.Metal"; current: true }
                Tab { tabId: 2; textKey: "ResourceType.Crystal"; badge.count: 5 }
                Tab { tabId: 3; textKey: "ResourceType.Food"; badge.count: 150 }
                Tab { tabId: 4; textKey: "ResourceType.Energy"; interactable: false }
            }
        }
        Side {
            Heading { text: "Amounts: with a maximum, empty, off" }
            Amount { textKey: "ResourceType.Metal"; sprite: "metal"; value: 1500 }
            MaxAmountInput {
                Layout.fillWidth: true
                textKey: "ResourceType.Crystal"
                sprite: "crystal"
                max: 12345
                amount.value: 820
            }
            Amount { textKey: "ResourceType.Energy"; sprite: "energy" }
            Amount { textKey: "ResourceType.Deuterium"; sprite: "deuterium"; value: 1250000; enabled: false }
            Coordinates { id: place; Layout.fillWidth: true }
            Heading { text: "Choices: made, none yet, off, several, open" }
            RowLayout {
                spacing: Theme.medium
                Choice { headlineKey: "Mission.Transport" }
                Choice { headlineKey: "Mission.Attacking"; field { placeholderKey: "Dropdown.Nothing"; value: -1 } }
            }
            RowLayout {
                spacing: Theme.medium
                Choice { field.interactable: false }
                Choice { field { multiSelect: true; value: 3 } }
            }
            Choice { id: open; field { multiSelect: true; value: 5 } }
        }
    }
    Timer { running: true; interval: 1; onTriggered: { open.field.OpenList(); edited.field.Activate() } }
    Component.onCompleted: {
        refused.errorLabel.textKey = "General.InvalidPassword"
        refused.errorLabel.visible = true
        place.galaxy.value = 4
        place.solarSystem.value = 221
        place.planet.value = 7
    }
}
