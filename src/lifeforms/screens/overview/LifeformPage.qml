import QtQuick
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Lists
import Zorna.Marks
import Zorna.Offers

LifeformPageBase {
    id: view

    // The look of a world on which each lifeform feels at home.
    readonly property var looks: ({ lifeform_human_1: "terra-7", lifeform_lithari_1: "lava-3",
        lifeform_mecha_1: "desert-8", lifeform_ostavi_1: "jungle-3" })

    button: settle

    component Known: Collapsible {
        property var technologies: []

        width: parent.width
        open: false
        value: technologies.length
        Column {
            width: parent.width
            Repeater { model: technologies; LifeformListEntry { width: parent.width; technology: modelData } }
        }
    }

    ClassPage {
        anchors.fill: parent
        name: view.name
        active: view.active
        hero: EmblemWorld { look: view.looks[view.sprite] ?? "terra-7"; sprite: view.sprite }
        foot: PriceButton {
            id: settle
            width: parent.width
            visible: view.canChange
            role: view.active ? TextButton.Role.Neutral : TextButton.Role.Main
            ActionHighlighter {
                parent: settle.face
                actions: ["select_lifeform"]
                active: view.canChange && !view.active
            }
        }

        Column {
            width: parent.width
            spacing: Theme.medium

            Label { width: parent.width; text: view.description; textFormat: Text.PlainText }
            Column {
                width: parent.width
                spacing: 6
                Label {
                    width: parent.width
                    text: view.level
                    color: Theme.heading
                    font.weight: Font.DemiBold
                    lineHeight: 1.1
                }
                Rectangle {
                    width: parent.width
                    height: 4
                    radius: 2
                    color: Theme.hairline
                    Rectangle {
                        width: parent.width * Math.min(1, view.experience)
                        height: 4
                        radius: 2
                        color: Theme.premium
                    }
                }
                Label { width: parent.width; text: view.bonus; color: Theme.label; font.pixelSize: Theme.detailSize }
            }
            Known { titleKey: "Technology.LifeformBuilding"; technologies: view.buildings }
            Known { titleKey: "Technology.LifeformResearch"; technologies: view.research }
        }
    }
}
