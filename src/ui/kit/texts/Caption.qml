import QtQuick
import Zorna.Kit

// The quiet name of what stands below it.
WholeText {
    color: Theme.label
    size: Theme.labelSize
    minimumPixelSize: 9
    font { weight: Font.DemiBold; capitalization: Font.AllUppercase; letterSpacing: 0.8 }
}
