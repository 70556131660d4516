import QtQuick
import Zorna.Cells
import Zorna.Choices
import Zorna.Home
import Zorna.Images
import Zorna.Kit
import Zorna.Layouts
import Zorna.Lists
import Zorna.Marks
import Zorna.Navigation
import Zorna.Scrolling

Drawer {
    id: drawer

    // On a phone on its side, the player and the ways to other screens stand beside each other.
    readonly property bool isLow: width > height && height < Theme.lowWindow

    widest: isLow ? 2 * Theme.drawerWidth : Theme.drawerWidth

    NavigationDrawerBase {
        id: menu

        anchors { fill: parent; topMargin: Theme.topRoom; bottomMargin: Theme.bottomRoom }
        holder: group

        DrawerPlayer { id: player; playerName: name; profilePicture: portrait.picture }
        UniverseChoice { universes: universe }

        // A row that leads to a screen. It does nothing while there is no such screen.
        component Way: Pressable {
            id: way
            property string panel
            property alias sprite: sign.name
            property alias label: caption
            // A text in place of that of the label's own key.
            property string text
            property color edge: Theme.hairline
            property color face: Theme.surface

            height: Math.max(Theme.touch, Theme.textSize + 2 * Theme.medium)
            interactable: menu.HasPanel(panel)
            reasonKey: "Reason.NotInThisVersion"
            Accessible.name: text || caption.text
            onClicked: menu.ShowPanel(panel)

            ActionHighlighter { screens: [way.panel] }
            PressableFace { atRest: way.face; touched: Theme.raised; edge: way.edge }
            Sprite { id: sign; x: Theme.medium; anchors.verticalCenter: parent.verticalCenter; size: 22 }
            Label {
                id: caption
                anchors.fill: plain
                visible: !way.text
                verticalAlignment: Text.AlignVCenter
                color: Theme.heading
                font.weight: Font.DemiBold
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.labelSize
                maximumLineCount: 1
                wrapMode: Text.NoWrap
                lineHeight: 1
            }
            Label {
                id: plain
                anchors {
                    left: sign.right
                    leftMargin: Theme.small
                    right: parent.right
                    rightMargin: Theme.small
                    top: parent.top
                    bottom: parent.bottom
                }
                verticalAlignment: Text.AlignVCenter
                text: way.text
                color: Theme.heading
                font.weight: Font.DemiBold
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.labelSize
                maximumLineCount: 1
                wrapMode: Text.NoWrap
                lineHeight: 1
            }
        }

        BoundedScrollRect {
            id: scroll
            anchors { fill: parent; bottomMargin: foot.height + 2 * Theme.medium }
            clip: true
            SoftEnds {}
            content: Flow {
                id: parts

                readonly property real whole: width - 2 * Theme.large
                readonly property real part: drawer.isLow ? Math.floor((whole - Theme.large) / 2) : whole

                width: scroll.width
                topPadding: Theme.large
                bottomPadding: Theme.medium
                leftPadding: Theme.large
                rightPadding: Theme.large
                spacing: drawer.isLow ? Theme.large : Theme.medium

                Column {
                    visible: !menu.sorting
                    width: parts.part
                    spacing: Theme.medium

                    Pressable {
                        width: parent.width
                        height: Math.max(64, who.height)
                        // Without the flag.
                        Accessible.name: [Accessible.stripHtml(name.text).replace("\ufffc", "").trim(),
                            player.rank ? rank.text + " " + player.rank : "",
                            player.outlawTime ? outlaw.text + " " + player.outlawTime : ""].filter(Boolean).join(", ")
                        interactable: menu.HasPanel("Game_Player_Profile")
                        reasonKey: "Reason.NotInThisVersion"
                        onClicked: menu.OnPlayerProfileClicked()

                        PressableFace { anchors.margins: -Theme.tiny }
                        Portrait { id: portrait; size: 64 }
                        Column {
                            id: who
                            anchors {
                                left: portrait.right
                                leftMargin: Theme.medium
                                right: parent.right
                                verticalCenter: parent.verticalCenter
                            }
                            spacing: Theme.small

                            Title {
                                id: name
                                width: parent.width
                                lineHeight: 1.1
                                font.pixelSize: width < 180 ? Theme.textSize : Theme.headingSize
                            }
                            Row {
                                visible: player.rank
                                spacing: 6
                                Label { id: rank; textKey: "Drawer.Rank"; color: Theme.label; lineHeight: 1 }
                                Figure { text: player.rank; color: Theme.chosen; font.weight: Font.DemiBold }
                            }
                            Row {
                                visible: player.outlawTime
                                spacing: 6
                                Label {
                                    id: outlaw
                                    textKey: "Friend.Status.Outlaw"
                                    color: Theme.warning
                                    lineHeight: 1
                                }
                                Figure { text: player.outlawTime; color: Theme.chosen; font.weight: Font.DemiBold }
                            }
                        }
                    }
                    Pressable {
                        id: staff
                        readonly property int active: player.officers.filter(isActive => isActive).length
                        width: parent.width
                        height: Theme.touch
                        nameKey: "BottomPanel.Officers"
                        Accessible.name: staff.name + " " + staff.active + "/" + player.officers.length
                        onClicked: menu.ShowPanel("Game_HomePlanet_Overview_Officers")

                        PressableFace {
                            radius: height / 2
                            edge: staff.active === 5 ? Theme.warning : staff.active > 0 ? Theme.label : Theme.hairline
                        }
                        Row {
                            anchors.centerIn: parent
                            spacing: Math.min(28, (parent.width - 5 * 22 - 2 * Theme.large) / 4)
                            Repeater {
                                model: player.officers
                                Sprite {
                                    name: "officers_" + index
                                    size: 22
                                    color: modelData ? Theme.warning : Theme.off
                                }
                            }
                        }
                    }
                    Row {
                        id: nature

                        readonly property real part: player.hasClasses && player.hasLifeforms ? (width - spacing) / 2
                            : width

                        width: parent.width
                        visible: player.hasClasses || player.hasLifeforms
                        spacing: Theme.small

                        Way {
                            visible: player.hasClasses
                            width: nature.part
                            panel: "Game_HomePlanet_Overview_Class_Selection"
                            sprite: player.classSprite
                            label.textKey: player.classKey
                        }
                        Way {
                            visible: player.hasLifeforms
                            width: nature.part
                            panel: "Game_HomePlanet_Overview_Lifeforms"
                            sprite: player.lifeformSprite
                            label.textKey: "LOCA_LIFEFORM_NONE"
                            text: player.lifeformName
                        }
                    }
                    Way {
                        width: parent.width
                        panel: "Game_HomePlanet_Overview_DarkMatterStore"
                        sprite: "darkmatter"
                        label.textKey: "ResourceType.Darkmatter"
                        face: Qt.alpha(Theme.premium, 0.12)
                        edge: Qt.alpha(Theme.premium, 0.4)
                        Accessible.name: [label.text, player.happyHour].filter(Boolean).join(", ")

                        CallToActionOverlay { visible: player.happyHour }
                        Badge {
                            anchors {
                                right: parent.right
                                rightMargin: Theme.medium
                                verticalCenter: parent.verticalCenter
                            }
                            visible: text
                            color: Theme.premium
                            text: player.happyHour
                        }
                    }
                }
                Column {
                    width: menu.sorting ? parts.whole : parts.part
                    spacing: Theme.medium

                    Label {
                        visible: menu.sorting
                        width: parent.width
                        textKey: "Drawer.Arranging"
                        color: Theme.heading
                        font { pixelSize: Theme.headingSize; weight: Font.Bold }
                    }
                    UnifiedTextGroup {
                        width: parent.width
                        height: group.height

                        FlowLayoutGroup {
                            id: group

                            readonly property int columns: menu.sorting ? 1
                                : Theme.textScale > 1.15 || width < 250 ? 3 : 4

                            width: parent.width
                            height: implicitHeight
                            spacingY: menu.sorting ? Theme.small : 0

                            Repeater { model: menu.entries; delegate: menu.sorting ? row : disc }
                        }
                    }
                    FlowLayoutGroup {
                        width: parent.width
                        height: implicitHeight
                        Repeater { model: menu.sorting ? menu.universes : []; delegate: row }
                    }
                    Pressable {
                        id: arrange
                        visible: !menu.sorting
                        width: parent.width
                        height: Theme.touch
                        Accessible.name: arranging.text
                        onClicked: menu.OnConfigButtonClicked()

                        Row {
                            anchors.centerIn: parent
                            spacing: Theme.small
                            opacity: arrange.pressed ? 0.6 : 1
                            Icon {
                                anchors.verticalCenter: parent.verticalCenter
                                glyph: Glyphs.sort
                                size: Theme.detailSize
                            }
                            Label {
                                id: arranging
                                textKey: "Drawer.Arrange"
                                color: Theme.label
                                lineHeight: 1
                                font.pixelSize: Theme.detailSize
                            }
                        }
                        FocusRing {}
                    }
                }
            }
        }
        Component {
            id: disc
            Pressable {
                id: button
                readonly property var entry: modelData
                width: Math.floor(group.width / group.columns)
                implicitHeight: 44 + caption.height + 6 + Theme.medium
                Accessible.name: [caption.text, badge.words].filter(Boolean).join(", ")
                onClicked: menu.Press(entry.name)

                Rectangle {
                    id: circle
                    anchors.horizontalCenter: parent.horizontalCenter
                    width: 44
                    height: 44
                    radius: 22
                    color: button.pressed || button.hovered ? Theme.chosenFace : Theme.raised
                    border {
                        width: button.activeFocus ? 2 : 1
                        color: button.activeFocus ? Theme.chosen : Theme.hairline
                    }
                    Sprite { anchors.centerIn: parent; name: entry.sprite; size: 22; color: Theme.heading }
                    ActionHighlighter { screens: [entry.screen] }
                    UnreadBadge {
                        id: badge
                        anchors {
                            left: parent.right
                            leftMargin: -Theme.medium
                            top: parent.top
                            topMargin: -Theme.tiny
                        }
                        count: menu.unread[entry.name] ?? 0
                    }
                }
                UnifiedText {
                    id: caption
                    anchors { top: circle.bottom; topMargin: 6; left: parent.left; right: parent.right; margins: 2 }
                    horizontalAlignment: Text.AlignHCenter
                    textKey: entry.textKey
                    font.pixelSize: Theme.labelSize
                    minimumPixelSize: 9
                    wrapMode: Text.NoWrap
                    lineHeight: 1
                }
            }
        }
        Component {
            id: row
            VerticalDraggable {
                id: line
                readonly property var entry: modelData
                readonly property bool shown: !menu.hidden.includes(entry.name)
                implicitHeight: 48
                sortable: parent === group
                name: word.text
                Sprite {
                    id: sign
                    x: line.sortable ? 0 : Theme.touch
                    anchors.verticalCenter: parent.verticalCenter
                    name: entry.sprite
                    size: 20
                    color: line.shown ? Theme.heading : Theme.off
                }
                Label {
                    id: word
                    anchors {
                        left: sign.right
                        leftMargin: Theme.medium
                        right: eye.left
                        verticalCenter: parent.verticalCenter
                    }
                    Accessible.ignored: true
                    textKey: entry.textKey
                    color: line.shown ? Theme.heading : Theme.off
                    lineHeight: 1
                    elide: Text.ElideRight
                    maximumLineCount: 1
                }
                IconButton {
                    id: eye
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    glyph: line.shown ? Glyphs.visible : Glyphs.hidden
                    glyphSize: Theme.textSize
                    color: line.shown ? Theme.good : Theme.hostileText
                    background: "transparent"
                    nameKey: line.shown ? "Drawer.Hide" : "Drawer.Show"
                    job: nameKey
                    Accessible.name: eye.name + " " + word.text
                    onClicked: menu.OnToggleMenuItemVisibility(entry.name)
                }
            }
        }

        Column {
            id: foot
            anchors {
                left: parent.left
                right: parent.right
                bottom: parent.bottom
                margins: Theme.large
                bottomMargin: Theme.medium
            }
            spacing: Theme.small

            Row {
                visible: !menu.sorting
                width: parent.width
                spacing: Theme.small

                LocalizedDropdown {
                    id: universe
                    visible: menu.universes.length > 0
                    width: parent.width - 48 - parent.spacing
                    nameKey: "Drawer.Universe"
                }
                ButtonSimple {
                    id: exit
                    width: menu.universes.length > 0 ? 48 : parent.width
                    height: 48
                    type: ButtonType.SIDE_LOBBY
                    nameKey: "GameFrame.BackToLobby"
                    Accessible.name: exit.name

                    PressableFace { atRest: Theme.surface; touched: Theme.raised; edge: Theme.hairline }
                    Icon { anchors.centerIn: parent; glyph: Glyphs.leave; color: Theme.text }
                }
            }
            TextButton {
                visible: menu.sorting
                width: parent.width
                role: TextButton.Role.Main
                textKey: "Drawer.Save"
                onClicked: menu.OnConfigSaveClicked()
            }
            Row {
                visible: menu.sorting
                width: parent.width
                spacing: Theme.small

                TextButton {
                    width: restore.visible ? (parent.width - parent.spacing) / 2 : parent.width
                    role: TextButton.Role.Neutral
                    textKey: "Generic.Cancel"
                    onClicked: menu.OnConfigAbortClicked()
                }
                TextButton {
                    id: restore
                    visible: !menu.isDefaultOrder
                    width: (parent.width - parent.spacing) / 2
                    role: TextButton.Role.Neutral
                    textKey: "Drawer.Restore"
                    onClicked: menu.OnConfigRestoreClicked()
                }
            }
        }
    }
}
