import QtQuick
import Zorna.Cells
import Zorna.Highscore
import Zorna.Images
import Zorna.Kit
import Zorna.Lists

// A player or an alliance in the highscore. Drawn to the left, it shows what can be done with who stands there.
Item {
    id: row

    property highscoreFace entry
    readonly property personFace person: entry.person
    property real edge: Theme.large
    property string longestPoints: entry.points
    readonly property bool isNarrow: width < 360 * Theme.textScale
    readonly property real gap: isNarrow ? Theme.small : Theme.medium

    implicitHeight: Math.max(60, 4 * Theme.textSize)
    ListView.onPooled: slide.CloseAtOnce()

    Label {
        id: counted
        visible: false
        textKey: row.entry.members ? "Alliance.Members" : "ResourceType.Honorscore"
    }
    component Detail: Figure {
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.label
        font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
    }

    Rectangle {
        anchors { fill: parent; leftMargin: row.edge - Theme.small; rightMargin: row.edge - Theme.small }
        visible: row.entry.own
        radius: Theme.cardRadius
        color: Theme.plainFace
        border { width: 1; color: Theme.chosen }
    }
    SlideRow {
        id: slide
        anchors { fill: parent; leftMargin: row.edge; rightMargin: row.edge }
        horizontal: row.entry.hasActions && offered.buttons.length > 0
        actions: HighscoreActions { id: offered; offer: row.entry.offer; onIgnoringEnded: slide.CloseAtOnce() }

        // What can be done stands beside this, not inside: iPhones would go through it first. Where there is nothing to
        // do, readers offer no press of a text.
        Item {
            anchors.fill: parent
            Accessible.role: slide.horizontal ? Accessible.ListItem : Accessible.StaticText
            Accessible.name: [entry.position, entry.rise && (entry.rise > 0 ? "\u2191 " : "\u2193 ") + entry.change,
                person.name, person.tag, person.status, person.rankName, entry.points,
                entry.members || entry.honor ? counted.text + " " + (entry.members || entry.honor) : ""]
                .filter(Boolean).join(", ")
            Accessible.checkable: slide.open
            Accessible.checked: slide.open
            Accessible.onPressAction: slide.open = slide.horizontal && !slide.open

            Column {
                id: place
                width: Math.round((row.isNarrow ? 38 : 44) * Theme.textScale)
                anchors.verticalCenter: parent.verticalCenter
                spacing: 4

                Figure {
                    width: parent.width
                    horizontalAlignment: Text.AlignRight
                    text: row.entry.position
                    font.weight: Font.DemiBold
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: Theme.labelSize
                }
                Row {
                    anchors.right: parent.right
                    visible: row.entry.rise !== 0
                    spacing: 3
                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        glyph: row.entry.rise > 0 ? Glyphs.arrowUp : Glyphs.arrowDown
                        size: 9
                        color: change.color
                    }
                    Figure {
                        id: change
                        text: row.entry.change
                        color: row.entry.rise > 0 ? Theme.good : Theme.hostile
                        font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
                    }
                }
            }
            Item {
                id: face
                anchors { left: place.right; leftMargin: row.gap; verticalCenter: parent.verticalCenter }
                width: row.isNarrow ? 32 : 40
                height: width

                Portrait {
                    id: portrait
                    visible: !row.entry.members || row.entry.picture !== undefined
                    size: parent.width
                    Binding {
                        target: portrait.picture
                        property: "image"
                        value: row.entry.picture
                        when: row.entry.picture !== undefined
                    }
                }
                AllianceLogo { visible: !portrait.visible; size: parent.width }
                PersonLink {
                    anchors { fill: parent; margins: -2 }
                    person: row.person
                    // The name beside it leads there, too.
                    Accessible.ignored: true
                    FocusRing { radius: 22 }
                }
            }
            Item {
                anchors { left: face.left; right: points.left; top: parent.top; bottom: parent.bottom }
                visible: row.entry.members
                AllianceLink {
                    anchors.fill: parent
                    alliance: row.person.alliance
                    Accessible.name: alliance.name
                    // The tag leads there, too, and leaves a finger that explores the screen the rest of the row.
                    Accessible.ignored: true
                    FocusRing {}
                }
            }
            Column {
                anchors {
                    left: face.right
                    leftMargin: row.gap
                    right: points.left
                    rightMargin: Theme.small
                    verticalCenter: parent.verticalCenter
                }
                spacing: 5

                PersonName {
                    width: parent.width
                    line: row.width / 2
                    ranked: !row.isNarrow
                    person: row.person
                    mayWrap: true
                    linked: true
                }
                Row {
                    id: details

                    // What the honour points leave. The status gives way to them, as the name's colour tells it, too.
                    readonly property real room: width - (row.entry.honor ? honors.width + spacing : 0)

                    width: parent.width
                    spacing: 6

                    Detail {
                        id: tag
                        width: Math.min(implicitWidth, details.room - (status.visible ? status.implicitWidth
                            + details.spacing : 0))
                        visible: text && width >= Math.min(implicitWidth, 3 * Theme.textSize)
                        text: row.person.tag ? "[" + row.person.tag + "]" : ""
                        font.underline: toAlliance.hovered || toAlliance.activeFocus
                        Accessible.ignored: true
                        AllianceLink {
                            id: toAlliance
                            anchors.fill: parent
                            alliance: row.person.alliance
                            Accessible.role: Accessible.Link
                            Accessible.name: alliance.name
                        }
                    }
                    Detail {
                        id: status
                        width: Math.min(implicitWidth, details.width)
                        visible: text && (!row.entry.honor
                            || tag.implicitWidth + details.spacing + implicitWidth <= details.room)
                        text: row.person.status
                        color: Theme[row.person.tone]
                        fontSizeMode: Text.HorizontalFit
                        minimumPixelSize: 10
                    }
                    Row {
                        id: honors
                        anchors.verticalCenter: parent.verticalCenter
                        visible: row.entry.honor
                        spacing: 4
                        Sprite {
                            id: wreath
                            anchors.verticalCenter: parent.verticalCenter
                            name: "honorScore"
                            size: 14
                            color: honor.color
                        }
                        Detail {
                            id: honor
                            width: Math.min(implicitWidth, details.width - wreath.width - parent.spacing)
                            text: row.entry.honor
                            color: row.entry.dishonored ? Theme.hostileText : Theme.label
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: 10
                        }
                    }
                    Row {
                        anchors.verticalCenter: parent.verticalCenter
                        visible: row.entry.members
                        spacing: 4
                        Icon {
                            anchors.verticalCenter: parent.verticalCenter
                            glyph: Glyphs.person
                            size: 11
                            color: Theme.label
                        }
                        Detail { text: row.entry.members }
                    }
                }
            }
            Figure {
                id: points
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                // The points take no more than this part of the line, as the name needs the larger one.
                width: Math.min(Math.max(implicitWidth, longest.advanceWidth),
                    (parent.width - face.x - face.width - row.gap) * 0.42)
                horizontalAlignment: Text.AlignRight
                text: row.entry.points
                font.weight: Font.DemiBold
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                TextMetrics { id: longest; text: row.longestPoints; font: points.font }
            }
        }
    }
}
