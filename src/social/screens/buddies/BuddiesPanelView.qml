import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Scrolling
import Zorna.Social

BuddiesPanel {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)
    // The look of each kind of row, in the order of `PeopleRowFace::Kind`.
    readonly property var looks: [requestsHead, request, buddiesHead, buddy, ignoredHead, ignored, nobody]

    list: list
    swipeHint: hint

    Shade {}
    LoadedList {
        id: list
        anchors.fill: parent
        clip: true
        model: view.rows
        delegate: Loader {
            readonly property int place: index
            readonly property peopleRowFace shown: entry
            readonly property bool drawn: item?.open ?? false
            onDrawnChanged: if (drawn) hint.Learned()
            width: view.width
            sourceComponent: view.looks[shown.kind]
            ListView.onPooled: if (item.open) item.CloseAtOnce()
        }
    }
    SwipeHintIndicator {
        id: hint
        // The hint stands over the end of the first row, beside its date, and goes with the rows.
        parent: list.rows.contentItem
        x: view.width - view.edge - Theme.large - width
        y: list.rows.originY + Theme.touch + Theme.large + 28 * Theme.textScale
        z: 2
        width: Theme.touch
        height: Theme.touch
    }

    component Heading: Label {
        color: Theme.heading
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        lineHeight: 1.1
    }

    Component {
        id: requestsHead
        Item {
            height: choice.height + Theme.medium
            ToggleGroup { id: direction }
            ChipRow {
                id: choice
                width: parent.width
                margin: view.edge
                Chip {
                    group: direction
                    isOn: !view.showsSent
                    textKey: "Buddy.Overview.Received.Headline"
                    count: view.received || ""
                    onClicked: view.ShowRequests(false)
                }
                Chip {
                    group: direction
                    isOn: view.showsSent
                    textKey: "Buddy.Overview.Sent.Headline"
                    count: view.sent || ""
                    onClicked: view.ShowRequests(true)
                }
            }
        }
    }
    Component {
        id: request
        BuddyRequestEntry {
            edge: view.edge
            shown: parent.shown
            onAccepted: view.Accept(parent.place)
            onDeclined: view.Decline(parent.place)
            onWithdrawn: view.Withdraw(parent.place)
            onReported: view.Report(parent.place)
        }
    }
    Component {
        id: buddiesHead
        Item {
            height: Math.max(find.height, title.height) + Theme.huge
            Heading {
                id: title
                anchors {
                    left: parent.left
                    leftMargin: view.edge
                    right: find.left
                    rightMargin: Theme.small
                    verticalCenter: find.verticalCenter
                }
                wrapMode: Text.WordWrap
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.detailSize
                textKey: "PlanetOverview.SideBar.Buddies"
            }
            Pill {
                id: find
                anchors {
                    right: parent.right
                    rightMargin: view.edge
                    bottom: parent.bottom
                    bottomMargin: Theme.small
                }
                lit: true
                glyph: Glyphs.personAdd
                textKey: "Buddies.Find"
                onClicked: view.FindFriends()
                ActionHighlighter { actions: ["send_buddy_request"] }
            }
        }
    }
    Component {
        id: buddy
        BuddyEntry {
            edge: view.edge
            shown: parent.shown
            onWritten: view.Write(parent.place)
            onVisited: view.ShowHome(parent.place)
            onRemoved: view.Remove(parent.place)
        }
    }
    Component {
        id: ignoredHead
        Item {
            height: unheard.height + Theme.huge + Theme.small
            Heading {
                id: unheard
                anchors {
                    left: parent.left
                    right: parent.right
                    leftMargin: view.edge
                    rightMargin: view.edge
                    bottom: parent.bottom
                    bottomMargin: Theme.small
                }
                textKey: "Buddies.Ignored"
            }
        }
    }
    Component {
        id: ignored
        BuddyEntry { edge: view.edge; shown: parent.shown; isIgnored: true; onHeard: view.StopIgnoring(parent.place) }
    }
    Component {
        id: nobody
        Item {
            height: reason.height + Theme.large
            // An answer that comes quickly needs no sign of waiting.
            Timer { id: patience; interval: 300; running: parent.parent.shown.loading }
            Label {
                id: reason
                visible: !patience.running
                x: view.edge
                width: parent.width - 2 * x
                anchors.verticalCenter: parent.verticalCenter
                text: parent.parent.shown.text
                color: Theme.label
            }
        }
    }
}
