import QtQuick
import Zorna.Kit

// A setting: its name on the left, its control on the right. Where there is no room for the text beside it, not even in
// two lines, the control stands below.
Item {
    id: row

    default property alias control: place.data
    property alias textKey: what.textKey
    property alias text: what.text
    property alias detailKey: more.textKey
    property alias detail: more.text
    readonly property alias detailLabel: more
    // The name of its control says all that stands beside it.
    property bool named: false
    property bool last: false
    readonly property bool isTight: width - place.width - Theme.large < Math.min(whole.advanceWidth,
        Math.max(100 * Theme.textScale, word.width * what.font.pixelSize))

    width: parent ? parent.width : 0
    implicitHeight: isTight ? texts.height + place.height + Theme.small + Theme.huge
        : Math.max(60, texts.height + 20, place.height + Theme.medium)

    WidestWord { id: word; text: what.text; font: what.font }
    TextMetrics { id: whole; text: what.text; font: what.font }
    Column {
        id: texts
        y: row.isTight ? Theme.medium : (row.height - height) / 2
        width: row.isTight ? row.width : place.x - Theme.large
        spacing: Theme.tiny

        Label {
            id: what
            width: parent.width
            color: Theme.heading
            lineHeight: 1.1
            Accessible.ignored: row.named
        }
        Label {
            id: more
            width: parent.width
            visible: text
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
            Accessible.ignored: row.named
        }
    }
    Row {
        id: place
        x: row.width - width
        y: row.isTight ? texts.y + texts.height + Theme.small : (row.height - height) / 2
        spacing: Theme.small
    }
    Rectangle {
        anchors.bottom: parent.bottom
        visible: !row.last
        width: parent.width
        height: 1
        color: Theme.hairline
    }
}
