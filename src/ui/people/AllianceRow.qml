import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.People

// An alliance in a list. A press tells more of it, and a player without an alliance can apply.
Item {
    id: row

    property foundAlliance found
    property bool last: false
    // Whether the row is so narrow that the name may take two lines.
    readonly property bool isNarrow: width < 320 * Theme.textScale

    implicitHeight: Math.max(68, texts.height + Theme.huge)
    Accessible.role: Accessible.ListItem
    Accessible.name: [found.alliance.name, found.alliance.tag, found.alliance.language, found.members,
        found.position && highscore.text + " " + found.position].filter(Boolean).join(", ")
    Accessible.onPressAction: way.Click()

    Label { id: highscore; visible: false; textKey: "PlanetOverview.SideBar.Highscore" }
    AllianceLink {
        id: way
        anchors { fill: parent; leftMargin: -Theme.small; rightMargin: -Theme.small }
        alliance: row.found.alliance
        Accessible.ignored: true
        Rectangle {
            anchors.fill: parent
            visible: way.pressed || way.hovered
            radius: Theme.controlRadius
            color: Theme.hoverLight
        }
        FocusRing {}
    }
    AllianceLogo {
        id: logo
        anchors.verticalCenter: parent.verticalCenter
        size: 44
        Binding { target: logo.picture; property: "image"; value: row.found.logo; when: row.found.logo !== undefined }
    }
    Column {
        id: texts
        anchors {
            left: logo.right
            leftMargin: Theme.medium
            right: tools.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        spacing: 6

        Row {
            width: parent.width
            spacing: 6
            Figure {
                id: name
                width: Math.min(implicitWidth, parent.width - (flag.visible ? flag.width + parent.spacing : 0))
                text: row.found.alliance.name
                color: Theme.heading
                font { family: Theme.fontFamily; weight: Font.DemiBold }
                lineHeight: 1.1
                wrapMode: row.isNarrow ? Text.Wrap : Text.NoWrap
                maximumLineCount: row.isNarrow ? 2 : 1
            }
            Sprite {
                id: flag
                anchors.verticalCenter: name.verticalCenter
                visible: name
                name: row.found.alliance.flag
                size: 16
            }
        }
        Row {
            spacing: 6
            Figure {
                text: "[" + row.found.alliance.tag + "]"
                color: Theme.label
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
            }
            Icon { anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.people; size: Theme.labelSize }
            Figure {
                text: row.found.count
                color: Theme.label
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize }
            }
        }
    }
    Row {
        id: tools
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        Figure {
            anchors.verticalCenter: parent.verticalCenter
            visible: !row.isNarrow
            text: row.found.position
            color: Theme.label
            font.pixelSize: Theme.detailSize
            rightPadding: Theme.small
        }
        PersonActions { anchors.verticalCenter: parent.verticalCenter; offer: row.found.offer }
    }
    Rectangle {
        x: texts.x
        width: parent.width - x
        anchors.bottom: parent.bottom
        visible: !row.last
        height: 1
        color: Theme.hairline
    }
}
