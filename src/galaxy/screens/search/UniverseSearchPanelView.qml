import QtQuick
import Zorna.Cells
import Zorna.Choices
import Zorna.Galaxy
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.People
import Zorna.Scrolling

UniverseSearchPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    tabs: tabs
    searchButton: go
    outcome: results.length ? rows : nothing
    term: field.text
    onTermChanged: if (field.text !== term) field.text = term

    Shade {}
    SearchInputField {
        id: field
        hasButton: true
        anchors {
            left: parent.left
            right: go.left
            leftMargin: view.edge
            rightMargin: Theme.small
            top: parent.top
            topMargin: Theme.small
        }
        Keys.onReturnPressed: view.Search()
        Keys.onEnterPressed: view.Search()
        ActionHighlighter { id: word; actions: ["send_buddy_request"]; active: rows.count === 0 && !go.interactable }
    }
    WaitableButton {
        id: go
        anchors { right: parent.right; rightMargin: view.edge; top: field.top; bottom: field.bottom }
        width: Math.max(56, height)
        Accessible.name: name
        nameKey: "Generic.Search"
        reasonKey: "Search.Begin.Text"
        onClicked: view.Search()
        ActionHighlighter { id: start; actions: ["send_buddy_request"]; active: rows.count === 0 && go.interactable }
        Icon { anchors.centerIn: parent; glyph: Glyphs.search; color: go.interactable ? Theme.onBright : Theme.off }
    }
    TabView {
        id: tabs
        anchors {
            left: parent.left
            right: parent.right
            top: field.bottom
            topMargin: Theme.small
            leftMargin: view.edge
            rightMargin: view.edge
        }
        Tab { tabId: 0; textKey: "Search.Players"; onClicked: view.ChooseKind(0) }
        Tab { tabId: 1; textKey: "Search.Alliances"; onClicked: view.ChooseKind(1) }
        Tab { tabId: 2; textKey: "Search.Planets"; onClicked: view.ChooseKind(2) }
    }
    BoundedScrollRect {
        id: scroll
        anchors {
            left: parent.left
            right: parent.right
            top: tabs.bottom
            bottom: parent.bottom
            topMargin: Theme.tiny
        }
        clip: true
        ScrollBar {}
        content: ListView {
            id: rows
            width: scroll.width
            height: scroll.height
            model: view.results.length
            delegate: view.showsAlliances ? alliance : anybody
            // The old results have gone, and the next ones begin with the first.
            onCountChanged: if (count === 0) scroll.SetNormalizedPosition(1, 1)
        }
    }
    BusyDots { anchors.centerIn: scroll; visible: view.loading; width: Theme.vast; height: width; color: Theme.label }
    EmptyPlace {
        id: nothing
        anchors.centerIn: scroll
        width: Math.min(scroll.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !view.loading && rows.count === 0
        asked: word.asked || start.asked
        sign: view.showsAlliances ? Glyphs.people : Glyphs.person
        titleKey: view.answered ? "Search.Nothing" : "Search.Begin"
        textKey: view.answered ? "Search.Nothing.Text" : "Search.Begin.Text"
    }
    Component {
        id: anybody
        SearchRow {
            width: rows.width - 2 * view.edge
            transform: Translate { x: view.edge }
            found: view.results[index]
            last: index === rows.count - 1
        }
    }
    Component {
        id: alliance
        AllianceRow {
            width: rows.width - 2 * view.edge
            transform: Translate { x: view.edge }
            found: view.results[index]
            last: index === rows.count - 1
        }
    }
}
