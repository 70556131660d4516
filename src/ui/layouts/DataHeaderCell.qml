import QtQuick
import Zorna.Kit
import Zorna.Layouts

// The title of a column. A long one breaks before it makes the table wider.
DataCellBase {
    implicitWidth: Math.min(58 * Theme.textScale, title.implicitWidth) + 2 * Theme.small
    implicitHeight: title.contentHeight + Theme.small
    label: title

    Label {
        id: title
        anchors { fill: parent; leftMargin: Theme.small; rightMargin: Theme.small; bottomMargin: Theme.tiny }
        horizontalAlignment: Text.AlignRight
        verticalAlignment: Text.AlignBottom
        color: Theme.label
        font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
        lineHeight: 1.1
        wrapMode: Text.Wrap
    }
}
