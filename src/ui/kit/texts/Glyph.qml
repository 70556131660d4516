import QtQuick
import Zorna.Kit

// A sign of the icon font. Beside a text or on a button it says nothing of its own to a screen reader.
Text {
    property int icon

    text: icon > 0 ? String.fromCodePoint(icon) : ""
    textFormat: Text.PlainText
    color: Theme.heading
    font.family: Theme.iconFamily
    font.weight: Font.Black
    font.pixelSize: Theme.headingSize
    Accessible.ignored: true
}
