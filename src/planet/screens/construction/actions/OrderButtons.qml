import QtQuick
import Zorna.Construction
import Zorna.Inputs
import Zorna.Kit
import Zorna.Marks

// What can be ordered of the technology that is chosen, how many of it, and the way to call it off. What has a price
// beyond the order stands above it. It follows `TechnologyModel::SelectedPlanetaryTechnology`, as `BuildMenuInfo`
// beside it does, which tells costs and times. `LifeformUpgrade` is a small screen with both.
Column {
    id: orders

    // In tight windows the two rows are lower, to leave room for what is built.
    property bool isTight: false
    // Other technologies have to come first.
    property bool isLocked: false
    property double technologyId: 0
    property alias amount: amount
    property alias manager: manager
    property alias tearDown: tearDown
    property alias tearDownButton: tearDown.tearDownButton
    readonly property bool hasTwoRows: offer.visible && order.visible
    // Where there is no height for two rows, but enough width, they stand beside each other.
    readonly property bool isBeside: isTight && hasTwoRows && width > (amount.visible ? 520 : 340)

    spacing: isTight ? Theme.small : Theme.medium

    BuildButtonStateManager {
        id: manager
        buildButton: build
        addToBuildListButton: addMore
        commanderButton: commander
    }
    TearDownButtonStateManager { id: tearDown; cancelButton: cancel }
    // Offers the commander; the arrow of the button below unfolds this.
    TextButton {
        id: commander
        width: parent.width
        visible: build.isOpen
        role: TextButton.Role.Premium
        textKey: "BuildButton.ActionCommander"
    }
    Grid {
        id: rows

        readonly property real cell: (width - (columns - 1) * spacing) / columns

        width: parent.width
        columns: orders.isBeside ? 2 : 1
        spacing: orders.spacing

        Item {
            id: offer
            width: rows.cell
            height: orders.isTight ? Theme.touch : build.implicitHeight
            visible: build.isOffer && !orders.isLocked
        }
        Item {
            id: order
            width: rows.cell
            height: orders.isTight ? Theme.touch : Math.max(build.implicitHeight, amount.visible ? amount.implicitHeight
                : 0)
            visible: !orders.isLocked && (!build.isOffer || build.orderKey)

            TextButton {
                id: cancel
                width: 52
                height: parent.height
                visible: tearDown.canCancel
                role: TextButton.Role.Destructive
                nameKey: "Generic.Cancel"
                Accessible.name: name + ", " + manager.technologyName
                Icon { anchors.centerIn: parent; glyph: Glyphs.close; color: Theme.hostileText }
            }
            MaxAmountInput {
                id: amount
                readonly property bool isNarrow: parent.width < 320 * Theme.textScale
                // While nothing can be built there is no button for the most, as the reason needs the room.
                offersMax: max > 0
                width: parent.width * (max < 1 ? 0.4 : isNarrow ? 0.66 : 0.6)
                height: parent.height
                visible: false
                textKey: "BuildMenu.Units"
                amount { canBeNegative: false; canBeEmpty: false; defaultValue: 1 }
            }
            Item {
                id: place
                anchors {
                    left: amount.visible ? amount.right : cancel.visible ? cancel.right : parent.left
                    right: parent.right
                    leftMargin: amount.visible || cancel.visible ? Theme.small : 0
                }
                height: parent.height

                TextButton {
                    id: addMore
                    anchors.fill: parent
                    visible: build.isOffer
                    role: moreWay.leadsElsewhere ? TextButton.Role.Plain : TextButton.Role.Main
                    textKey: build.orderKey
                    job: textKey + manager.changes
                    interactable: build.canOrder && build.interactable
                    busy: !build.interactable
                    Accessible.name: text + ", " + manager.technologyName
                    ActionHighlighter {
                        id: moreWay
                        technology: orders.technologyId
                        level: manager.targetLevel
                        actions: ["build_technology"]
                        active: build.isOffer && build.canOrder
                    }
                }
                BuildButton {
                    id: build
                    parent: isOffer ? offer : place
                    anchors.fill: parent
                    mainRole: buildWay.leadsElsewhere ? TextButton.Role.Plain : TextButton.Role.Main
                    changes: manager.changes
                    technologyName: manager.technologyName
                    // The introduction does not lead the player to what costs more than the order itself.
                    ActionHighlighter {
                        id: buildWay
                        technology: orders.technologyId
                        level: manager.targetLevel
                        actions: ["build_technology"]
                        active: !build.isOffer
                    }
                }
            }
        }
    }
}
