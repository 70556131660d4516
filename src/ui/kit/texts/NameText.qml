import QtQuick
import Zorna.Kit

// A name in one line. One that is too long is written smaller, and then, where it may wrap, in two lines.
Figure {
    id: name

    // How much of its line the name may take.
    property real room: 0
    property bool mayWrap: false
    // The width of the line, with all that stands beside the name. It is the same in all rows of a list.
    property real line: room
    readonly property int least: Math.min(13, Math.round(0.8 * Theme.textSize))
    // Whether little room is left for names. Then all names of a list look alike.
    readonly property bool isNarrow: line > 0 && line < 170 * Theme.textScale
    readonly property bool wraps: mayWrap && room > 0 && shortest.advanceWidth > room && text.includes(" ")

    width: wraps ? room : Math.min(implicitWidth, Math.max(0, room))
    font {
        family: Theme.fontFamily
        pixelSize: wraps ? least : isNarrow ? Theme.detailSize - 1 : Theme.textSize
        weight: Font.DemiBold
    }
    fontSizeMode: wraps ? Text.FixedSize : Text.HorizontalFit
    minimumPixelSize: least
    wrapMode: wraps ? Text.Wrap : Text.NoWrap
    maximumLineCount: wraps ? 2 : 1

    TextMetrics {
        id: shortest
        text: name.text
        font { family: Theme.fontFamily; pixelSize: name.least; weight: Font.DemiBold }
    }
}
