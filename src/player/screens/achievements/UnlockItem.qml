import QtQuick
import Zorna.Achievements
import Zorna.Kit

// An achievement with its tiers. Its texts are about the chosen tier; a press shows what that one gives, and the whole
// of a long text.
Pressable {
    id: row

    property achievementFace feat
    property real edge: Theme.vast
    readonly property taskFace task: feat.task
    readonly property bool hasReward: task.title !== "" || task.image !== undefined
    readonly property bool hasMore: hasReward || name.truncated || description.truncated
    signal tierChosen(int tier)
    signal starPressed()

    implicitHeight: column.height + 2 * 14 + (feat.pinned && feat.last ? Theme.small : 0)
    interactable: hasMore
    reasonKey: ""
    activeFocusOnTab: hasMore
    Accessible.role: Accessible.ListItem
    Accessible.name: [task.kind, name.text, description.text, tier.text, task.title, amount.text].filter(Boolean)
        .join(", ").replace(/<[^>]*>/g, "")

    // The starred achievements at the top share a card.
    Item {
        anchors {
            fill: parent
            leftMargin: row.edge - Theme.large
            rightMargin: row.edge - Theme.large
            bottomMargin: row.feat.last ? Theme.small : 0
        }
        visible: row.feat.pinned
        clip: true
        Rectangle {
            anchors { fill: parent; topMargin: row.feat.first ? 0 : -radius; bottomMargin: row.feat.last ? 0 : -radius }
            radius: Theme.cardRadius
            color: Theme.surface
            border { width: 1; color: Theme.hairline }
        }
    }
    Rectangle {
        anchors { fill: parent; leftMargin: row.edge - Theme.medium; rightMargin: row.edge - Theme.medium }
        visible: row.pressed || row.hovered || row.activeFocus
        radius: Theme.controlRadius
        color: Theme.hoverLight
    }
    RewardImage { id: disc; x: row.edge; y: (column.height + 2 * 14 - height) / 2; task: row.task }
    Column {
        id: column
        anchors { left: disc.right; leftMargin: 14; right: parent.right; rightMargin: row.edge }
        y: 14
        spacing: 5

        Row {
            visible: row.task.kind
            spacing: 6
            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: 7
                height: 7
                radius: 3.5
                color: row.task.tint
            }
            Label {
                width: Math.min(implicitWidth, column.width - star.width - 13)
                textFormat: Text.PlainText
                text: row.task.kind
                color: Theme.label
                font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
        }
        Label {
            id: name
            width: parent.width - star.width + 8
            markup: row.task.name
            color: Theme.heading
            font.weight: Font.DemiBold
            lineHeight: 1.1
            maximumLineCount: 3
            elide: Text.ElideRight
        }
        Label {
            id: description
            width: parent.width
            visible: row.task.description
            markup: row.task.description
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1.15
            maximumLineCount: 3
            elide: Text.ElideRight
        }
        TierTrack {
            width: parent.width
            tiers: row.feat.tiers
            tier: row.feat.tier
            onChosen: tier => row.tierChosen(tier)
        }
        Item {
            width: parent.width
            height: Math.max(tier.height, amount.height)
            Label {
                id: tier
                textKey: "PlayerProfile.Achievements.Tier"
                parameters: [row.feat.tier + 1]
                color: Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
            }
            Label {
                anchors { left: tier.right; leftMargin: 6; right: amount.left; rightMargin: Theme.small }
                textFormat: Text.PlainText
                text: row.task.title
                color: Theme.warning
                font.pixelSize: Theme.detailSize
                lineHeight: 1
                wrapMode: Text.NoWrap
                elide: Text.ElideRight
            }
            Figure {
                id: amount
                anchors.right: parent.right
                text: row.task.amount
                color: Theme.text
                font.pixelSize: Theme.detailSize
            }
        }
    }
    StarButton {
        id: star
        anchors { right: parent.right; rightMargin: row.edge - 14 }
        y: 2
        starred: row.task.starred
        task: row.task.name
        onClicked: row.starPressed()
    }
    Rectangle {
        anchors {
            left: parent.left
            right: parent.right
            leftMargin: row.edge
            rightMargin: row.edge
            bottom: parent.bottom
        }
        visible: !row.feat.last
        height: 1
        color: Theme.hairline
    }
}
