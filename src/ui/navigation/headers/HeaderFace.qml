import QtQuick
import Zorna.Kit
import Zorna.Navigation

// What every header shows between its buttons: a title, a smaller line below it, and the time where the system shows
// none.
Item {
    id: face

    readonly property alias title: title
    readonly property alias detail: detail
    readonly property alias shade: shade
    property alias hasTitle: lines.visible
    // Whether a press on the title leads somewhere.
    property bool opens: false
    // Whether the header says that the device is offline, in place of the smaller line.
    property bool isOffline: false
    // The width that the buttons take on either side.
    property real sides: Theme.touch + 2 * Theme.medium
    // The width of one more button at the left. The title stays in the middle where there is room for that.
    property real more: 0
    readonly property real before: sides + more
    readonly property real after: width < 480 ? sides : before

    readonly property bool isLow: Window.height < Theme.lowWindow
    readonly property bool hasTime: Theme.topRoom < time.height || Window.visibility === Window.FullScreen
    // The height at which the row of buttons begins.
    readonly property real rowY: Math.max(Theme.topRoom, isLow ? Theme.small : hasTime ? time.height + Theme.small : 0)

    // The place between the buttons, as seen from the window.
    readonly property rect titlePlace: Qt.rect(Theme.leftRoom + before - Theme.small, rowY, width - before - after
        + 2 * Theme.small, Theme.touch + Theme.small)

    implicitHeight: rowY + Theme.touch + Theme.small

    // A shade, so that the title can be read also in front of a planet.
    Rectangle {
        id: shade
        width: parent.width
        height: parent.height + Theme.huge
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0.9) }
            GradientStop { position: 0.6; color: Qt.alpha(Theme.space, 0.6) }
            GradientStop { position: 1; color: Qt.alpha(Theme.space, 0) }
        }
    }
    DisplayTimeInfo {
        id: time
        x: face.isLow ? parent.width - face.sides - width : Theme.medium
        y: face.rowY + (face.isLow ? (Theme.touch - height) / 2 : -height - 2)
        width: clock.implicitWidth
        height: clock.implicitHeight
        visible: face.hasTime
        localTime: clock

        Label {
            id: clock
            color: Theme.label
            font { family: Theme.figuresFamily; pixelSize: Theme.labelSize; weight: Font.DemiBold }
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
    }
    Column {
        id: lines
        x: face.before
        y: face.rowY + (Theme.touch - height) / 2
        width: parent.width - face.before - face.after

        WholeText {
            id: title

            readonly property bool isAlone: !detail.visible && !face.isOffline
            readonly property bool hasFlag: textFormat === Text.RichText
            readonly property bool mayWrap: !hasFlag && (isAlone || wraps)

            // Qt makes no letters smaller in a text with a flag, so that one shrinks as a whole.
            width: hasFlag ? Math.max(parent.width, implicitWidth) : parent.width
            scale: parent.width / width
            transformOrigin: Item.Left
            // A long title takes a second line before its letters get small.
            height: isAlone ? Theme.touch : implicitHeight
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
            color: Theme.heading
            wrapMode: mayWrap ? Text.WordWrap : Text.NoWrap
            maximumLineCount: mayWrap ? 2 : 1
            font { pixelSize: mayWrap && !isAlone ? minimumPixelSize : Theme.headingSize; bold: true }
            fontSizeMode: isAlone ? Text.Fit : wraps ? Text.FixedSize : Text.HorizontalFit
            minimumPixelSize: Math.min(Theme.detailSize, 12)
            lineHeight: 1.1
            Accessible.ignored: face.opens

            Icon {
                // The sign stands behind the last letter: a name with a flag takes the whole line for its content.
                x: (parent.width + Math.min(parent.contentWidth, parent.implicitWidth)) / 2 + Theme.small
                anchors.verticalCenter: parent.verticalCenter
                visible: face.opens
                glyph: Glyphs.down
                size: Theme.labelSize
            }
        }
        WholeText {
            id: detail
            width: parent.width
            visible: text !== "" && !face.isOffline
            horizontalAlignment: Text.AlignHCenter
            color: Theme.label
            font.family: Theme.figuresFamily
            size: Theme.detailSize
            minimumPixelSize: Math.min(Theme.labelSize, 11)
            lineHeight: wraps ? 1 : 1.1
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.tiny
            visible: face.isOffline

            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.offline
                size: Theme.labelSize
                color: Theme.warning
            }
            Label {
                textKey: "NetworkError.Title"
                color: Theme.warning
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
                wrapMode: Text.NoWrap
            }
        }
    }
}
