import QtQuick
import Zorna.Kit

// An icon of a control, out of the icon font: `Icon { glyph: Glyphs.back }`. It stands in the middle of a square.
Text {
    property string glyph
    property real size: Theme.headingSize

    width: implicitWidth
    height: implicitHeight
    text: glyph
    textFormat: Text.PlainText
    // Qt's other way of drawing letters spoils signs whose lines meet.
    renderType: Text.NativeRendering
    color: Theme.label
    font.family: Theme.iconFamily
    font.pixelSize: size
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    Accessible.ignored: true
}
