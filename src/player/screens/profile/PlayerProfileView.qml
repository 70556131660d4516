import QtQuick
import Zorna.Achievements
import Zorna.Cells
import Zorna.Choices
import Zorna.Kit
import Zorna.Profile
import Zorna.Scrolling

PlayerProfilePanel {
    id: view

    readonly property real edge: Theme.edgeOf(width) + Theme.small
    // Whether there is room for the world beside the texts.
    readonly property bool isWide: edge > 150

    tabs: tabs
    profile: profile
    achievements: achievements

    // The world behind the page, which fades where texts stand before it.
    Item {
        id: sky
        width: view.width
        height: view.isWide ? view.height : 300
        visible: !view.onAchievements && !profile.noticeKey
        layer { enabled: !view.isWide; effect: Masked { by: fade } }
        WorldPicture {
            x: view.width - (view.isWide ? view.edge - Theme.large : 214)
            y: 20
            world: view.world
            size: 330
        }
    }
    Rectangle {
        id: fade
        anchors.fill: sky
        visible: false
        gradient: Gradient {
            GradientStop { position: 0.2; color: "#C0000000" }
            GradientStop { position: 0.6; color: "transparent" }
        }
    }
    Shade { visible: view.onAchievements }

    TabView {
        id: tabs
        anchors { left: parent.left; right: side.left; leftMargin: view.edge - Theme.medium; rightMargin: Theme.small }
        y: Theme.small
        Tab { tabId: 0; textKey: "PlayerProfile.Profile.Title"; onClicked: view.ChooseTab(0) }
        Tab { tabId: 1; textKey: "PlayerProfile.Achievements.Title"; onClicked: view.ChooseTab(1) }
    }
    IconButton {
        id: side
        anchors { right: parent.right; rightMargin: view.edge - Theme.medium }
        y: Theme.small
        glyph: view.onAchievements ? Glyphs.search : Glyphs.edit
        nameKey: view.onAchievements ? "Input.Search" : "PlayerProfileEditPanel.Header"
        job: nameKey
        onClicked: view.onAchievements ? view.Search() : view.Edit()
    }
    BoundedScrollRect {
        id: page
        anchors { fill: parent; topMargin: tabs.y + tabs.height + Theme.small }
        visible: !view.onAchievements
        clip: true
        // The world goes on behind the tabs: at this end the texts fade by themselves, and not into a ground.
        layer {
            enabled: ends.before > 0
            effect: Masked {
                by: Rectangle {
                    width: page.width
                    height: page.height
                    gradient: Gradient {
                        GradientStop { position: 0; color: "transparent" }
                        GradientStop { position: Math.min(ends.reach, ends.before) / page.height }
                    }
                }
            }
        }
        SoftEnds { id: ends; anchors.topMargin: -reach }
        content: Item {
            width: page.width
            height: profile.height + 2 * Theme.large + Theme.bottomRoom + (start.visible ? start.height : 0)

            ProfileOverview { id: profile; x: view.edge; y: Theme.large; width: page.width - 2 * x }
            TextButton {
                id: start
                anchors { top: profile.bottom; horizontalCenter: profile.horizontalCenter }
                width: Math.min(profile.width, 240 * Theme.textScale)
                visible: profile.noticeKey
                role: TextButton.Role.Main
                textKey: "PlayerProfileEditPanel.Header"
                onClicked: view.Edit()
            }
        }
    }
    AchievementsTab {
        id: achievements
        anchors { fill: parent; topMargin: tabs.y + tabs.height + Theme.small }
        visible: view.onAchievements
    }
}
