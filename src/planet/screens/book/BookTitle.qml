import QtQuick
import Zorna.Kit
import Zorna.Layouts

// The title of a column. It breaks between words, so that more columns have room on a phone.
DataCellBase {
    implicitWidth: Math.min(56 * Theme.textScale, Math.ceil(word.width * Theme.labelSize)) + 10
    implicitHeight: title.contentHeight + Theme.small
    label: title

    WidestWord { id: word; text: title.text; font: title.font }
    Label {
        id: title
        anchors { fill: parent; leftMargin: 2; rightMargin: 6; bottomMargin: Theme.tiny }
        horizontalAlignment: Text.AlignRight
        verticalAlignment: Text.AlignBottom
        color: Theme.label
        font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
        lineHeight: 1.1
        wrapMode: Text.WordWrap
        Accessible.ignored: true
    }
}
