import QtQuick
import Zorna.Kit
import Zorna.Layouts

// A number or a short text of a table.
DataCellBase {
    id: cell

    implicitWidth: value.implicitWidth + 2 * Theme.small
    implicitHeight: Math.max(36, value.implicitHeight + Theme.medium)
    label: value

    Rectangle {
        anchors.fill: parent
        visible: cell.withBackground
        radius: Theme.tiny
        color: Qt.alpha(Theme.hairline, 0.55)

        Rectangle {
            anchors.fill: parent
            visible: cell.sign !== 0
            radius: parent.radius
            color: cell.sign > 0 ? Theme.good : Theme.hostile
            opacity: 0.16
        }
    }
    Label {
        id: value
        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small }
        horizontalAlignment: Text.AlignRight
        verticalAlignment: Text.AlignVCenter
        color: Theme.heading
        font { pixelSize: Theme.detailSize; weight: Font.DemiBold; family: Theme.figuresFamily }
        lineHeight: 1
        wrapMode: Text.NoWrap
    }
}
