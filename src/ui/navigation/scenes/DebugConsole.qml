import QtQuick
import Zorna.Kit
import Zorna.Scenes

// The log, over the lower part of the screen.
DebugConsoleBase {
    id: debug
    anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
    height: parent.height * 0.45
    visible: false

    Rectangle { anchors.fill: parent; color: Theme.shade }
    MouseArea { anchors.fill: parent }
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
    IconButton {
        anchors { right: parent.right; top: parent.top; margins: Theme.small }
        glyph: Glyphs.close
        nameKey: "Generic.Close"
        onClicked: debug.visible = false
    }
}
