import QtQuick
import Zorna.Choices
import Zorna.Highscore
import Zorna.Kit
import Zorna.Lists

HighscorePanel {
    id: view

    // A phone on its side is low: there all that leads through the list stands in one line.
    readonly property bool isFlat: Theme.isOnItsSide(view)
        && width - 2 * Theme.large > tabs.implicitWidth + foot.width + (120 + 2 * Theme.small) * Theme.textScale
    readonly property real edge: isFlat ? Theme.large : Theme.edgeOf(width, 1.2)
    readonly property real room: width - 2 * edge - tabs.implicitWidth - Theme.small
        - (isFlat ? foot.width + Theme.small : 0)
    // Small windows have no room for tabs and categories beside each other.
    readonly property bool isNarrow: room < 120 * Theme.textScale

    list: list
    pager: pager
    tabs: tabs
    categories: categories

    Shade {}
    TabView {
        id: tabs
        x: view.edge
        y: view.isNarrow ? Theme.tiny : categories.y + (categories.height - height) / 2
        width: view.isNarrow ? view.width - 2 * x : view.width - 2 * x - categories.width - Theme.small
        height: implicitHeight
        Tab { tabId: 0; textKey: "Search.Players"; onClicked: view.ChooseRanking(0) }
        Tab { id: alliances; tabId: 1; textKey: "Search.Alliances"; onClicked: view.ChooseRanking(1) }
    }
    DataDropdown {
        id: categories
        anchors { right: parent.right; rightMargin: view.edge }
        y: view.isNarrow ? tabs.height + Theme.small : Theme.tiny
        width: view.isNarrow ? view.width - 2 * view.edge : Math.min(160 * Theme.textScale, view.room)
        field.nameKey: "Highscore.Category"
    }
    Caption {
        id: heading
        anchors { top: categories.bottom; topMargin: Theme.small }
        x: view.edge
        width: view.width - 2 * x
        textKey: alliances.current ? "Highscore.Header.AllianceMembers" : "Highscore.Header.PlayerHonorPoints"
    }
    LoadedList {
        id: list
        anchors {
            left: parent.left
            right: parent.right
            top: heading.bottom
            bottom: view.isFlat ? parent.bottom : foot.top
            topMargin: Theme.small
            bottomMargin: view.isFlat ? 0 : Theme.small
        }
        // The list begins where the player stands, not at its top.
        leadsToTop: false
        loadsOnlyWhenAsked: true
        clip: true
        model: view.rows
        delegate: HighScoreElement {
            width: view.width
            edge: view.edge
            entry: model.entry
            longestPoints: view.longestPoints
        }
        emptySign: Glyphs.trophy
        emptyTitleKey: "Highscore.Empty"
    }
    Rectangle {
        id: foot
        x: view.isFlat ? categories.x - width - Theme.small : (parent.width - width) / 2
        y: view.isFlat ? categories.y + (categories.height - height) / 2 : parent.height - height - Theme.large
        width: Math.min(pager.implicitWidth + Theme.large, parent.width - 2 * Theme.large)
        height: pager.height + Theme.small
        radius: height / 2
        color: Theme.raised
        border { width: 1; color: Theme.hairline }

        Pagination { id: pager; anchors.centerIn: parent; width: parent.width - Theme.large; wraps: true }
    }
}
