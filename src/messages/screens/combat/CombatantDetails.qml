import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages

// One fleet of a fight. Closed it says whose it is; a tap unfolds its strength, its units and what can be done about
// it.
Column {
    id: card

    property combatant fleet
    property bool last: false
    property bool spying: false
    signal spied
    signal written
    signal attacked

    component Act: SignButton {
        width: parent.share
        height: Theme.touch
        Accessible.name: name + ", " + card.fleet.headline
    }

    Toggle {
        id: head
        width: parent.width
        height: Math.max(Theme.touch, texts.height + 2 * Theme.medium)
        Accessible.name: card.fleet.headline + ", " + place.text

        FocusRing {}
        Rectangle {
            x: -Theme.large
            y: Theme.medium
            width: 3
            height: parent.height - 2 * y
            radius: 1.5
            color: card.fleet.attacker ? Theme.hostile : Theme.chosen
        }
        Column {
            id: texts
            anchors {
                left: parent.left
                right: chevron.left
                rightMargin: Theme.medium
                verticalCenter: parent.verticalCenter
            }
            spacing: 2
            Figure {
                width: parent.width
                text: card.fleet.headline
                color: Theme.heading
                wrapMode: Text.Wrap
                font { family: Theme.fontFamily; weight: Font.DemiBold }
                lineHeight: 1.2
            }
            Figure {
                id: place
                width: parent.width
                opacity: head.isOn ? 0 : 1
                text: [card.fleet.planet, card.fleet.place].filter(Boolean).join(" ")
                color: Theme.label
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
                lineHeight: 1.1
            }
        }
        CoordinatesLink {
            x: texts.x
            y: texts.y + place.y - (height - place.height) / 2
            width: Math.min(implicitWidth, texts.width)
            visible: head.isOn
            place: card.fleet.place
            label { text: place.text; font: place.font }
        }
        Icon {
            id: chevron
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            glyph: Glyphs.fold
            size: Theme.textSize
            rotation: head.isOn ? 180 : 0
        }
    }
    // The details are made only once the player has unfolded them.
    Loader {
        width: parent.width
        active: head.isOn
        visible: active
        sourceComponent: Column {
            bottomPadding: Theme.large
            spacing: Theme.medium

            Flow {
                width: parent.width
                Repeater {
                    model: [
                        ["AttackerReport.Details.Combat.Class", card.fleet.classKey],
                        ["AttackerReport.Details.Combat.Weapons", card.fleet.weapons],
                        ["AttackerReport.Details.Combat.Shields", card.fleet.shields],
                        ["AttackerReport.Details.Combat.Armor", card.fleet.armour]
                    ]
                    Column {
                        width: Math.max(card.width / 4, 72 * Theme.textScale)
                        visible: modelData[1]
                        spacing: 6
                        bottomPadding: Theme.small
                        Label {
                            textKey: modelData[0]
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                        }
                        Figure {
                            width: parent.width - 4
                            textKey: modelData[1]
                            color: Theme.heading
                            font.weight: Font.DemiBold
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: 10
                        }
                    }
                }
            }
            Row {
                id: actions
                readonly property int count: (card.fleet.place ? 2 : 0) + (card.fleet.canWrite ? 1 : 0)
                readonly property real share: (width + spacing) / Math.max(count, 1) - spacing
                width: parent.width
                visible: !card.fleet.own && count > 0
                spacing: Theme.small
                Act {
                    visible: card.fleet.place
                    sprite: "espio-icon_flat"
                    nameKey: "Galaxy.Spy"
                    interactable: !card.spying
                    onClicked: card.spied()
                }
                Act {
                    visible: card.fleet.canWrite
                    glyph: Glyphs.message
                    nameKey: "Galaxy.WriteMessage"
                    onClicked: card.written()
                }
                Act {
                    visible: card.fleet.place
                    sprite: "attack_flat"
                    nameKey: "Report.Attack"
                    onClicked: card.attacked()
                }
            }
            Repeater {
                model: card.fleet.groups
                Column {
                    id: group
                    readonly property real column: 66 * Theme.textScale
                    width: parent.width
                    Item {
                        width: parent.width
                        height: title.height + Theme.small
                        Caption {
                            id: title
                            width: parent.width - 2 * group.column - Theme.small
                            textKey: modelData.titleKey
                        }
                        Caption {
                            id: gone
                            Accessible.ignored: true
                            anchors { right: parent.right; rightMargin: group.column + Theme.small }
                            textKey: "AttackerReport.Details.Combat.Lost"
                            visible: index === 0
                        }
                        Caption {
                            id: rest
                            Accessible.ignored: true
                            anchors.right: parent.right
                            textKey: "AttackerReport.Details.Combat.Left"
                            visible: index === 0
                        }
                    }
                    Repeater {
                        model: modelData.units
                        UnitRow {
                            width: group.width
                            visible: modelData.unit !== undefined
                            unit: modelData.unit
                            change: modelData.lost
                            value: modelData.left
                            column: group.column
                            Accessible.name: [unit.name, gone.text, change.replace(/^\D+/, ""), rest.text, value]
                                .join(" ")
                        }
                    }
                }
            }
        }
    }
    Rectangle { visible: !card.last; width: parent.width; height: 1; color: Theme.hairline }
}
