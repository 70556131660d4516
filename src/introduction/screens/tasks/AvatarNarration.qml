import QtQuick
import Zorna.Images
import Zorna.Introduction
import Zorna.Kit
import Zorna.Motion

// The narrator's face beside what she says.
AvatarNarrationBase {
    id: avatar

    property string text

    implicitHeight: Math.max(face.height, whole.height)
    typeWriter: writer

    TypeWriter { id: writer; fullText: avatar.text; label: words }
    NarratorImage { id: face; round: true; size: 32 }
    Rectangle {
        anchors { fill: face; margins: -2 }
        radius: width / 2
        color: "transparent"
        border { width: 2; color: avatar.speaking ? Theme.chosen : Theme.grip }
        Behavior on border.color { ColorAnimation { duration: Theme.calm } }
    }
    Label {
        id: words
        anchors { left: face.right; leftMargin: Theme.large; right: parent.right }
        height: whole.height
        textFormat: Text.PlainText
        Accessible.name: avatar.text
    }
    // While the words appear one by one, this keeps the room for all of them.
    Label {
        id: whole
        x: words.x
        width: words.width
        opacity: 0
        textFormat: Text.PlainText
        text: avatar.text
    }
}
