import QtQuick
import Zorna.Kit
import Zorna.Layouts

// A number of the book's tables. The cells of the chosen row are one band.
DataCellBase {
    id: cell

    implicitWidth: value.implicitWidth + Theme.medium
    implicitHeight: Math.max(34, value.implicitHeight + Theme.large)
    label: value

    // The band behind the chosen row. Most cells are in no such row, so it is made only where it is needed.
    Loader {
        anchors.fill: parent
        active: cell.withBackground
        sourceComponent: Item {
            Rectangle {
                // The band reaches below the next cell, so that no gap is between them.
                anchors {
                    fill: parent
                    rightMargin: cell.x + cell.width < (cell.parent?.width ?? 0) - 1 ? -2 * radius : 0
                }
                radius: Theme.small
                color: Theme.chosenFace
            }
        }
    }
    Label {
        id: value
        anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter }
        color: cell.sign > 0 ? Theme.good : cell.sign < 0 ? Theme.hostileText : Theme.heading
        opacity: cell.quiet ? 0.72 : 1
        font { pixelSize: Theme.detailSize; weight: Font.DemiBold; family: Theme.figuresFamily }
        lineHeight: 1
        wrapMode: Text.NoWrap
        Accessible.name: [cell.title, text].filter(Boolean).join(" ")
    }
}
