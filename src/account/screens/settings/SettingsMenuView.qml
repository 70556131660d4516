import QtQuick
import Zorna.Cells
import Zorna.Forms
import Zorna.GameSettings
import Zorna.Images
import Zorna.Kit

SettingsMenu {
    id: view

    Shade {}
    Planet { x: view.width / 2 - 130; y: view.height - 240; look: "terra-4711"; size: 420; opacity: 0.8 }
    SettingsPage {
        PressableCard {
            x: -Theme.small
            width: parent.width + 2 * Theme.small
            height: Math.max(92, own.height + 2 * Theme.large)
            nameKey: "Settings.YourProfile"
            onClicked: view.OnProfileCategoryClick()

            Portrait {
                id: face
                x: Theme.large
                anchors.verticalCenter: parent.verticalCenter
                size: 60
                edge: Theme.chosen
                Binding { target: face.picture; property: "image"; value: view.picture; when: view.picture !== undefined }
            }
            Column {
                id: own
                anchors { left: face.right; leftMargin: Theme.large; right: arrow.left; verticalCenter: parent.verticalCenter }
                spacing: 6
                Label { width: parent.width; textFormat: Text.PlainText; text: view.playerName; color: Theme.heading; font { pixelSize: Theme.headingSize; bold: true } lineHeight: 1.1; elide: Text.ElideRight }
                Label { width: parent.width; textKey: "Settings.YourProfile"; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1 }
            }
            Icon { id: arrow; anchors { right: parent.right; rightMargin: Theme.large; verticalCenter: parent.verticalCenter } glyph: Glyphs.forward; size: 13; color: Theme.off }
        }
        Repeater {
            model: view.groups

            Column {
                readonly property var entries: modelData
                width: parent.width
                topPadding: Theme.large
                Repeater {
                    model: entries
                    LinkRow {
                        glyph: modelData.glyph
                        textKey: modelData.textKey
                        detailKey: modelData.detailKey
                        destructive: modelData.destructive
                        last: index === entries.length - 1
                        onClicked: view.Open(modelData.panel)
                    }
                }
            }
        }
    }
}
