import QtQuick
import Zorna.Alliance
import Zorna.Kit
import Zorna.Offers

AllianceClassInformationBase {
    id: view

    button: buy

    ClassPage {
        id: page
        anchors.fill: parent
        name: view.name
        effects: view.effects
        active: view.active
        hero: Item {
            id: hero

            property real size

            width: size
            height: size
            AllianceMedal {
                anchors.centerIn: parent
                size: hero.size * (page.isLow ? 0.5 : 0.6)
                classSprite: view.sprite
                lit: page.nearness > 0.5
            }
        }
        foot: PriceButton {
            id: buy
            width: parent.width
            visible: view.canSwitch
            namesPrice: false
            storeKey: ""
            role: view.active ? TextButton.Role.Neutral : price.amount ? TextButton.Role.Premium : TextButton.Role.Main
        }
    }
}
