import QtQuick
import Zorna.Alliance
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists

// A member: whether he is there, his name, rank and place in the highscore. What can be done with him comes in when the
// row is drawn to the left.
SlideRow {
    id: row

    property memberFace member
    property real edge: Theme.large
    signal rankPressed
    signal visited
    signal written
    signal kicked

    height: Math.max(62, texts.height + Theme.large)
    margin: edge
    actions: [
        SlideAction {
            visible: row.member.hasHome
            glyph: Glyphs.location
            nameKey: "Alliance.Member.Home"
            onClicked: { row.open = false; row.visited() }
        },
        SlideAction {
            visible: row.member.canWrite
            glyph: Glyphs.message
            nameKey: "Galaxy.WriteMessage"
            onClicked: { row.open = false; row.written() }
        },
        SlideAction {
            visible: row.member.canKick
            glyph: Glyphs.leave
            destructive: true
            nameKey: "Alliance.Member.Kick"
            onClicked: { row.open = false; row.kicked() }
        }
    ]
    Accessible.role: Accessible.ListItem
    Accessible.name: [member.person.name, member.hasPresence ? member.person.presence : "", member.person.status,
        member.rank && office.text, member.person.rankName, member.person.standing].filter(Boolean).join(", ")
    Accessible.checkable: open
    Accessible.checked: open
    Accessible.onPressAction: open = !open

    // A player's status can have the same word as his rank.
    Label { id: office; visible: false; textKey: "ShareReport.Recipients.RankOnly"; parameters: [row.member.rank] }
    Presence {
        id: presence
        x: row.edge + Theme.tiny
        anchors.verticalCenter: parent.verticalCenter
        visible: row.member.hasPresence
        online: row.member.person.online
    }
    Column {
        id: texts
        x: row.edge + (row.member.hasPresence ? 28 : 0)
        width: position.x - Theme.small - x
        anchors.verticalCenter: parent.verticalCenter
        spacing: 2

        PersonName { width: parent.width; person: row.member.person; linked: true }
        Pressable {
            width: Math.min(rank.implicitWidth + (sign.visible ? sign.width + 6 : 0), parent.width)
            height: rank.height + Theme.small
            interactable: row.member.canChangeRank
            reasonKey: ""
            Accessible.role: Accessible.ComboBox
            Accessible.name: row.member.rank + ", " + row.member.person.name
            Accessible.ignored: !row.member.canChangeRank
            onClicked: row.rankPressed()

            Label {
                id: rank
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, texts.width - 20)
                text: row.member.rank
                color: row.member.canChangeRank ? Theme.chosen : Theme.label
                font { pixelSize: Theme.detailSize; underline: parent.activeFocus }
                lineHeight: 1.1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
            Icon {
                id: sign
                anchors { left: rank.right; leftMargin: 6; verticalCenter: parent.verticalCenter }
                visible: row.member.canChangeRank
                glyph: Glyphs.down
                size: 9
                color: Theme.chosen
            }
        }
    }
    Figure {
        id: position
        anchors { right: parent.right; rightMargin: row.edge; verticalCenter: parent.verticalCenter }
        text: row.member.person.position
        color: Theme.text
    }
    Rectangle {
        x: texts.x
        width: parent.width - row.edge - x
        anchors.bottom: parent.bottom
        height: 1
        color: Theme.hairline
    }
}
