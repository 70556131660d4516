import QtQuick
import Zorna.Kit

// One screen in two languages:
// tools/shot src/ui/kit/looks/Languages.qml german.png --size 390x420 --language de-DE
Rectangle {
    component Cost: Item {
        property alias textKey: what.textKey
        property alias amount: much.parameters

        width: parent.width
        height: 44

        Label { id: what; anchors.verticalCenter: parent.verticalCenter; color: Theme.label }
        Label {
            id: much
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            textKey: "General.Number.Abbreviation.Million"
            color: Theme.heading
            font.weight: Font.DemiBold
        }
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 1; color: Theme.hairline }
    }

    color: Theme.space

    Column {
        anchors { fill: parent; margins: Theme.large }
        spacing: Theme.medium

        Title { textKey: "General.PlayerClass.Discoverer" }
        Label { width: parent.width; textKey: "ClassSelection.LockedReason.Cooldown" }
        Cost { textKey: "ResourceType.Metal"; amount: [1.5] }
        Cost { textKey: "ResourceType.Crystal"; amount: [1500] }
        Item { width: 1; height: Theme.small }
        TextButton {
            width: parent.width
            role: TextButton.Role.Main
            textKey: "ClassSelection.BuyButton.PayedText"
            parameters: ["1500 Dide Zizara"]
        }
        TextButton { width: parent.width; textKey: "Generic.Cancel" }
    }
}
