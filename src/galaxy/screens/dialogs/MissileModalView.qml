import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit
import Zorna.Marks
import Zorna.Navigation

MissileModal {
    id: modal

    frame: look
    target: target
    arrival: arrival
    missiles: missiles
    fireButton: fire

    ModalFrame {
        id: look
        titleKey: "Mission.MissileAttack"
        buttons: [
            WaitableButton {
                id: fire
                textKey: "MissileAttack.Fire"
                reasonKey: "Reason.ChooseMissiles"
                role: TextButton.Role.Destructive
                onClicked: modal.Fire()
                ActionHighlighter { mission: 10; active: fire.interactable }
            }
        ]

        Column {
            width: parent.width
            spacing: Theme.tiny
            Label { id: target; width: parent.width; color: Theme.heading }
            Label {
                id: arrival
                width: parent.width
                color: Theme.label
                font { pixelSize: Theme.detailSize; family: Theme.figuresFamily }
            }
        }
        MaxAmountInput {
            id: missiles
            width: parent.width
            textKey: "MissileAttack.Missiles"
            sprite: "missile_attack"
            amount { canBeZero: true; canBeEmpty: false }
            ActionHighlighter { parent: missiles.maxButton; mission: 10; active: !fire.interactable }
        }
        Column {
            width: parent.width
            spacing: Theme.small
            Caption { width: parent.width; textKey: "MissileAttack.PrimaryTarget" }
            Grid {
                id: grid
                width: parent.width
                // In narrow windows there is one column, so that no word of a name is broken.
                columns: width < 270 * Theme.textScale ? 1 : 2
                spacing: Theme.small
                // Tiles in two columns have room for two lines.
                readonly property real tileHeight: Math.max(Theme.touch, (columns > 1 ? 2.7 : 1.4) * Theme.detailSize
                    + Theme.large)
                Repeater {
                    model: modal.defences
                    MissileTargetItem {
                        width: (grid.width - (grid.columns - 1) * grid.spacing) / grid.columns
                        height: Math.max(grid.tileHeight, implicitHeight)
                        defence: modelData
                        chosen: index === modal.chosen
                        onClicked: modal.Choose(index)
                    }
                }
            }
        }
    }
}
