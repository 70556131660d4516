import QtQuick
import Zorna.Kit

// The heading of a group of lines in the side menu.
Label {
    width: parent ? parent.width : 0
    leftPadding: Theme.huge
    rightPadding: Theme.large
    topPadding: Theme.large
    bottomPadding: Theme.tiny
    color: Theme.label
    font { pixelSize: Theme.labelSize; weight: Font.DemiBold; capitalization: Font.AllUppercase; letterSpacing: 0.8 }
}
