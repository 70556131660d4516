import QtQuick
import Zorna.Kit
import Zorna.Navigation

// The frame of every modal: what it covers is blurred and dimmed, its card stands in the middle. What is put inside
// comes below the title and scrolls when the screen is too small. The buttons stay in sight, unless a keyboard leaves
// room for nothing else: then they come after the content and scroll with it.
BaseModal {
    id: frame

    default property alias content: body.data
    property alias buttons: foot.data
    property alias titleKey: title.textKey
    property alias titleAlignment: title.horizontalAlignment
    property alias titleSize: title.font.pixelSize
    // The sign, colour and name of the button before the title.
    property alias leftGlyph: left.glyph
    property alias leftColor: left.color
    property alias leftNameKey: left.nameKey
    // The distance between the title and the content.
    property real gap: Theme.small
    // Whether the window is as low as a phone on its side. The card is then wider than otherwise.
    readonly property bool isLow: width > height && height < Theme.lowWindow
    readonly property real margin: height < 600 ? Theme.medium : Theme.vast
    // The height that the frame leaves free above the card, for something that has to stay in sight there.
    property real above: 0
    // The height that the content can have without scrolling.
    readonly property real room: height - 2 * margin - above - card.around
    readonly property bool buttonsFollow: room < 2 * Theme.touch
    readonly property bool isFullScreen: modalType === BaseModal.FullScreen
    // The height in the content at which the player is to look first; 0 for its beginning.
    property real focusedPlace: 0
    readonly property real focusedY: Math.max(0,
        Math.min(focusedPlace - view.height / 2, view.contentHeight - view.height))
    // The place of the title: all that is above the content and beside the buttons.
    readonly property rect titlePlace: Qt.rect(card.x + card.padding + title.x - Theme.small, card.y + Theme.small,
        title.width + Theme.small, card.padding + card.headHeight - Theme.small)
    // How far the modal has come up, from 0 to 1.
    property real arrival: visible ? 1 : 0

    anchors.fill: parent
    titleText: title
    backgroundButton: background
    closeButton: close
    leftButton: left
    // Without a title, the first thing would be the button that closes the modal.
    beginning: showCloseButton && !head.hasTitle ? body : frame

    Behavior on arrival { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    onFocusedYChanged: {
        if (focusedPlace > 0) {
            glide.to = focusedY
            glide.restart()
        }
    }
    NumberAnimation {
        id: glide
        target: view
        property: "contentY"
        duration: 1.5 * Theme.calm
        easing.type: Easing.OutCubic
    }

    // A dark ground, so that nothing sharp shows through what is blurred.
    Rectangle {
        anchors.fill: parent
        color: Theme.space
        opacity: frame.arrival
    }
    Blurred {
        width: frame.behind ? frame.behind.width : 0
        height: frame.behind ? frame.behind.height : 0
        opacity: frame.arrival
        of: frame.behind
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.shade
        opacity: frame.arrival
    }
    Pressable {
        id: background
        anchors.fill: parent
        activeFocusOnTab: false
        reasonKey: ""
        // Screen readers find a button of the dialog that does the same.
        Accessible.ignored: true
    }

    Rectangle {
        id: card

        readonly property real padding: Theme.huge
        readonly property real headHeight: head.visible ? head.height + frame.gap : 0
        readonly property real footHeight: foot.height > 0 ? foot.height + Theme.huge : 0
        readonly property real around: 2 * padding + headHeight + footHeight

        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.max((parent.height - height) / 2, frame.above > 0 ? frame.above + frame.margin : 0)
        width: frame.isFullScreen ? parent.width
            : Math.min(parent.width - 2 * Theme.huge, Theme.dialogWidth * (frame.isLow ? 1.5 : 1))
        height: frame.isFullScreen ? parent.height : around + Math.min(body.implicitHeight, frame.room)
        radius: frame.isFullScreen ? 0 : Theme.cardRadius
        border.width: frame.isFullScreen ? 0 : 1
        border.color: frame.modalType === BaseModal.Warning ? Theme.destructiveEdge : Theme.hairline
        // Screen readers pass over what cannot be seen at all.
        opacity: Math.max(0.01, frame.arrival)
        scale: 0.96 + 0.04 * frame.arrival
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }

        Accessible.role: Accessible.Dialog

        // Keeps presses beside the card's controls from the background, where they would close the modal.
        MouseArea { anchors.fill: parent }

        Item {
            id: head
            visible: hasTitle || frame.showCloseButton || frame.showLeftButton
            readonly property bool hasTitle: frame.showTitle && title.text !== ""
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: card.padding }
            height: Math.max(hasTitle ? title.height : 0, Theme.huge)

            Label {
                id: title
                anchors {
                    left: frame.showLeftButton ? left.right : parent.left
                    right: frame.showCloseButton ? close.left : parent.right
                }
                visible: head.hasTitle
                color: Theme.heading
                font.pixelSize: Theme.dialogTitleSize
                font.bold: true
                lineHeight: 1.15
            }
            FrameButton {
                id: left
                anchors { left: parent.left; top: parent.top; leftMargin: -Theme.medium; topMargin: -Theme.medium + 2 }
                visible: frame.showLeftButton
                glyph: Glyphs.back
                nameKey: "Generic.Back"
            }
            FrameButton {
                id: close
                anchors {
                    right: parent.right
                    top: parent.top
                    rightMargin: -Theme.medium
                    topMargin: -Theme.medium + 2
                }
                visible: frame.showCloseButton
                glyph: Glyphs.close
                nameKey: "Generic.Close"
            }
        }
        // The scroll view is as wide as the card, so that what shines in the content is not cut.
        Flickable {
            id: view
            anchors {
                left: parent.left; right: parent.right; top: parent.top; bottom: parent.bottom
                topMargin: card.padding + card.headHeight
                bottomMargin: card.padding + (frame.buttonsFollow ? 0 : card.footHeight)
            }
            contentHeight: body.implicitHeight + (frame.buttonsFollow ? card.footHeight : 0)
            interactive: contentHeight > height + 1
            boundsBehavior: Flickable.StopAtBounds
            clip: interactive

            readonly property Item field: frame.Window.activeFocusItem

            // The line that the player writes stays in sight, also where a keyboard leaves room for little else.
            function showCaret() {
                let around = field?.cursorRectangle ? field : null
                while (around && around !== body) {
                    around = around.parent
                }
                if (around) {
                    const line = contentItem.mapFromItem(field, field.cursorRectangle)
                    contentY = Math.max(0, Math.min(line.y - Theme.small, contentHeight - height,
                        Math.max(contentY, line.y + line.height + Theme.touch - height)))
                }
            }
            onHeightChanged: showCaret()
            onFieldChanged: showCaret()
            Connections {
                target: view.field
                ignoreUnknownSignals: true
                function onCursorRectangleChanged() { view.showCaret() }
            }

            Column {
                id: body
                x: card.padding
                width: view.width - 2 * x
                spacing: Theme.large
            }
        }
        // The fading end leaves the card's border free at both sides.
        MoreBelow { scroll: view; anchors { leftMargin: 1; rightMargin: 1 } }
        ButtonRow {
            id: foot
            parent: frame.buttonsFollow ? view.contentItem : card
            x: card.padding
            y: frame.buttonsFollow ? body.implicitHeight + Theme.huge : card.height - card.padding - height
            width: body.width
            height: implicitHeight
            spacing: Theme.medium
            // In a narrow row a caption may come closer to the edges of its button.
            slack: Theme.huge
        }
    }
}
