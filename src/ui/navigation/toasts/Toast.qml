import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A short notice in front of the title, whether of the screen or of a dialog: that has been read, and whatever the player
// reads, presses or types into stands below it. It takes no presses.
ToolTipSimple {
    id: toast

    readonly property color ink: [Theme.chosen, Theme.warning, Theme.hostile][type]

    anchors.horizontalCenter: parent.horizontalCenter
    y: Math.max(Theme.topRoom, Theme.small)
    // Between the buttons of a header where there is room for that.
    width: Math.min(parent.width - 2 * Theme.medium, Theme.readableWidth * 1.15)
    height: Math.max(Theme.touch + Theme.small, message.height + Theme.medium)
    content: message

    Item {
        width: parent.width
        height: parent.height
        y: toast.isActive ? 0 : -Theme.huge
        visible: toast.isActive || opacity > 0
        opacity: toast.isActive ? 1 : 0
        Accessible.role: Accessible.AlertMessage
        Accessible.name: message.text
        Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
        Behavior on opacity { NumberAnimation { duration: Theme.quick } }

        // No half of a letter shows beside it.
        Light {
            anchors { fill: parent; margins: -Theme.small }
            radius: Theme.cardRadius
            reach: Theme.medium
            color: Theme.space
        }
        Rectangle {
            anchors.fill: parent
            radius: Theme.cardRadius
            border.width: 1
            border.color: toast.ink
            gradient: Gradient {
                GradientStop { position: 0; color: Theme.raised }
                GradientStop { position: 1; color: Theme.surface }
            }
        }
        Icon {
            id: sign
            anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
            glyph: toast.type === 0 ? Glyphs.info : Glyphs.warning
            color: toast.ink
        }
        Label {
            id: message
            anchors {
                left: sign.right; right: parent.right; verticalCenter: parent.verticalCenter
                leftMargin: Theme.small; rightMargin: Theme.medium
            }
            color: Theme.heading
            // As high as a header: large letters rather get smaller than take a third line.
            font { pixelSize: Math.max(13, Math.min(Theme.detailSize, Math.floor(Theme.detailSize * 1.8 * width / whole.advanceWidth))); weight: Font.Medium }
            lineHeight: lineCount > 1 ? 1.1 : 1

            TextMetrics { id: whole; text: message.text; font { family: Theme.fontFamily; pixelSize: Theme.detailSize; weight: Font.Medium } }
        }
    }
}
