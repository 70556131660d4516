import QtQuick
import Zorna.Kit
import Zorna.Lobby
import Zorna.Navigation
import Zorna.Scrolling

LobbyBase {
    id: lobby

    readonly property alias screens: holder
    readonly property alias face: bar.face

    header: bar
    sideMenu: menu

    // On every screen but the first, the planet behind is nearly dark, so that texts and forms can be read.
    Rectangle {
        anchors.fill: parent
        color: Theme.space
        opacity: bar.hasBackButton ? 0.8 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    PanelSlot {
        id: holder
        anchors {
            fill: parent; topMargin: bar.height; bottomMargin: Theme.bottomRoom
            leftMargin: Theme.leftRoom; rightMargin: Theme.rightRoom
        }
    }
    LobbyHeader {
        id: bar
        x: Theme.leftRoom
        width: parent.width - Theme.leftRoom - Theme.rightRoom
    }
    Drawer {
        id: menu
        anchors.fill: parent

        BoundedScrollRect {
            anchors.fill: parent
            SoftEnds {}
            content: Column {
                width: menu.contentWidth
                topPadding: Theme.large
                bottomPadding: Theme.large

                Title { leftPadding: Theme.huge; text: "Zorna" }
                MenuHeading { textKey: "LobbyMenu.You" }
                MenuEntry {
                    glyph: Glyphs.person
                    textKey: "LobbyMenu.AccountSettings"
                    onClicked: lobby.OnAccountSettingsClicked()
                }
                MenuEntry {
                    glyph: Glyphs.settings
                    textKey: "Generic.Settings"
                    onClicked: lobby.OnSettingsClicked()
                }
                MenuEntry {
                    glyph: Glyphs.support
                    textKey: "LobbyMenu.Support"
                    onClicked: lobby.OnSupportLinkClicked()
                }
                MenuEntry {
                    glyph: Glyphs.copy
                    textKey: "LobbyMenu.CopyInstallationId"
                    onClicked: lobby.OnGameInstallationIdClicked()
                }
                MenuHeading { textKey: "LobbyMenu.Community" }
                MenuEntry {
                    glyph: Glyphs.chats
                    textKey: "LobbyMenu.Forums"
                    onClicked: lobby.OnForumsLinkClicked()
                }
                MenuEntry {
                    glyph: Glyphs.sound
                    textKey: "LobbyMenu.Discord"
                    onClicked: lobby.OnDiscordLinkClicked()
                }
                MenuEntry {
                    glyph: Glyphs.play
                    textKey: "LobbyMenu.Youtube"
                    onClicked: lobby.OnYoutubeLinkClicked()
                }
                MenuEntry {
                    glyph: Glyphs.like
                    textKey: "LobbyMenu.Facebook"
                    onClicked: lobby.OnFacebookLinkClicked()
                }
                MenuHeading { textKey: "LobbyMenu.About" }
                MenuEntry {
                    glyph: Glyphs.book
                    textKey: "LOCA_HEADER_RULES"
                    onClicked: lobby.OnRulesClicked()
                }
                MenuEntry {
                    glyph: Glyphs.shield
                    textKey: "Sidebar.Gdpr"
                    onClicked: lobby.OnGdprClicked()
                }
                MenuEntry {
                    glyph: Glyphs.heart
                    textKey: "PlanetOverview.SideBar.Credits"
                    onClicked: lobby.OnCreditsClicked()
                }
                MenuEntry {
                    glyph: Glyphs.note
                    textKey: "PlanetOverview.SideBar.License"
                    onClicked: lobby.OnLicencesClicked()
                }
            }
        }
    }
}
