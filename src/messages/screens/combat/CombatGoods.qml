import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Messages

// What was taken and what lies there, a column for each resource.
Column {
    id: table

    property combatReport report
    readonly property int columns: Math.max(report.resources.length, 1)
    // The room for each number beside the longest title. Where that is too little, the numbers stand below the titles.
    readonly property real share: (width - names.width - Theme.small) / columns
    readonly property bool isTight: share < 48 * Theme.textScale
    readonly property real cell: Math.min(70 * Theme.textScale, isTight ? width / columns : share)

    Column {
        id: names
        visible: false
        Repeater {
            model: table.report.goods
            Label { textKey: modelData.titleKey; font.weight: Font.DemiBold }
        }
    }
    Row {
        anchors.right: parent.right
        topPadding: Theme.tiny
        bottomPadding: Theme.small
        Repeater {
            model: table.report.resources
            Item { width: table.cell; height: 18; Sprite { anchors.right: parent.right; name: modelData; size: 18 } }
        }
    }
    Repeater {
        model: table.report.goods
        Item {
            id: line
            readonly property bool bright: modelData.bright
            width: table.width
            height: (table.isTight ? texts.height + Theme.tiny + cells.height : texts.height) + 14
            Rectangle { width: parent.width; height: 1; color: Theme.hairline }
            Column {
                id: texts
                y: 7
                width: parent.width
                spacing: 2
                Label {
                    id: title
                    width: parent.width - (table.isTight ? 0 : cells.width + Theme.small)
                    textKey: modelData.titleKey
                    color: line.bright ? Theme.heading : Theme.label
                    font.weight: line.bright ? Font.DemiBold : Font.Normal
                    lineHeight: 1.1
                }
                Label {
                    width: parent.width
                    visible: text
                    text: modelData.detail
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                    lineHeight: 1.1
                }
            }
            Row {
                id: cells
                anchors.right: parent.right
                y: table.isTight ? parent.height - height - 7 : texts.y + (title.height - height) / 2
                Repeater {
                    model: modelData.amounts
                    Figure {
                        width: table.cell
                        leftPadding: Theme.small
                        horizontalAlignment: Text.AlignRight
                        text: modelData
                        color: line.bright ? Theme.heading : Theme.label
                        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                        fontSizeMode: Text.HorizontalFit
                        minimumPixelSize: 9
                        Accessible.name: text && table.report.resourceNames[index] + " " + text
                    }
                }
            }
        }
    }
}
