import QtQuick
import Zorna.Alliance
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.People
import Zorna.Scrolling

AllianceSearchBase {
    id: view

    property real edge: Theme.large

    signal foundingAsked()
    signal applicationAsked()

    searchButton: go
    searchField: field
    term: field.text

    SearchInputField {
        id: field
        readonly property bool aside: true
        hasButton: true
        anchors { left: parent.left; right: go.left; leftMargin: view.edge; rightMargin: Theme.small }
        Keys.onReturnPressed: go.Click()
        Keys.onEnterPressed: go.Click()
        ActionHighlighter { id: word; actions: ["join_alliance"]; active: rows.count === 0 && !go.interactable }
    }
    WaitableButton {
        id: go
        anchors { right: parent.right; rightMargin: view.edge; top: field.top; bottom: field.bottom }
        width: Math.max(56, height)
        Accessible.name: name
        nameKey: "Generic.Search"
        onClicked: view.Search()
        ActionHighlighter { id: start; actions: ["join_alliance"]; active: rows.count === 0 && go.interactable }
        Icon {
            anchors.centerIn: parent
            visible: !go.busy
            glyph: Glyphs.search
            color: go.interactable ? Theme.onBright : Theme.off
        }
    }
    BoundedScrollRect {
        id: scroll
        anchors {
            left: parent.left
            right: parent.right
            top: field.bottom
            bottom: parent.bottom
            topMargin: Theme.small
        }
        clip: true
        ScrollBar {}
        content: ListView {
            id: rows
            width: scroll.width
            height: scroll.height
            model: view.results.length
            delegate: AllianceRow {
                width: rows.width - 2 * view.edge
                transform: Translate { x: view.edge }
                found: view.results[index]
                last: index === rows.count - 1
            }
        }
    }
    EmptyPlace {
        anchors.centerIn: scroll
        width: Math.min(scroll.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !go.busy && rows.count === 0
        hasRoomForSign: scroll.height > 200 * Theme.textScale
        hasRoomForText: scroll.height > 140 * Theme.textScale
        failed: view.failed
        problem: view.problem
        asked: word.asked || start.asked
        sign: Glyphs.people
        titleKey: view.answered ? "Search.Nothing" : "Alliance.Search.Begin"
        textKey: view.answered ? "Alliance.Search.Nothing" : "Search.Begin.Text"
        wayKey: view.applying ? "Alliance.SubPanel.PendingApplication" : "Alliance.SubPanel.Create"
        onRetried: view.Search()
        onWayChosen: view.applying ? view.applicationAsked() : view.foundingAsked()
    }
}
