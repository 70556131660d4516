import QtQuick
import Zorna.Forthcoming
import Zorna.Images
import Zorna.Kit

// The planet is the hero. It makes way for the sheet.
HomeWorldPanel {
    id: view

    // Drawn once, for the room that there is while the sheet is closed.
    readonly property real planetSize: Math.min(width * 1.06, 620, Window.height * 0.8)
    readonly property real room: height - resources.height - 2 * Theme.small

    component Fact: Rectangle {
        property alias glyph: sign.glyph
        property alias text: value.text

        visible: value.text
        width: row.width + 2 * Theme.medium
        height: 30
        radius: height / 2
        color: Qt.alpha(Theme.surface, 0.85)
        border { width: 1; color: Theme.hairline }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.small
            Icon { id: sign; size: Theme.detailSize; anchors.verticalCenter: parent.verticalCenter }
            Label {
                id: value
                anchors.verticalCenter: parent.verticalCenter
                font { family: Theme.figuresFamily; pixelSize: Theme.detailSize }
                lineHeight: 1
            }
        }
    }

    Item {
        id: planets
        anchors { horizontalCenter: parent.horizontalCenter; top: resources.bottom; topMargin: (view.room - height) / 2 }
        width: view.planetSize
        height: view.planetSize
        scale: Math.max(0, Math.min(1, (view.room - (facts.visible ? facts.height + Theme.huge : 0)) / height))

        Planet {
            anchors.centerIn: parent
            look: view.look
            size: view.planetSize
        }
        Planet {
            anchors { right: parent.right; rightMargin: view.planetSize * 0.05; top: parent.top }
            visible: view.moonLook
            look: view.moonLook
            size: view.planetSize * 0.2
        }
    }
    ResourceStrip {
        id: resources
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.tiny }
        width: Math.min(parent.width - 2 * Theme.large, Theme.readableWidth)
        resources: view.resources
    }
    Row {
        id: facts
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.medium }
        visible: view.height > 360
        transformOrigin: Item.Bottom
        scale: Math.min(1, (view.width - Theme.large) / width)
        spacing: Theme.small

        Fact { glyph: Glyphs.grid; text: view.fields }
        Fact { glyph: Glyphs.temperature; text: view.temperature }
    }
}
