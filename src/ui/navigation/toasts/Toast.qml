import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A short notice in the place of the title of the screen or of a dialog, as the title has been read by then. The
// buttons beside it stay in sight, and whatever the player reads, presses or types into stands below it. It takes no
// presses.
ToolTipSimple {
    id: toast

    property HeaderFace header
    readonly property ModalFrame frame: dialog as ModalFrame
    readonly property rect headerPlace: header ? header.titlePlace
        : Qt.rect(Theme.vast, Theme.small, parent.width - 2 * Theme.vast, Theme.touch + Theme.small)
    // The place of the toast: the title of the dialog in front, or the screen's header when the dialog leaves that
    // free.
    readonly property rect place: frame && frame.titlePlace.y < headerPlace.y + headerPlace.height ? frame.titlePlace
        : headerPlace
    readonly property color ink: [Theme.chosen, Theme.warning, Theme.hostile][type]

    width: Math.min(place.width, Theme.readableWidth * 1.15)
    height: Math.max(Theme.touch, message.height + Theme.small)
    x: place.x + (place.width - width) / 2
    // A toast that is higher than the title begins further up before it ends further down.
    y: Math.max(Theme.topRoom, Theme.tiny, place.y + Math.min(0, place.height - height))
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
            x: (parent.width - width - Theme.small - message.contentWidth) / 2
            anchors.verticalCenter: parent.verticalCenter
            glyph: toast.type === 0 ? Glyphs.info : Glyphs.warning
            size: Theme.large
            color: toast.ink
        }
        Label {
            id: message

            // The letter size with which the text is as high as the title's place.
            readonly property real fitting: Math.sqrt(0.75 * (Theme.touch
                + Theme.tiny) * Math.max(0, width) * Theme.detailSize / Math.max(1, whole.advanceWidth))

            anchors { left: sign.right; leftMargin: Theme.small; verticalCenter: parent.verticalCenter }
            width: parent.width - sign.width - 3 * Theme.small
            color: Theme.heading
            font { pixelSize: Math.max(11, Math.min(Theme.detailSize, Math.floor(fitting))); weight: Font.Medium }
            lineHeight: 1.1

            TextMetrics {
                id: whole
                text: message.text
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize; weight: Font.Medium }
            }
        }
    }
}
