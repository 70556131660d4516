import QtQuick
import Zorna.Kit

// Running text. The other texts of the kit are labels with another size, weight or colour.
LocalizedTextField {
    color: Theme.text
    font.family: Theme.fontFamily
    font.pixelSize: Theme.textSize
    wrapMode: Text.Wrap
    lineHeight: 1.25
}
