import QtQuick
import Zorna.Frame
import Zorna.Kit
import Zorna.Marks
import Zorna.Navigation

// The game's top bar: the menu or the way back, a title, and on the right the messages or what the screen needs.
GameHeaderBase {
    id: header

    readonly property bool isGameplay: headerType === 1
    readonly property bool isBasic: headerType === 2
    readonly property bool hasAlarm: isUnderAttack || isAttackBlocked
    readonly property color alarmColor: isUnderAttack ? Theme.hostile : Theme.warning
    property alias face: face
    property alias menuButton: menu
    property alias alarmButton: alarmButton

    implicitHeight: face.implicitHeight
    background: face.shade
    titleText: face.title
    detailText: face.detail
    leftButton: isBasic ? back : menu
    rightButton: messages
    basicRightButton: screenButton
    headerButton: titleButton

    HeaderFace {
        id: face
        anchors.fill: parent
        hasTitle: header.hasTitle && header.headerType !== 0
        opens: titleButton.interactable
        isOffline: header.isOffline
        more: header.hasAlarm ? Theme.touch + Theme.small : 0
    }
    Rectangle {
        anchors { fill: parent; bottomMargin: -Theme.medium }
        visible: header.hasAlarm
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(header.alarmColor, 0.45) }
            GradientStop { position: 1; color: Qt.alpha(header.alarmColor, 0) }
        }
    }

    // Menu and way back are two buttons, so that a press on one is never taken for a press on the other.
    OptionButton {
        id: menu
        anchors { left: parent.left; leftMargin: Theme.medium }
        y: face.rowY
        visible: header.isGameplay
        icon: BaseIcon.MENU
        type: ButtonType.GH_LEFTMENU
        nameKey: "Generic.Menu"
        Accessible.name: [name, chats.words].filter(Boolean).join(", ")
        // The introduction marks the menu when it leads to one of these screens.
        ActionHighlighter {
            screens: ["Game_HomePlanet_Technology_Overview", "Game_Buddies", "Game_HomePlanet_Overview_Class_Selection"]
        }

        // The number of new chat messages, as the chat is behind this menu, too.
        UnreadBadge {
            id: chats
            anchors { left: parent.right; leftMargin: -Theme.large; top: parent.top }
            count: header.unreadChats
        }
    }
    OptionButton {
        id: back
        anchors { left: parent.left; leftMargin: Theme.medium }
        y: face.rowY
        visible: header.isBasic && header.hasBackButton
        icon: BaseIcon.BACK
        type: ButtonType.GH_BACK
        nameKey: "Generic.Back"
    }
    OptionButton {
        id: alarmButton
        x: Theme.medium + Theme.touch + Theme.small
        y: face.rowY
        visible: header.hasAlarm
        type: header.isUnderAttack ? ButtonType.GH_UNDER_ATTACK : ButtonType.GH_ATTACK_BLOCK
        icon: header.isUnderAttack ? BaseIcon.EXCLAMATION : BaseIcon.PROHIBIT
        nameKey: header.isUnderAttack ? "GameHeader.UnderAttack" : "GameHeader.AttackBlock"

        Halo {
            z: -1
            radius: width / 2
            color: header.alarmColor
        }
    }
    // The title, which can be pressed on screens that have something behind it.
    Pressable {
        id: titleButton
        x: face.before
        y: face.rowY
        width: parent.width - face.before - face.after
        height: Theme.touch
        visible: interactable && face.hasTitle
        interactable: false
        nameKey: header.isGameplay ? "Planets.Title" : ""
        Accessible.name: [Accessible.stripHtml(face.title.text).replace("\ufffc", "").trim(), name]
            .filter(Boolean).join(", ")

        Rectangle {
            anchors.fill: parent
            radius: Theme.controlRadius
            color: titleButton.pressed || titleButton.hovered ? Theme.hoverLight : "transparent"
        }
        FocusRing {}
        // The title leads to the list of planets.
        SwitchPlanetHighlighter {}
    }
    OptionButton {
        id: messages
        anchors { right: parent.right; rightMargin: Theme.medium }
        y: face.rowY
        visible: header.isGameplay
        icon: BaseIcon.MESSAGE
        type: ButtonType.GH_MESSAGES
        nameKey: "GameHeader.Messages"
        Accessible.name: [name, news.words].filter(Boolean).join(", ")

        UnreadBadge {
            id: news
            // The number grows away from the edge of the window.
            anchors { right: parent.right; rightMargin: -Theme.small; top: parent.top; topMargin: -Theme.tiny }
            count: header.unreadMessages
        }
    }
    OptionButton {
        id: screenButton
        anchors { right: parent.right; rightMargin: Theme.medium }
        y: face.rowY
        visible: header.isBasic
        icon: BaseIcon.HOME
        type: ButtonType.MENU_HOME
        nameKey: "BottomPanel.Home"
        WayHome {}
    }
}
