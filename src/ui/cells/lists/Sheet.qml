import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Scrolling

// A sheet that comes up from below over the screen to which it belongs, as high as its content. A press beside it, a
// pull at its grip and a step back close it. `Open()` and `Close()` it.
DrawerBase {
    id: sheet

    default property alias content: body.data
    property alias spacing: body.spacing
    // The button of the next step, which stays in sight when the rest has to be scrolled.
    property alias foot: foot.data
    // The greatest width of the content.
    property real widest: Theme.readableWidth
    // Whether the screen behind the sheet waits until it is closed.
    property bool modal: true
    // A button of the content closes the sheet, so screen readers need no other.
    property bool closes: false
    readonly property alias card: card
    // The sheet comes at the right, as high as the screen, so that the list to which it belongs stays in sight.
    property bool beside: false
    // On the smallest phones the content stands closer.
    readonly property bool isSmall: height < 560
    // A phone on its side: the next step stands beside the rest, and no line is lost.
    readonly property bool isLow: Theme.isOnItsSide(sheet)
    readonly property bool isSplit: isLow && !beside && foot.children.length > 0
    // How far the sheet has come up, from 0 to 1.
    property real arrival: open ? 1 : 0
    // How far a finger has pulled the sheet down. When that lets go, the sheet comes back.
    property real pulled: pull.active ? Math.max(0, pull.activeTranslation.y) : 0

    function showTop() { scroll.SetNormalizedPosition(1, 1) }

    anchors.fill: parent
    z: 1
    visible: arrival > 0
    onOpenChanged: if (open) showTop()
    Behavior on arrival { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    Behavior on pulled {
        enabled: !pull.active
        NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic }
    }

    Rectangle {
        id: card

        readonly property color ground: Theme.surface
        readonly property real room: sheet.height - Theme.topRoom - (sheet.isLow ? Theme.tiny : sheet.isSmall
            ? Theme.medium : 2 * Theme.vast)
        readonly property real footSpace: foot.height > 0 && !sheet.isSplit ? foot.height + body.spacing : 0
        readonly property real head: sheet.beside && sheet.isLow ? Theme.small : Theme.huge
        readonly property real edge: sheet.isLow ? Theme.small : Theme.large
        readonly property real around: head + footSpace + edge + Theme.bottomRoom

        x: (parent.width - width) / (sheet.beside ? 1 : 2)
        y: sheet.height - (height - radius) * sheet.arrival + sheet.pulled
        width: Math.min(parent.width / (sheet.beside ? 2 : 1),
            sheet.widest * (sheet.isSplit ? 1.5 : 1) + 2 * Theme.large)
        height: Math.min(Math.max(body.height, sheet.isSplit ? foot.height : 0) + around, room) + radius
        radius: Theme.sheetRadius
        border { width: 1; color: Theme.hairline }
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop { position: 0.5; color: Theme.surface }
        }
        Accessible.role: Accessible.Dialog

        // A press on the sheet does not reach what is behind it.
        MouseArea { anchors.fill: parent; onWheel: {} }
        BoundedScrollRect {
            id: scroll
            anchors {
                fill: parent
                topMargin: card.head - body.y
                bottomMargin: card.radius + card.around - card.head
                rightMargin: sheet.isSplit ? foot.width + Theme.large : 0
            }
            movementType: BoundedScrollRect.Clamped
            // The content is cut only when it scrolls, as some of it shines beyond the sheet.
            clip: longer
            content: Item {
                width: scroll.width
                height: body.y + body.height
                Column {
                    id: body
                    x: Theme.large
                    y: Math.max(0, card.head - Theme.medium)
                    width: parent.width - 2 * x
                    spacing: Theme.large
                }
            }

            SoftEnds {}
        }
        Column {
            id: foot
            x: card.width - width - body.x
            y: scroll.y + scroll.height + (sheet.isSplit ? -height : body.spacing)
            width: sheet.isSplit ? 0.43 * card.width : card.width - 2 * body.x
        }
        Item {
            width: parent.width
            height: Theme.huge

            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                y: Theme.small
                width: 36
                height: 4
                visible: card.head === Theme.huge
                radius: 2
                color: Theme.grip
            }
            // Closes the sheet when it is pulled down by a third of its height.
            DragHandler {
                id: pull
                target: null
                xAxis.enabled: false
                onActiveTranslationChanged: if (activeTranslation.y > card.height / 3) sheet.Close()
            }
        }
    }
    // Screen readers come last to what closes the sheet.
    Rectangle {
        z: -1
        anchors.fill: parent
        visible: sheet.modal
        color: Theme.shade
        opacity: sheet.arrival

        Beside { Accessible.ignored: sheet.closes; onClicked: sheet.Close() }
    }
}
