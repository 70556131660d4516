import QtQuick
import Zorna.Cells
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Images
import Zorna.Kit

SettingsMenu {
    id: view

    Shade {}
    SettingsPage {
        PressableCard {
            x: -Theme.small
            width: parent.width + 2 * Theme.small
            height: Math.max(92, own.height + 2 * Theme.large)
            nameKey: "Settings.YourProfile"
            Accessible.name: name + ", " + view.playerName
            onClicked: view.OnProfileCategoryClick()

            Portrait {
                id: face
                x: Theme.large
                anchors.verticalCenter: parent.verticalCenter
                size: 60
                edge: Theme.chosen
                Binding {
                    target: face.picture
                    property: "image"
                    value: view.picture
                    when: view.picture !== undefined
                }
            }
            Column {
                id: own
                anchors {
                    left: face.right
                    leftMargin: Theme.large
                    right: arrow.left
                    verticalCenter: parent.verticalCenter
                }
                spacing: 6
                Label {
                    width: parent.width
                    textFormat: Text.PlainText
                    text: view.playerName
                    color: Theme.heading
                    font { pixelSize: Theme.headingSize; bold: true }
                    lineHeight: 1.1
                    elide: Text.ElideRight
                }
                Label {
                    width: parent.width
                    textKey: "Settings.YourProfile"
                    color: Theme.label
                    font.pixelSize: Theme.detailSize
                    lineHeight: 1
                }
            }
            Icon {
                id: arrow
                anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter }
                glyph: Glyphs.forward
                size: 13
                color: Theme.off
            }
        }
        Item { width: 1; height: Theme.large }
        LinkRow {
            glyph: Glyphs.gauge
            textKey: "Settings.Category.Game"
            detailKey: "Settings.Category.Game.Detail"
            onClicked: view.Open("Game_Settings_Game")
        }
        LinkRow {
            glyph: Glyphs.visible
            textKey: "Generic.Display"
            detailKey: "Settings.Category.Display.Detail"
            onClicked: view.Open("Game_Settings_Display")
        }
        LinkRow {
            last: true
            glyph: Glyphs.planet
            textKey: "GameSettings.Category.ServerSettings"
            detailKey: "Settings.Category.Server.Detail"
            onClicked: view.Open("Game_Settings_Server")
        }
        Item { width: 1; height: Theme.large }
        LinkRow {
            glyph: Glyphs.pause
            textKey: "Settings.Category.Vacation"
            detailKey: "Settings.Category.Vacation.Detail"
            onClicked: view.Open("Game_Settings_VacationMode")
        }
        LinkRow {
            last: true
            glyph: Glyphs.trash
            textKey: "Settings.Category.DeleteGameAccount"
            destructive: true
            onClicked: view.Open("Game_Settings_Delete_Account")
        }
        Item { width: 1; height: Theme.large; visible: view.forDevelopers }
        LinkRow {
            visible: view.forDevelopers
            last: true
            glyph: Glyphs.bug
            textKey: "Settings.Category.Developer"
            onClicked: view.Open("Game_Settings_Developer_Options")
        }
    }
}
