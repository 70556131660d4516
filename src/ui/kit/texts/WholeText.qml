import QtQuick
import Zorna.Kit

// What something is called, in one line. What is too long for it gets smaller letters, and then a second line.
Label {
    id: whole

    property int size: Theme.textSize
    // What it needs for one line in its own size, whatever it has.
    readonly property alias wished: line.advanceWidth
    readonly property bool wraps: width > 0 && shortest.advanceWidth > width

    font.pixelSize: wraps ? minimumPixelSize : size
    fontSizeMode: wraps ? Text.FixedSize : Text.HorizontalFit
    minimumPixelSize: Theme.labelSize
    maximumLineCount: wraps ? 2 : 1
    wrapMode: wraps ? Text.Wrap : Text.NoWrap
    elide: Text.ElideRight
    lineHeight: 1
    verticalAlignment: Text.AlignVCenter

    component Line: TextMetrics {
        text: whole.text
        font {
            family: whole.font.family
            weight: whole.font.weight
            capitalization: whole.font.capitalization
            letterSpacing: whole.font.letterSpacing
        }
    }
    Line { id: line; font.pixelSize: whole.size }
    Line { id: shortest; font.pixelSize: whole.minimumPixelSize }
}
