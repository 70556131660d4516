import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Simulator

// One way in which a battle can end, with what it brings and costs.
CombatOutcomeBase {
    id: outcome

    readonly property bool isWon: type === CombatOutcomeBase.Victory
    readonly property bool isDrawn: type === CombatOutcomeBase.Draw || type === CombatOutcomeBase.Unknown
    readonly property color ink: isWon ? Theme.good : isDrawn ? Theme.heading : Theme.hostile
    readonly property string sample: "123"

    implicitHeight: card.height
    height: implicitHeight

    component Group: Caption { topPadding: Theme.large; bottomPadding: Theme.small }
    component Units: Flow {
        property var sprites: []
        property var numbers: []
        property color ink: Theme.hostileText
        width: parent.width
        spacing: Theme.small
        Repeater {
            model: parent.sprites
            Rectangle {
                width: 72 * Theme.textScale; height: 72 * Theme.textScale; radius: Theme.controlRadius
                color: Theme.raised
                Sprite {
                    anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 10 }
                    name: modelData
                    size: 32
                }
                Figure {
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 }
                    text: parent.parent.numbers[index]
                    color: parent.parent.ink
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                }
            }
        }
    }
    component Line: Item {
        id: line
        property alias textKey: name.textKey
        // Where a long name leaves no room, the figures stand below it.
        readonly property bool hasTwoRows: name.implicitWidth + Theme.small > width - figures.width
        width: parent.width
        height: (hasTwoRows ? 64 : 40) * Theme.textScale
        Label {
            id: name
            y: line.hasTwoRows ? 10 * Theme.textScale : (parent.height - height) / 2
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
        Row {
            id: figures
            anchors.right: parent.right
            y: line.hasTwoRows ? parent.height - height - 10 * Theme.textScale : (parent.height - height) / 2
            Repeater {
                model: 4
                Figure {
                    width: (outcome.width < 320 ? 44 : 52) * Theme.textScale
                    horizontalAlignment: Text.AlignRight
                    text: outcome.sample
                    color: Theme.heading
                    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                }
            }
        }
        Rectangle { width: parent.width; height: 1; color: Theme.hairline }
    }

    Card {
        id: card
        width: parent.width
        height: head.height + body.height + 2 * Theme.large + Theme.medium

        Row {
            id: head
            x: Theme.large; y: Theme.large
            spacing: Theme.medium
            Sprite {
                anchors.verticalCenter: parent.verticalCenter
                name: outcome.isWon ? "honorScore" : outcome.isDrawn ? "attack_flat" : "debris"
                size: 30
                color: outcome.ink
            }
            Title {
                anchors.verticalCenter: parent.verticalCenter
                textKey: outcome.isWon ? "Generic.Victory" : outcome.isDrawn ? "Generic.Draw" : "Generic.Lost"
                width: Math.min(implicitWidth, card.width - x - example.width - 2 * Theme.large - Theme.small)
                color: outcome.ink
                lineHeight: 1
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 12
            }
        }
        Badge {
            id: example
            anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: head.verticalCenter }
            quiet: true
            label.textKey: "Simulator.Example"
        }
        Column {
            id: body
            x: Theme.large
            anchors { top: head.bottom; topMargin: Theme.medium }
            width: parent.width - 2 * x
            opacity: outcome.loading ? 0 : 1
            Behavior on opacity { NumberAnimation { duration: Theme.calm } }

            Row {
                anchors.right: parent.right
                visible: outcome.isWon
                height: 30
                Repeater {
                    model: ResourceSigns.shipped
                    Item {
                        width: (outcome.width < 320 ? 44 : 52) * Theme.textScale
                        height: 24
                        Sprite { anchors.right: parent.right; name: modelData; size: 20 }
                    }
                }
            }
            Line { visible: outcome.isWon; textKey: "Simulator.Loot" }
            Line { visible: outcome.isWon; textKey: "Simulator.Recyclers" }
            Group { visible: outcome.isWon; textKey: "Simulator.Cargo" }
            Units {
                visible: outcome.isWon
                sprites: ["ship.transporterSmall", "ship.transporterLarge"]
                numbers: ["1", "2"]
                ink: Theme.heading
            }
            Group { textKey: "Simulator.AttackerLosses" }
            Units { sprites: ["ship.fighterLight", "ship.fighterLight", "ship.fighterLight"]; numbers: ["1", "1", "1"] }
            Group { visible: outcome.isDrawn; textKey: "Simulator.DefenderLosses" }
            Units { visible: outcome.isDrawn; sprites: ["ship.fighterHeavy", "ship.fighterHeavy"]; numbers: ["2", "2"] }
        }
        BusyDots { anchors.centerIn: parent; visible: outcome.loading; color: Theme.label }
    }
}
