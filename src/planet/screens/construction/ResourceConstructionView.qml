import QtQuick
import Zorna.Construction
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks

// Everything hangs from the bottom, where the thumb is; the picture takes what is left. A window that is wider than
// high has what is told at the left and what is pressed at the right.
ResourceConstructionPanel {
    id: screen

    readonly property bool isWide: width > 1.3 * height
    readonly property real contentWidth: Math.min(width - 2 * Theme.large, isWide ? 1100 : 640)
    readonly property real edge: (width - contentWidth) / 2
    // On a tablet everything stands a little higher, before the planet.
    readonly property real lift: isWide && height > Theme.lowWindow ? 0.3 * Math.max(0, height - footer.height) : 0

    // Behind an open sheet only the planet stays, and rises into what is left.
    readonly property real covered: parent && parent.covered ? parent.covered : 0

    buildMenuHeader: header
    buildMenuInfo: info
    buildMenuFooter: footer

    Horizon {
        anchors { fill: parent; topMargin: -200 }
        visible: header.height > 120 || screen.covered > 0
        look: screen.planetLook
        limb: 200 + (screen.covered > 0 ? (screen.height - screen.covered) / 3
            : header.y + header.height - Theme.small)
    }

    Item {
        id: upper

        readonly property real gap: footer.isLowest ? Theme.small : Theme.large
        readonly property real free: height - info.height - gap
        readonly property real forText: free - header.leastHeight - Theme.medium
        readonly property bool hasStats: stats.implicitHeight > 0 && forText > stats.implicitHeight
        readonly property bool hasText: header.description && forText > about.implicitHeight
            + (hasStats ? stats.implicitHeight + Theme.large : 0)

        x: screen.edge
        y: Theme.small
        opacity: screen.covered > 0 ? 0 : 1
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
        visible: !screen.isEmpty
        width: screen.isWide ? (screen.contentWidth - Theme.huge) / 2 : screen.contentWidth
        height: (screen.isWide ? screen.height - screen.lift - Theme.medium : footer.y - gap) - y

        BuildMenuHeader {
            id: header
            width: parent.width
            height: parent.free - (details.visible ? details.height + Theme.large : 0)
            technologyId: footer.technologyId
            tearDown: footer.tearDown
            shipyardQueueButton: footer.totalTime.shipyardButton
            offersValues: stats.implicitHeight > 0 && !parent.hasStats
        }
        // The description makes way first where there is little room, then the values of a unit.
        Column {
            id: details
            anchors { left: parent.left; right: parent.right; bottom: info.top; bottomMargin: Theme.large }
            spacing: Theme.large
            visible: upper.hasText || upper.hasStats
            opacity: screen.isLoading ? 0.5 : 1

            Label {
                id: about
                width: parent.width
                visible: upper.hasText
                text: header.description
                textFormat: Text.PlainText
            }
            UnitStatsDisplay { id: stats; width: parent.width; visible: upper.hasStats }
        }
        BuildMenuInfo {
            id: info
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            height: implicitHeight
            isShort: footer.isLow
            isLocked: footer.isLocked
            unitDetails: stats
            opacity: screen.isLoading ? 0.4 : 1
            Behavior on opacity { NumberAnimation { duration: Theme.calm } }
        }
    }
    BuildMenuFooter {
        id: footer
        anchors { right: parent.right; rightMargin: screen.edge; bottom: parent.bottom }
        anchors.bottomMargin: screen.lift + Theme.medium
        width: upper.width
        height: implicitHeight
        visible: !screen.isEmpty
        isLow: screen.height < (screen.isWide ? Theme.lowWindow : 560)
        isLowest: screen.height < 420
        isFlat: screen.isWide && screen.height < 200
        rows: isLow ? 1 : screen.isWide ? 3 : 2
        // The queue may take all the height that the picture can do without.
        room: screen.height - Theme.large - (screen.isWide ? 0 : Theme.vast * 3 + info.height)
        tearDownButton: tearDown
        totalTime { hasShipyards: header.hasShipyards; shipyard: header.shipyard }
    }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: screen.isEmpty
        opacity: screen.isLoading ? 0.4 : 1
        failed: screen.hasFailed
        titleKey: "BuildMenu.Empty.Title"
        textKey: "BuildMenu.Empty.Text"
        onRetried: screen.FetchCurrentBuildPage()
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    JumpGateEntry { id: gate; button: jump }
    MoreMenu {
        button: header.more
        MoreEntry {
            glyph: Glyphs.book
            textKey: "BuildMenu.TechnologyBook"
            onClicked: header.OnShowTechnologyDetailClicked()
        }
        MoreEntry { id: jump; visible: gate.isThere; glyph: Glyphs.gate; textKey: "HomeWorld.JumpGate" }
        MoreEntry {
            id: tearDown
            visible: footer.tearDown.offersTearDown
            glyph: Glyphs.trash
            textKey: "BuildMenu.TearDown"
            ink: footer.tearDown.canTearDown ? Theme.hostileText : Theme.label
            ActionHighlighter { technology: footer.technologyId; actions: ["demolish_technology"] }
        }
    }
}
