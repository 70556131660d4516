import QtQuick
import Zorna.Alliance
import Zorna.Kit
import Zorna.Offers

AllianceClassInformationBase {
    id: view

    // The colour in which the sign of each shines.
    readonly property var inks: ({ "alliance-class-warrior": Theme.hostile, "alliance-class-trader": Theme.warning, "alliance-class-explorer": Theme.chosen })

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
            Medal { anchors.centerIn: parent; size: hero.size * 0.6; sprite: view.sprite; ink: view.inks[view.sprite] ?? Theme.label; lit: page.nearness > 0.5 }
        }
        foot: PriceButton {
            id: buy
            width: parent.width
            visible: view.canSwitch
            namesPrice: false
            role: view.active ? TextButton.Role.Neutral : amount ? TextButton.Role.Premium : TextButton.Role.Main
        }
    }
}
