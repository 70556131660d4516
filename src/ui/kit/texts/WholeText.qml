import QtQuick
import Zorna.Kit

// A title or name in one line. One that is too long is written smaller, and then in two lines.
Label {
    id: whole

    property int size: Theme.textSize
    // The width that the text needs for one line in its full size, whatever it has.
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
