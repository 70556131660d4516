import QtQuick
import Zorna.Construction
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit
import Zorna.Marks
import Zorna.Scrolling

// All that is pressed stands here, at the thumb: the next order, the queue and the tiles.
BuildMenuFooterBase {
    id: footer

    property bool isLow: false
    // How many rows of tiles there are.
    property int rows: isLow ? 1 : 2
    property bool isLowest: false
    // In the lowest windows the buttons are lower and leave room for what is built. A single one beside an amount stays
    // high, as it needs two lines to say why it is off.
    readonly property bool isTight: isLowest && (orders.hasTwoRows || isFlat || !orders.amount.visible)
    property bool isFlat: false
    // How high the footer may become for a long queue.
    property real room: height
    property alias tearDown: orders.tearDown
    property alias tearDownButton: orders.tearDownButton
    property alias totalTime: total
    readonly property real tileSize: Math.max(64, 45 + Theme.detailSize * 1.25)

    implicitHeight: content.height
    amountInput: orders.amount
    buildButton: orders.manager
    totalBuildTime: total
    tile: BuildMenuConstructionItem {}
    tiles: tiles
    strip: strip
    guidance: guidance
    buildSlot: slot
    unlockItem: ConstructionUnlockItem {
        width: needs.width
        // Two requirements are in sight whole. Where there is less room, they stand closer to each other.
        height: Math.min(implicitHeight, Math.max(implicitHeight - Theme.medium, locked.room / 2))
    }
    unlockItems: needs

    Column {
        id: content
        width: parent.width
        spacing: footer.isTight ? Theme.small : Theme.medium

        // How full the storage is, and the way to fill it, or to make room.
        Item {
            width: parent.width
            height: Math.max(Theme.touch, fill.height)
            visible: footer.hasStorage

            Column {
                anchors {
                    left: parent.left
                    right: fill.visible ? fill.left : parent.right
                    rightMargin: fill.visible ? Theme.large : 0
                    verticalCenter: parent.verticalCenter
                }
                spacing: 6
                Figure {
                    text: footer.stored + " / " + footer.capacity
                    Accessible.name: most.text + " " + text
                    Label { id: most; visible: false; textKey: "TechLevels.StorageCap" }
                    color: footer.isFull ? Theme.hostileText : Theme.heading
                    font.weight: Font.DemiBold
                }
                Rectangle {
                    width: parent.width
                    height: 4
                    radius: 2
                    color: Theme.hairline
                    Rectangle {
                        width: parent.width * footer.fill
                        height: parent.height
                        radius: 2
                        color: footer.isFull ? Theme.hostile : Theme.chosen
                    }
                }
            }
            TextButton {
                id: fill
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                height: Theme.touch
                visible: footer.canChangeStock
                // On the way to another planet no missiles can be destroyed, as nothing can be torn down.
                interactable: !footer.isSilo || footer.tearDownButton.interactable
                role: footer.isSilo ? TextButton.Role.Destructive : TextButton.Role.Plain
                textKey: footer.isSilo ? "BuildMenu.DestroyMissiles" : "BuildMenu.FillUp"
                onClicked: footer.OnFillUpResourcesClicked()
            }
        }
        OrderButtons {
            id: orders
            width: parent.width
            isLocked: footer.isLocked
            isTight: footer.isTight
            technologyId: footer.technologyId
        }
        Column {
            id: locked

            // The height that the tiles and the queue below leave.
            readonly property real room: footer.room - y - content.spacing - choice.tilesHeight
                - (total.visible ? total.height + content.spacing : 0)

            width: parent.width
            visible: footer.isLocked
            // This heading makes way first, as the rows say the same.
            Caption {
                width: parent.width
                visible: needs.height + height <= locked.room
                textKey: "BuildMenu.FirstYouNeed"
                bottomPadding: Theme.tiny
            }
            BoundedScrollRect {
                id: needsView
                width: parent.width
                height: Math.min(needs.height, Math.max(Theme.touch, locked.room))
                clip: needs.height > height
                content: Column { id: needs; width: needsView.width }

                ScrollBar {}
            }
        }
        TotalBuildTimeDisplay {
            id: total
            width: parent.width
            // The line keeps its room before there is an order, so that the button stays under the thumb. In the lowest
            // windows the buttons need that room.
            visible: !(footer.isFlat && orders.hasTwoRows && !orders.isBeside)
                && (hasQueue || (!footer.isLocked && (hasShipyards || !footer.isLow)))
            buildButton: orders.manager
            queueItem: QueueItem {}
            queueEntryHolder: queue
        }
        Item {
            id: choice

            readonly property real tilesHeight: footer.rows * (footer.tileSize + Theme.small) - Theme.small

            width: parent.width
            height: total.isOpen ? Math.max(tilesHeight, Math.min(queue.height + 2 * Theme.tiny, footer.room - y))
                : tilesHeight

            Rectangle {
                readonly property color ground: Theme.raised

                anchors.fill: parent
                visible: total.isOpen
                radius: Theme.controlRadius
                color: Theme.raised

                BoundedScrollRect {
                    id: queueView
                    anchors { fill: parent; topMargin: Theme.tiny; bottomMargin: Theme.tiny }
                    clip: true
                    content: Column { id: queue; width: queueView.width }

                    ScrollBar {}
                }
            }
            BuildSlot { id: slot; height: choice.tilesHeight; visible: false; opacity: total.isOpen ? 0 : 1 }
            BoundedScrollRect {
                id: strip
                // The tiles go on to the edge of the screen, and the frame around the chosen one needs room.
                anchors {
                    fill: parent
                    topMargin: -Theme.small
                    bottomMargin: -Theme.small
                    leftMargin: slot.visible ? slot.width : -Theme.small
                    rightMargin: -Theme.large
                }
                visible: !total.isOpen
                horizontal: true
                vertical: false
                clip: true
                content: Item {
                    width: tiles.width + tiles.x + Theme.large
                    height: strip.height
                    Grid {
                        id: tiles
                        x: Theme.small
                        y: Theme.small
                        rows: footer.rows
                        flow: Grid.TopToBottom
                        spacing: Theme.small
                    }
                }
            }
            HorizontalScrollerGuidance {
                id: guidance
                anchors { fill: strip; leftMargin: Theme.small; rightMargin: Theme.large }
                visible: strip.visible
                canBePressed: true
            }
        }
    }
}
