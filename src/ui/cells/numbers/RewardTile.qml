import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A large sign of a reward, how much it is and what. Where the player has to choose one, it is a button; `plain` it
// stands on the ground of its dialog.
Pressable {
    id: tile

    property rewardFace reward
    // The names of all rewards in the row, as they are written in one size.
    property string row: reward.name
    property bool chosen: false
    // The player has this reward already.
    property bool claimed: false
    // The player cannot get this reward, or not yet.
    property bool outOfReach: false
    property bool plain: false
    // The sign stands beside the words.
    property bool flat: false
    // How high the tile may become before its sign gets smaller and its air thinner.
    property real room: Infinity
    readonly property bool isTight: !flat && room < texts.height + Theme.huge + 64 + 2 * Theme.large
    readonly property real air: isTight ? Theme.small : Theme.large
    readonly property real above: isTight ? Theme.small : Theme.huge
    // The place from which the reward flies.
    readonly property alias sign: sign

    implicitWidth: 112
    implicitHeight: texts.height + air + (flat ? 0 : above + sign.height + air)
    interactable: !plain
    reasonKey: ""
    activeFocusOnTab: !plain
    Accessible.role: plain ? Accessible.StaticText : Accessible.Button
    Accessible.name: tile.reward.amount + " " + tile.reward.name + (claimed ? ", " + taken.text : "")
    Accessible.checkable: !plain
    Accessible.checked: chosen || claimed

    Label { id: taken; visible: false; textKey: "General.Claimed" }

    Rectangle {
        anchors.fill: parent
        visible: !tile.plain
        radius: Theme.cardRadius
        border {
            width: tile.chosen || tile.activeFocus ? 2 : 1
            color: tile.chosen || tile.activeFocus ? Theme.chosen : tile.claimed ? Theme.good : Theme.hairline
        }
        gradient: Gradient {
            GradientStop {
                position: 0
                color: tile.chosen ? Theme.chosenFace : tile.pressed ? Theme.plainFace : Theme.raised
            }
            GradientStop { position: 0.6; color: Theme.surface }
        }
    }
    Item {
        id: sign
        x: tile.flat ? Theme.medium : (parent.width - width) / 2
        y: tile.flat ? (parent.height - height) / 2 : tile.above
        width: tile.flat || tile.isTight ? Theme.touch : 64
        height: width
        opacity: tile.outOfReach ? 0.4 : 1

        Sprite { anchors.fill: parent; visible: tile.reward.sprite; name: tile.reward.sprite; size: parent.width }
        Loader {
            anchors.fill: parent
            active: tile.reward.image !== undefined
            sourceComponent: RemoteImage { image: tile.reward.image }
        }
    }
    Column {
        id: texts
        x: tile.flat ? sign.x + sign.width + Theme.small : Theme.small
        y: tile.flat ? (parent.height - height) / 2 : sign.y + sign.height + tile.air
        width: parent.width - x - Theme.small
        spacing: tile.flat ? Theme.tiny : Theme.small

        UnifiedText {
            width: parent.width
            horizontalAlignment: tile.flat ? Text.AlignLeft : Text.AlignHCenter
            text: tile.reward.amount
            color: tile.outOfReach ? Theme.label : Theme.heading
            font { family: Theme.figuresFamily; pixelSize: Theme.headingSize; weight: Font.DemiBold }
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
        WidestWord { id: word; text: tile.row; font: name.font }
        Label {
            id: name
            width: parent.width
            // The name has room for two lines.
            height: 2.7 * Theme.detailSize
            horizontalAlignment: tile.flat ? Text.AlignLeft : Text.AlignHCenter
            textFormat: Text.PlainText
            text: tile.reward.name
            color: Theme.label
            // Long words are written smaller before they are broken.
            font.pixelSize: Math.max(8, Math.min(Theme.detailSize, Math.floor(width / word.width)))
            lineHeight: 1.1
            wrapMode: Text.WordWrap
            fontSizeMode: Text.Fit
            minimumPixelSize: 8
            elide: Text.ElideRight
        }
    }
    Rectangle {
        anchors { right: parent.right; top: parent.top; margins: Theme.small }
        visible: tile.chosen || tile.claimed
        width: 20
        height: width
        radius: width / 2
        color: tile.claimed ? Theme.good : Theme.chosen
        Icon { anchors.centerIn: parent; glyph: Glyphs.check; size: 11; color: Theme.onBright }
    }
}
