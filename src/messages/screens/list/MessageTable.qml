import QtQuick
import Zorna.Kit

// What a message tells in numbers, a line each. What has no number is a caption.
Column {
    id: table

    // `messageFigure` each.
    property var rows: []
    property color ink: Theme.heading
    property int size: Theme.textSize

    visible: rows.length
    spacing: Theme.tiny

    Repeater {
        model: table.rows
        Item {
            width: table.width
            height: name.height + (modelData.text ? 0 : Theme.small)
            Figure {
                id: name
                anchors { left: parent.left; right: amount.left; bottom: parent.bottom }
                text: modelData.name
                color: modelData.text ? Theme.label : table.ink
                font { family: Theme.fontFamily; pixelSize: table.size }
                Accessible.name: text + " " + modelData.text
            }
            Figure {
                id: amount
                anchors { right: parent.right; bottom: parent.bottom }
                text: modelData.text
                color: table.ink
                font.pixelSize: table.size
                Accessible.ignored: true
            }
        }
    }
}
