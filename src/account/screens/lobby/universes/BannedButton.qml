import QtQuick
import Zorna.Kit
import Zorna.Lobby

BannedButtonBase {
    id: button

    readonly property alias words: caption.text

    implicitWidth: mark.implicitWidth
    implicitHeight: mark.implicitHeight
    label: caption
    Accessible.name: caption.text

    Rectangle {
        id: mark
        implicitWidth: caption.implicitWidth + 2 * Theme.small
        implicitHeight: caption.implicitHeight + Theme.tiny
        radius: height / 2
        color: Theme.destructiveFace
        border { width: 1; color: button.activeFocus ? Theme.chosen : Theme.destructiveEdge }

        Label {
            id: caption
            anchors.centerIn: parent
            color: Theme.hostileText
            font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
            lineHeight: 1
        }
    }
}
