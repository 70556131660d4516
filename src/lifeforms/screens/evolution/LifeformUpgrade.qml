import QtQuick
import Zorna.Construction
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Lists
import Zorna.Scrolling

// What the next level of a slot's technology takes. The queue unfolds in its place.
LifeformUpgradeBase {
    id: card

    // In low windows the button comes first, and other things are left out.
    property bool isLow: false
    property bool isTight: false
    // How much height of the screen the card may take.
    property real room: 0
    // Level and description are shown only where they fit.
    readonly property bool tells: !isLow || room >= name.height + level.implicitHeight + about.implicitHeight
        + info.implicitHeight + orders.implicitHeight + 4 * content.spacing

    implicitHeight: content.height
    buildButton: orders.manager
    totalBuildTime: total

    Column {
        id: content
        width: parent.width
        spacing: card.isTight ? Theme.tiny : card.isLow ? Theme.small : Theme.medium

        Item {
            width: parent.width
            height: card.tells ? words.height : name.height

            Column {
                id: words
                anchors { left: parent.left; right: more.left; rightMargin: Theme.small }
                spacing: 2
                WholeText {
                    id: name
                    width: parent.width
                    text: card.name
                    textFormat: Text.PlainText
                    color: Theme.heading
                    font.bold: true
                    size: card.isTight ? Theme.headingSize : Theme.dialogTitleSize
                    minimumPixelSize: card.isTight ? Theme.detailSize : size
                    lineHeight: 1.1
                }
                Row {
                    visible: card.tells
                    spacing: Theme.large
                    Label {
                        id: level
                        textKey: "BuildListDetail.Level"
                        parameters: [card.level]
                        color: Theme.label
                        lineHeight: 1.1
                    }
                    ArtifactsDisplay { anchors.verticalCenter: level.verticalCenter }
                }
            }
            IconButton {
                id: more
                // The button stands beside the name, so that the texts below have the whole line.
                anchors { right: parent.right; verticalCenter: parent.top; verticalCenterOffset: name.height / 2 }
                background: "transparent"
                glyph: Glyphs.book
                color: Theme.label
                nameKey: "BuildMenu.TechnologyBook"
                onClicked: card.OpenBook()
            }
        }
        Label {
            id: about
            width: parent.width
            visible: card.tells && text && !total.isOpen
            text: card.description
            textFormat: Text.PlainText
        }
        BuildMenuInfo {
            id: info
            width: parent.width
            visible: !total.isOpen
            isShort: card.isLow
            opacity: card.loading ? 0.4 : 1
        }
        TotalBuildTimeDisplay {
            id: total
            width: parent.width
            visible: hasQueue && !card.isLow
            buildButton: orders.manager
            queueItem: QueueItem {}
            queueEntryHolder: queue
        }
        BoundedScrollRect {
            id: scroll
            width: parent.width
            height: Math.min(queue.height, 180)
            visible: total.isOpen
            clip: true
            content: Column { id: queue; width: scroll.width }
            ScrollBar {}
        }
        OrderButtons {
            id: orders
            width: parent.width
            isTight: card.isTight || (card.isLow && hasTwoRows)
            technologyId: card.technologyId
        }
    }
}
