import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

// What slides out from behind the header's menu button.
Item {
    id: menu

    property alias mainButton: popout.mainButton
    // Where the first entry stands.
    property real firstY: 0

    component Face: Rectangle {
        property Pressable control: parent
        property alias sprite: sign.name
        property alias textKey: caption.textKey
        readonly property alias text: caption.text

        anchors.fill: parent
        radius: height / 2
        border { width: control.activeFocus ? 2 : 1; color: control.activeFocus ? Theme.chosen : Theme.hairline }
        color: control.pressed || control.hovered ? Theme.chosenFace : Theme.raised
        Sprite {
            id: sign
            anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
            size: 20
            color: Theme.chosen
        }
        Label {
            id: caption
            anchors { left: sign.right; leftMargin: Theme.medium; right: parent.right; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
            color: Theme.heading
            font { weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            wrapMode: Text.NoWrap
            lineHeight: 1
        }
    }

    ClickBlocker {
        id: behind
        anchors.fill: parent
        visible: popout.shown
        nameKey: "Generic.Close"
        Accessible.name: name
        Rectangle { anchors.fill: parent; color: Theme.shade }
    }
    RadialPopoutButtonBase {
        id: popout
        anchors.fill: parent
        cancelAll: behind
        duration: Theme.calm / 1000

        Repeater {
            model: ["Game_Player_Profile", "Game_HomePlanet_Overview_Highscore", "Game_HomePlanet_Overview_Inventory",
                "Game_HomePlanet_Technology_Overview", "Game_Settings"]
            ButtonSimple {
                x: Theme.medium
                y: menu.firstY + index * 52
                width: 216
                height: Theme.touch
                type: link.button
                Accessible.name: face.text

                ScreenLink { id: link; panel: modelData }
                Face { id: face; sprite: link.sprite; textKey: link.textKey }
            }
        }
        ButtonSimple {
            type: ButtonType.SIDE_LOBBY
            x: Theme.medium
            y: menu.firstY + 5 * 52
            width: 216
            height: Theme.touch
            Accessible.name: face.text
            Face { id: face; sprite: "exit"; textKey: "GameFrame.BackToLobby" }
        }
    }
}
