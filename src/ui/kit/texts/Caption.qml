import QtQuick
import Zorna.Kit

// The quiet name of what stands below it.
Label {
    color: Theme.label
    font { pixelSize: Theme.labelSize; weight: Font.DemiBold; capitalization: Font.AllUppercase; letterSpacing: 0.8 }
    lineHeight: 1
    wrapMode: Text.NoWrap
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: 9
    elide: Text.ElideRight
}
