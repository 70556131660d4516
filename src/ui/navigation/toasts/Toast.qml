import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A short notice at the bottom of the screen, clear of its buttons. It takes no presses.
ToolTipSimple {
    id: toast

    readonly property color ink: [Theme.chosen, Theme.warning, Theme.hostile][type]

    anchors.horizontalCenter: parent.horizontalCenter
    y: place
    lowestPlace: parent.height - Theme.large - Theme.bottomRoom
    width: Math.min(parent.width - 2 * (isNarrow ? Theme.touch + 2 * Theme.medium : Theme.large), Theme.readableWidth)
    height: isNarrow ? message.implicitHeight + 2 * Theme.small : Math.max(56, message.implicitHeight + 2 * Theme.large)
    content: message

    Rectangle {
        width: parent.width
        height: parent.height
        y: toast.isActive ? 0 : Theme.huge
        opacity: toast.isActive ? 1 : 0
        radius: Theme.cardRadius
        border.width: 1
        border.color: toast.ink
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }
        Accessible.role: Accessible.AlertMessage
        Accessible.name: message.text
        Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
        Behavior on opacity { NumberAnimation { duration: Theme.quick } }

        Icon {
            id: sign
            anchors { left: parent.left; leftMargin: toast.isNarrow ? Theme.medium : Theme.large; verticalCenter: parent.verticalCenter }
            glyph: toast.type === 0 ? Glyphs.info : Glyphs.warning
            color: toast.ink
        }
        Label {
            id: message
            anchors {
                left: sign.right; right: parent.right; verticalCenter: parent.verticalCenter
                leftMargin: Theme.medium; rightMargin: toast.isNarrow ? Theme.medium : Theme.large
            }
            color: Theme.heading
            font.pixelSize: toast.isNarrow ? Theme.detailSize : Theme.textSize
            lineHeight: lineCount > 1 ? 1.25 : 1
        }
    }
}
