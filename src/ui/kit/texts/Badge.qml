import QtQuick
import Zorna.Kit

// A short text in a pill, on the corner of what it belongs to or beside it.
Rectangle {
    id: badge

    // A quiet badge belongs to something that is not open at the moment.
    property bool quiet: false
    property alias label: caption
    property alias text: caption.text

    implicitWidth: Math.max(implicitHeight, caption.implicitWidth + 10)
    implicitHeight: caption.implicitHeight + 6
    radius: height / 2
    color: quiet ? Theme.hairline : Theme.hostile

    Label {
        id: caption
        anchors.centerIn: parent
        color: badge.quiet ? Theme.text : Theme.onBright
        font { pixelSize: Theme.labelSize; bold: true; family: Theme.fontFamily }
        lineHeight: 1
    }
}
