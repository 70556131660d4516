import QtQuick
import Zorna.Choices
import Zorna.Kit
import Zorna.Lists
import Zorna.Social

DirectMessagesOverview {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)
    // The first contact is no buddy, but the way to other players.
    readonly property bool knowsSomebody: contacts.rows.count > 1

    tabs: tabs
    chatList: chats
    contactList: contacts

    Shade {}
    TabView {
        id: tabs
        anchors { left: parent.left; right: parent.right; leftMargin: view.edge; rightMargin: view.edge }
        Tab { tabId: 0; textKey: "Chat.Chats"; onClicked: view.ChooseTab(0) }
        Tab { tabId: 1; textKey: "Chat.Contacts"; onClicked: view.ChooseTab(1) }
    }

    component People: LoadedList {
        anchors {
            left: parent.left
            right: parent.right
            top: tabs.bottom
            topMargin: Theme.small
            bottom: parent.bottom
        }
        clip: true
    }
    People {
        id: chats
        visible: view.tab === 0
        loadsOnlyWhenAsked: true
        model: view.chatRows
        delegate: ChatOverviewEntry { width: view.width; edge: view.edge; chat: entry; onClicked: view.OpenChat(index) }
        emptySign: Glyphs.chats
        emptyTitleKey: "Chat.Empty.Title"
        emptyTextKey: view.knowsSomebody ? "Chat.Empty.Text" : ""
        emptyWayKey: view.knowsSomebody ? "Chat.Contacts" : "Chat.AddContact"
        onEmptyWayChosen: view.knowsSomebody ? view.ChooseTab(1) : view.OpenContact(0)
    }
    People {
        id: contacts
        visible: view.tab === 1
        model: view.contactRows
        delegate: ChatContactOverviewEntry {
            width: view.width
            edge: view.edge
            isWayToOthers: index === 0
            person: entry
            onOpened: view.OpenContact(index)
            onIgnored: view.Ignore(index)
            onRemoved: view.Remove(index)
        }
    }
}
