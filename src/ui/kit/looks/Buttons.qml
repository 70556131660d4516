import QtQuick
import QtQuick.Layouts
import Zorna.Kit

// Every button and switch in each of its states:
// tools/shot src/ui/kit/looks/Buttons.qml buttons.png --size 390x1100
Rectangle {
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
    component Wide: TextButton {
        width: (page.width - Theme.medium) / 2
    }
    component Row: Flow {
        Layout.fillWidth: true
        spacing: Theme.medium
    }

    color: Theme.space

    ColumnLayout {
        id: page
        anchors { fill: parent; margins: Theme.large }
        spacing: Theme.medium

        Heading { text: "What they do" }
        Row {
            Wide { textKey: "BuildButton.ActionUpgrade"; role: TextButton.Role.Main }
            Wide { textKey: "Generic.Retry" }
            Wide { textKey: "Shop.ButtonText.BuyAndActivate"; role: TextButton.Role.Claim }
            Wide { textKey: "BuildButton.TopUpDarkMatter"; role: TextButton.Role.Premium }
            Wide { textKey: "General.Deactivate"; role: TextButton.Role.Destructive }
            Wide { textKey: "Generic.No"; role: TextButton.Role.Neutral }
        }
        Heading { text: "Waiting, locked, with the keyboard, called for" }
        Row {
            Wide {
                textKey: "BuildButton.ActionUpgrade"
                role: TextButton.Role.Main
                busy: true
            }
            Wide { textKey: "BuildButton.MissingResources"; interactable: false }
            Wide { textKey: "Shop.ButtonText.Extend"; focus: true }
            Wide { textKey: "Generic.Cancel"; role: TextButton.Role.Quiet }
            Wide { textKey: "BuildButton.ActionResearch"; role: TextButton.Role.Main; glowing: true }
            Wide { textKey: "BuildButton.ActionBuild"; role: TextButton.Role.Main; CallToActionOverlay {} }
        }
        Heading { text: "Signs" }
        Row {
            IconButton { glyph: Glyphs.menu; nameKey: "Newsfeed.Game" }
            IconButton { glyph: Glyphs.search; nameKey: "Newsfeed.Game" }
            IconButton { glyph: Glyphs.edit; nameKey: "Newsfeed.Game"; interactable: false }
            OptionButton {
                icon: BaseIcon.MESSAGE
                nameKey: "Newsfeed.Communication"
                badge { visible: true; text: "3" }
            }
            OptionButton { icon: BaseIcon.REWARDS; nameKey: "PROMO_TYPE_SALE"; interactable: false }
        }
        Row {
            spacing: Theme.huge
            OptionButton { icon: BaseIcon.SETTINGS; text: "Settings" }
            OptionButton { icon: BaseIcon.CHAT; text: "Chat"; badge { visible: true; text: "99+" } }
            OptionButton { icon: BaseIcon.SHOP; text: "Shop" }
            OptionButton { icon: BaseIcon.HELP; text: "Help"; interactable: false }
        }
        Heading { text: "Switches" }
        Row {
            spacing: Theme.huge
            ToggleButton { nameKey: "Settings.TargetType.Active"; Component.onCompleted: Click() }
            ToggleButton { nameKey: "Settings.TargetType.Active" }
            ToggleButton {
                nameKey: "Settings.TargetType.Active"
                Component.onCompleted: { Click(); interactable = false }
            }
            ToggleButton { nameKey: "Settings.TargetType.Active"; interactable: false }
        }
        Row {
            spacing: Theme.huge
            CheckBox { isOn: true; textKey: "Mission.Attacking" }
            CheckBox { textKey: "Mission.Transport" }
            CheckBox { isOn: true; textKey: "Mission.Espionage"; interactable: false }
        }
        Heading { text: "Small ones" }
        Row {
            spacing: Theme.huge
            UnreadBadge { count: 5 }
            UnreadBadge { count: 100 }
            UnreadBadge { count: 12; quiet: true }
        }
        Item { Layout.fillHeight: true }
    }
}
