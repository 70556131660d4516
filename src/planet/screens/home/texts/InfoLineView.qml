import QtQuick
import Zorna.Kit

Item {
    id: line

    // An `InfoLine`.
    property var info: modelData
    readonly property var inks: [Theme.heading, Theme.label, Theme.good, Theme.warning, Theme.hostileText]

    width: parent.width
    height: Math.max(what.height, value.height)
    Accessible.role: Accessible.StaticText
    Accessible.name: what.text + " " + value.text

    Label {
        id: what
        anchors {
            left: parent.left
            right: value.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        textKey: line.info.textKey
        color: Theme.label
        wrapMode: Text.WordWrap
        lineHeight: 1.1
    }
    Figure {
        id: value
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        // A long value leaves its name one line, or half of the line when the name is long, too.
        width: Math.min(implicitWidth, Math.max(line.width / 2, line.width - what.implicitWidth - Theme.small))
        horizontalAlignment: Text.AlignRight
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.labelSize
        text: line.info.text
        color: line.inks[line.info.tone]
        font.weight: Font.DemiBold
    }
}
