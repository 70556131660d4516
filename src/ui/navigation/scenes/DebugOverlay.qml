import QtQuick
import Zorna.Kit
import Zorna.Scenes

// A line over everything that tells which screen this is, and how large. Presses go through it.
DebugOverlayBase {
    id: overlay
    width: parent.width
    height: facts.height
    visible: false

    Rectangle { anchors.fill: parent; color: Theme.shade }
    Text {
        id: facts
        width: parent.width - Theme.small
        text: overlay.screen + " " + overlay.parent.width + " × " + overlay.parent.height
        textFormat: Text.PlainText
        horizontalAlignment: Text.AlignRight
        wrapMode: Text.WrapAnywhere
        color: Theme.text
        font { family: Theme.fontFamily; pixelSize: Theme.labelSize }
    }
}
