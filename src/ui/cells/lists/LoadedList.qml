import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling

// What stands in place of rows that are not there says what the player can do about it. A Translate moves rows away
// from the edge, as newer versions of Qt set their x to 0.
LoadedListBase {
    id: list

    property alias model: rows.model
    property alias delegate: rows.delegate
    property alias rows: rows
    property alias emptySign: nothing.sign
    property alias emptyTitleKey: nothing.titleKey
    property alias emptyTextKey: nothing.textKey
    property alias emptyWayKey: nothing.wayKey
    // In a list of many pages a button leads back to the top.
    property bool leadsToTop: true
    // It hides while it would cover what the player uses, and its room at the end stays.
    property bool hidesWayToTop: false
    readonly property bool isLong: leadsToTop && rows.contentHeight > 4 * height
    // How much is in sight of what stands above the rows. A notice in their place has the room below it.
    readonly property real above: rows.headerItem ? Math.max(0, Math.min(rows.headerItem.height,
        rows.headerItem.y + rows.headerItem.height - rows.contentY)) : 0

    signal emptyWayChosen

    filled: rows.count > 0
    content: ListView {
        id: rows
        width: list.width
        height: list.height
        cacheBuffer: 400
        // Rows that leave the list at one end come in again at the other.
        reuseItems: true

        // At the end, the button to the top has room of its own, unless a list is too low for a row above it. It comes
        // later, as it may change the content's height.
        Binding on bottomMargin {
            value: list.isLong && list.height > 3.5 * toTop.height ? toTop.height + 2 * Theme.medium : 0
            delayed: true
        }
    }

    ScrollBar {}
    ScrollToTopButton {
        id: toTop
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.medium }
        // Where it has no room of its own, it leaves the last row free.
        visible: list.isLong && !list.hidesWayToTop && (rows.bottomMargin > 0 || list.normalizedPosition.y > 0.01)
        scrollRect: list
    }
    // The sign of a reload, which comes out from above the first row.
    BusyDots {
        anchors.horizontalCenter: parent.horizontalCenter
        y: (list.pullDistance - height) / 2
        visible: list.refreshing || list.pull >= 1
        opacity: Math.min(1, list.pull)
        color: Theme.chosen
    }
    BusyDots {
        anchors { centerIn: parent; verticalCenterOffset: list.above / 2 }
        visible: !list.filled && list.loading && !list.refreshing
        width: Theme.vast
        height: width
        color: Theme.label
        // An answer that comes quickly needs no sign of waiting.
        SequentialAnimation on opacity {
            running: list.loading
            PropertyAction { value: 0 }
            PauseAnimation { duration: 300 }
            NumberAnimation { to: 1; duration: Theme.calm }
        }
    }
    EmptyPlace {
        id: nothing
        anchors { centerIn: parent; verticalCenterOffset: list.above / 2 }
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !list.filled && !list.loading
        hasRoomForSign: list.height - list.above > 160 * Theme.textScale
        hasRoomForText: list.height - list.above > 90 * Theme.textScale
        failed: list.failed
        problem: list.problem
        onRetried: list.Reload()
        onWayChosen: list.emptyWayChosen()
    }
}
