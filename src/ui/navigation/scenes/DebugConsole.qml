import QtQuick
import Zorna.Kit
import Zorna.Scenes

DebugConsoleBase {
    id: debug
    anchors.fill: parent
    visible: false

    Rectangle { anchors.fill: parent; color: Theme.shade }
    Flickable {
        id: view
        anchors { fill: parent; margins: Theme.small }
        contentHeight: log.height
        contentY: Math.max(0, contentHeight - height)
        clip: true

        Text {
            id: log
            width: view.width
            text: debug.lines
            textFormat: Text.PlainText
            wrapMode: Text.WrapAnywhere
            color: Theme.text
            font { family: Theme.fontFamily; pixelSize: Theme.labelSize }
        }
    }
}
