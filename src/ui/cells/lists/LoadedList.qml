import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling

// What stands in place of rows that are not there says what the player can do about it.
LoadedListBase {
    id: list

    property alias model: rows.model
    property alias delegate: rows.delegate
    property alias rows: rows
    property alias emptySign: sign.glyph
    property alias emptyTitleKey: title.textKey
    property alias emptyTextKey: hint.textKey

    horizontal: false
    filled: rows.count > 0
    content: ListView {
        id: rows
        width: list.width
        height: list.height
        cacheBuffer: 400
    }

    ScrollBar {}
    // The sign of a reload comes out from above the first row.
    BusyDots {
        anchors.horizontalCenter: parent.horizontalCenter
        y: (list.pullDistance - height) / 2
        visible: opacity > 0
        opacity: list.refreshing ? 1 : Math.min(1, list.pull) * 0.8
        scale: list.refreshing || list.pull >= 1 ? 1 : 0.7
        color: list.refreshing || list.pull >= 1 ? Theme.chosen : Theme.label
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    BusyDots {
        anchors.centerIn: parent
        visible: !list.filled && list.loading && !list.refreshing
        width: Theme.vast
        height: width
        color: Theme.label
        // A quick answer needs no sign.
        SequentialAnimation on opacity {
            running: list.loading
            PropertyAction { value: 0 }
            PauseAnimation { duration: 300 }
            NumberAnimation { to: 1; duration: Theme.calm }
        }
    }
    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !list.filled && !list.loading
        spacing: Theme.small

        Icon {
            id: sign
            anchors.horizontalCenter: parent.horizontalCenter
            visible: !list.failed && glyph
            size: Theme.vast
            color: Theme.off
        }
        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: list.failed
            glyph: Glyphs.offline
            size: Theme.vast
            color: Theme.off
        }
        Title { id: title; visible: !list.failed }
        Title { visible: list.failed; textKey: "List.Failed" }
        Detail { id: hint; visible: !list.failed && text }
        Detail { visible: list.failed && text; text: list.problem }
        Item { width: 1; height: Theme.small; visible: list.failed }
        TextButton {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 240 * Theme.textScale)
            visible: list.failed
            textKey: "Generic.Retry"
            onClicked: list.Reload()
        }
    }

    component Title: Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: Theme.heading
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
    }
    component Detail: Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        color: Theme.label
    }
}
