import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers

ClassInformationBase {
    id: view

    // The look of a world that fits each sign.
    readonly property var looks: ({ "class-collector": "desert-8", "class-general": "lava-3",
        "class-discoverer": "ocean-5" })

    // The offers on the page are out of date. Until fresher ones are here, nothing can be bought.
    property bool outdated: false
    // The room below the page that stays free until the sheet covers it.
    property real below: 0
    readonly property alias covered: all.visible

    button: buy

    ClassPage {
        anchors { fill: parent; bottomMargin: view.below }
        name: view.name
        effects: view.effects
        active: view.active && !view.compact
        hero: EmblemWorld { look: view.looks[view.sprite] ?? "terra-7"; sprite: view.sprite }
        foot: PriceButton {
            id: buy
            width: parent.width
            visible: view.canSwitch
            enabled: !view.outdated
            waits: view.outdated
            namesPrice: false
            subject: view.name
            storeKey: ""
            role: view.deactivates ? TextButton.Role.Neutral
                : price.amount ? TextButton.Role.Premium : TextButton.Role.Main
        }

        Pressable {
            width: parent.width
            height: Math.max(56, label.height + 2 * Theme.medium)
            visible: view.technologyName || view.allEffects.length > view.effects.length
            Accessible.name: label.text
            onClicked: all.Open()

            FocusRing {}
            Rectangle { width: parent.width; height: 1; color: Theme.hairline }
            Sprite {
                id: sign
                anchors.verticalCenter: parent.verticalCenter
                visible: name
                name: view.technologySprite
                size: 28
                color: Theme.text
            }
            Label {
                id: label
                anchors {
                    left: sign.visible ? sign.right : parent.left
                    leftMargin: sign.visible ? Theme.medium : 0
                    right: arrow.left
                    rightMargin: Theme.small
                    verticalCenter: parent.verticalCenter
                }
                textKey: view.technologyName ? "ClassSelection.MoreEffects" : "ClassSelection.AllEffects"
                parameters: [view.technologyName]
                color: Theme.heading
                font.weight: Font.DemiBold
            }
            Icon {
                id: arrow
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                glyph: Glyphs.forward
                size: Theme.detailSize
            }
        }
    }
    Sheet {
        id: all

        Title { width: parent.width; text: view.name }
        Column {
            width: parent.width
            spacing: Theme.small
            Repeater { model: view.allEffects; Effect { width: parent.width; text: modelData } }
        }
        Rectangle { width: parent.width; height: 1; visible: view.technologyName; color: Theme.hairline }
        Row {
            width: parent.width
            visible: view.technologyName
            spacing: Theme.large
            Sprite { id: picture; name: view.technologySprite; size: 44; color: Theme.heading }
            Column {
                width: parent.width - picture.width - parent.spacing
                spacing: Theme.tiny
                Label {
                    width: parent.width
                    text: view.technologyName
                    color: Theme.heading
                    font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                }
                Label { width: parent.width; text: view.technologyText }
            }
        }
    }
}
