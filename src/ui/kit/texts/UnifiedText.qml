import QtQuick
import Zorna.Kit

UnifiedTextBase {
    color: Theme.text
    font.family: Theme.fontFamily
    font.pixelSize: Theme.textSize
    minimumPixelSize: Theme.labelSize
    fontSizeMode: Text.Fit
    wrapMode: Text.Wrap
}
