import QtQuick
import Zorna.Images
import Zorna.Kit

// A ranking: its points, the rank in it, and whether that goes up or down. Rankings that belong together share a row,
// and their signs choose the one that is shown.
Item {
    id: standing

    // `StandingFace` each.
    property var entries: []
    property int shown: 0
    readonly property var entry: entries[Math.min(shown, entries.length - 1)]
    readonly property color tone: ({ Alliance: Theme.warning, Lifeform: Theme.premium,
        Military: Theme.hostile })[entry.group] ?? Theme.chosen

    implicitHeight: Math.max(70, texts.height + 2 * Theme.medium)

    Rectangle { width: parent.width; height: 1; color: Theme.hairline }
    Column {
        id: texts
        anchors {
            left: parent.left
            right: numbers.left
            rightMargin: Theme.medium
            verticalCenter: parent.verticalCenter
        }
        spacing: Theme.tiny

        Label {
            id: name
            width: parent.width
            text: standing.entry.name
            lineHeight: 1.1
            Accessible.ignored: true
        }
        Row {
            x: -10
            visible: standing.entries.length > 1
            Repeater {
                model: standing.entries
                Pressable {
                    readonly property bool isShown: index === standing.shown
                    width: 42
                    height: 28
                    Accessible.role: Accessible.RadioButton
                    Accessible.checked: isShown
                    Accessible.name: modelData.name
                    onClicked: standing.shown = index

                    Rectangle {
                        anchors.centerIn: parent
                        width: 26
                        height: width
                        radius: width / 2
                        color: parent.isShown ? Qt.tint(Theme.raised, Qt.alpha(standing.tone, 0.3)) : "transparent"
                        border { width: parent.activeFocus ? 2 : 0; color: Theme.chosen }
                    }
                    Sprite {
                        anchors.centerIn: parent
                        name: modelData.sprite
                        size: 16
                        color: parent.isShown ? standing.tone : Theme.label
                    }
                }
            }
        }
    }
    Column {
        id: numbers
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: Math.min(Math.max(points.implicitWidth, place.width), standing.width * 0.5)
        spacing: 7
        Accessible.role: Accessible.StaticText
        Accessible.name: [name.text, points.text, rank.text, ["\u2193", "", "\u2191"][standing.entry.trend + 1]]
            .filter(Boolean).join(", ")

        Figure {
            id: points
            width: parent.width
            horizontalAlignment: Text.AlignRight
            visible: text
            text: standing.entry.points
            color: Theme.heading
            font.weight: Font.DemiBold
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
        }
        Row {
            id: place
            anchors.right: parent.right
            spacing: 5
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: standing.entry.trend
                glyph: standing.entry.trend > 0 ? Glyphs.arrowUp : Glyphs.arrowDown
                size: 10
                color: standing.entry.trend > 0 ? Theme.good : Theme.hostile
            }
            Figure { id: rank; text: standing.entry.rank; color: Theme.label; font.pixelSize: Theme.detailSize }
        }
    }
}
