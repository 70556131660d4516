import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Lists
import Zorna.Marks
import Zorna.Scrolling

// The tree above, and below it what can be done with the slot that is chosen. The other tiers fold to make room.
Techtree {
    id: view

    readonly property real edge: Theme.edgeOf(width, isWide ? 2 : 1.2)
    readonly property bool isWide: width > 1.3 * height
    // On a tablet tree and card stand together as one picture.
    readonly property bool isSpacious: Math.min(width, height) > Theme.lowWindow
    readonly property real upperEdge: !isSpacious ? Theme.tiny : Math.max(Theme.tiny, 0.4 * (height - (!hasCard
        ? rows.height : isWide ? Math.max(rows.height, sheet.height) : rows.height + sheet.height + sheet.gap)))
    readonly property Item card: view.view === Techtree.Upgrade ? upgrade : view.view === Techtree.Selection ? selection
        : reset
    readonly property bool hasCard: view.view !== Techtree.None && tiers.length > 0
    readonly property real openHeight: 26 + 44 + Theme.small + 2 * Theme.detailSize + Theme.medium
    readonly property real foldedHeight: 34
    // The height that the card leaves for the tiers.
    readonly property real room: height - Theme.medium - (hasCard && !isWide ? card.implicitHeight + 2 * Theme.large
        + 2 * Theme.medium : 0)
    readonly property bool folds: room < tiers.reduce((sum, tier) => sum
        + (tier.open || !tier.note ? openHeight : foldedHeight), 0)
    // In low windows the folded tiers are only names beside the open one.
    readonly property bool isLow: room < openHeight + foldedHeight * (tiers.length - 1)

    selection: selection
    upgrade: upgrade
    reset: reset

    BoundedScrollRect {
        id: tree
        x: view.edge - Theme.small
        y: view.upperEdge
        width: view.isWide ? (view.width - 2 * x) * 0.48 : view.width - 2 * x
        height: (view.isWide || !view.hasCard ? view.height : sheet.y) - y
        visible: view.tiers.length > 0
        clip: rows.height > height
        content: Column {
            id: rows
            width: tree.width
            topPadding: Theme.small
            Repeater {
                model: view.tiers.length
                TreeTier {
                    x: Theme.small
                    width: rows.width - 2 * x
                    visible: face.open || !view.isLow
                    face: view.tiers[index]
                    folded: !face.open && (view.folds || face.note)
                    numbers: view.isLow ? view.tiers.map(tier => tier.number) : [face.number]
                    free: view.tiers.filter(tier => tier.slots.some(slot => slot.kind === "free")).map(tier =>
                        tier.number)
                    onOpened: number => view.OpenTier(number)
                    onSlotPressed: slot => view.PressSlot(face.number, slot)
                    onResetPressed: view.ToggleResetDisplay(face.number)
                }
            }
        }
    }
    Card {
        id: sheet

        readonly property bool isLow: view.height < 480
        readonly property real gap: isLow ? Theme.small : Theme.medium
        // The greatest height of the card. In low windows it reaches up to the levels of the open tier.
        readonly property real most: view.height - gap - (view.isWide ? Theme.tiny : view.openHeight
            + (isLow ? -Theme.medium : Theme.small))
        readonly property real margin: isLow ? Theme.small : Theme.large

        x: view.isWide ? tree.x + tree.width + Theme.huge : view.edge
        y: view.isSpacious && view.isWide ? view.upperEdge + Theme.small
            : Math.min(view.height - height - gap, view.isSpacious ? view.upperEdge + rows.height : Infinity)
        width: view.width - view.edge - x
        height: Math.min(most, view.card.implicitHeight + 2 * margin)
        visible: view.hasCard

        BoundedScrollRect {
            id: scroll
            // The scroll bar stands beside the card's content, not over it.
            anchors { fill: parent; topMargin: sheet.margin; bottomMargin: sheet.margin }
            clip: view.card.implicitHeight > height + 1
            content: Item {
                width: scroll.width
                height: view.card.implicitHeight
                Item {
                    x: sheet.margin
                    width: parent.width - 2 * x
                    height: parent.height
                    LifeformUpgrade {
                        id: upgrade
                        width: parent.width
                        height: implicitHeight
                        visible: view.view === Techtree.Upgrade
                        isLow: sheet.isLow
                        isTight: sheet.isLow
                        room: sheet.most - 2 * sheet.margin
                    }
                    LifeformTechSelection {
                        id: selection
                        width: parent.width
                        height: implicitHeight
                        visible: view.view === Techtree.Selection
                        isLow: sheet.isLow
                    }
                    LifeformReset {
                        id: reset
                        width: parent.width
                        height: implicitHeight
                        visible: view.view === Techtree.Reset
                        isLow: sheet.isLow
                    }
                }
            }

            ScrollBar {}
        }
    }
    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: view.notice
        spacing: Theme.large

        Sprite {
            anchors.horizontalCenter: parent.horizontalCenter
            name: view.noticeSprite
            size: 64
            color: Theme.label
        }
        Label { width: parent.width; horizontalAlignment: Text.AlignHCenter; text: view.notice; color: Theme.heading }
        TextButton {
            width: parent.width
            visible: view.canBuild
            role: TextButton.Role.Main
            textKey: "Evolution.ShowBuilding"
            onClicked: view.ShowResearchBuilding()
            ActionHighlighter { screens: ["Game_HomePlanet_Overview_Lifeforms_ResourceConstruction"] }
        }
    }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: view.failed && !view.notice
        failed: true
        problem: view.problem
        onRetried: view.Load()
    }
    BusyDots {
        anchors.centerIn: parent
        visible: !view.notice && !view.failed && !view.tiers.length
        width: Theme.vast
        height: width
        color: Theme.label
    }
}
