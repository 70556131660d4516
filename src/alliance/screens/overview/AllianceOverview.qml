import QtQuick
import Zorna.Alliance
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Navigation
import Zorna.Scrolling

// The alliance's card, its texts, and its members; what is rarely done and final comes last.
AllianceOverviewBase {
    id: view

    property real edge: Theme.large
    // The place of the alliance's card when there is no height for it above the list.
    property Item aside
    readonly property allianceFace who: summary.alliance

    list: members

    component Fact: Column {
        property alias value: figure.text
        property alias textKey: caption.textKey
        spacing: 6
        Accessible.role: Accessible.StaticText
        Accessible.name: caption.text + " " + value
        Label {
            id: figure
            color: Theme.heading
            font { weight: Font.DemiBold; family: Theme.figuresFamily }
            lineHeight: 1
        }
        Label { id: caption; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1 }
    }
    component Text: Column {
        id: section

        property alias titleKey: fold.titleKey
        property alias written: words.written

        width: parent.width
        visible: written

        Collapsible {
            id: fold
            width: parent.width
            open: false
            WrittenText { id: words; width: parent.width }
            Item { width: 1; height: Theme.medium }
        }
        Rectangle { width: parent.width; height: 1; color: Theme.hairline }
    }

    LinkOpener { id: page; fromPlayer: true }
    BoundedScrollRect {
        id: scroll
        parent: view.aside ?? view
        anchors.fill: parent
        visible: view.visible && view.aside && view.who.known
        clip: beside.height > height
        content: Item { id: beside; width: scroll.width; height: childrenRect.height + Theme.large }
        SoftEnds {}
    }
    LoadedList {
        id: members
        loadsOnlyWhenAsked: true
        anchors.fill: parent
        clip: true
        filled: view.who.known
        model: view.rows
        rows.header: Column {
            x: view.edge
            width: members.width - 2 * x
            visible: view.who.known
            height: visible ? implicitHeight : 0
            spacing: Theme.small

            Item { id: above; width: parent.width; height: view.aside ? 0 : card.height + 2 * Theme.large }
            Card {
                parent: view.aside ? beside : above
                width: parent.width
                height: card.height + 2 * Theme.large

                Column {
                    id: card
                    x: Theme.large
                    y: Theme.large
                    width: parent.width - 2 * x
                    spacing: Theme.large

                    Item {
                        id: head

                        // On the smallest phones on their side, the name stands below the logo.
                        readonly property bool isNarrow: width < 200

                        width: parent.width
                        height: isNarrow ? logo.height + Theme.small + names.height
                            : Math.max(logo.height, names.height)

                        AllianceLogo {
                            id: logo
                            size: 64
                            Binding {
                                target: logo.picture
                                property: "image"
                                value: view.summary.logo
                                when: view.summary.logo !== undefined
                            }
                        }
                        Column {
                            id: names
                            x: head.isNarrow ? 0 : logo.width + Theme.large
                            y: head.isNarrow ? logo.height + Theme.small : (parent.height - height) / 2
                            width: (homepage.visible && !head.isNarrow ? homepage.x : parent.width) - Theme.small - x
                            spacing: 6

                            Row {
                                width: parent.width
                                spacing: 6
                                Label {
                                    id: name

                                    readonly property real room: parent.width - (flag.visible ? flag.width + 6 : 0)

                                    // A long name stands in two lines; a word that is longer still is written smaller.
                                    width: Math.min(implicitWidth, room)
                                    height: (implicitWidth > room ? 2.5 : 1.25) * font.pixelSize
                                    text: view.who.name
                                    Accessible.name: [text, view.who.language].filter(Boolean).join(", ")
                                    color: Theme.heading
                                    font { pixelSize: Theme.dialogTitleSize; bold: true }
                                    lineHeight: 1
                                    wrapMode: Text.WordWrap
                                    fontSizeMode: Text.Fit
                                    minimumPixelSize: 10
                                }
                                Sprite {
                                    id: flag
                                    anchors.verticalCenter: name.verticalCenter
                                    visible: name
                                    name: view.who.flag
                                    size: 18
                                }
                            }
                            Flow {
                                width: parent.width
                                spacing: 6
                                Badge { quiet: true; text: view.who.tag }
                                Sprite { name: view.summary.classSprite; size: 18 }
                                Label {
                                    text: view.summary.className
                                    font.pixelSize: Theme.detailSize
                                    lineHeight: 1.1
                                }
                            }
                        }
                        IconButton {
                            id: homepage
                            anchors.right: parent.right
                            y: ((head.isNarrow ? logo.height : parent.height) - height) / 2
                            visible: view.summary.homepage
                            glyph: Glyphs.link
                            color: Theme.chosen
                            nameKey: "Alliance.Homepage"
                            onClicked: page.Open(view.summary.homepage)
                        }
                    }
                    Flow {
                        width: parent.width
                        spacing: width < 300 * Theme.textScale ? Theme.medium : Theme.huge
                        Fact { value: view.summary.members; textKey: "Alliance.Members" }
                        Fact { visible: value; value: view.summary.rank; textKey: "Alliance.YourRank" }
                        Fact { value: view.summary.founded; textKey: "Alliance.Founded" }
                    }
                }
            }
            Column {
                width: parent.width
                Text { titleKey: "LOCA_NETWORK_TEXT_INTERN"; written: view.summary.news }
                Text { titleKey: "LOCA_NETWORK_TEXT_EXTERN"; written: view.summary.about }
                AccordionGroupEntry {
                    width: parent.width
                    visible: view.hasMembers
                    titleKey: "Alliance.Members"
                    isOn: view.unfolded
                    onIsOnChanged: view.unfolded = isOn
                }
            }
        }
        delegate: AllianceMemberEntry {
            width: members.width
            edge: view.edge
            member: entry
            onRankPressed: view.ChangeRank(index)
            onVisited: view.ShowHome(index)
            onWritten: view.Write(index)
            onKicked: view.Kick(index)
        }
        rows.footer: Item {
            width: members.width
            height: leave.visible ? leave.height + Theme.vast + Theme.large : Theme.large
            TextButton {
                id: leave
                x: view.edge
                y: Theme.vast
                visible: view.canLeave && view.who.known
                role: TextButton.Role.Destructive
                textKey: "Alliance.Leave"
                onClicked: view.Leave()
            }
        }
    }
}
