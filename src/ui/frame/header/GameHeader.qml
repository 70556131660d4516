import QtQuick
import Zorna.Frame
import Zorna.Kit
import Zorna.Navigation

// The game's top bar: the menu or the way back, a title, and on the right the messages or what the screen needs.
GameHeaderBase {
    id: header

    readonly property bool isGameplay: headerType === 1
    readonly property bool isBasic: headerType === 2
    property alias menuButton: menu
    property alias alarmButton: alarmButton

    implicitHeight: Theme.touch + 2 * Theme.small
    background: alarm
    titleText: title
    leftButton: menu
    rightButton: messages
    basicRightButton: screenButton
    headerButton: titleButton

    Rectangle {
        id: alarm
        anchors { fill: parent; bottomMargin: -Theme.medium }
        visible: header.isUnderAttack || header.isAttackBlocked
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(header.isUnderAttack ? Theme.hostile : Theme.warning, 0.45) }
            GradientStop { position: 1; color: "transparent" }
        }
    }

    OptionButton {
        id: menu
        anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        visible: header.isGameplay || (header.isBasic && header.hasBackButton)
        icon: header.isGameplay ? BaseIcon.MENU : BaseIcon.BACK
        type: header.isGameplay ? ButtonType.GH_LEFTMENU : ButtonType.GH_BACK
        nameKey: header.isGameplay ? "Generic.Menu" : "Generic.Back"
    }
    OptionButton {
        id: alarmButton
        anchors { left: menu.right; leftMargin: Theme.small; verticalCenter: parent.verticalCenter }
        visible: header.isUnderAttack || header.isAttackBlocked
        type: header.isUnderAttack ? ButtonType.GH_UNDER_ATTACK : ButtonType.GH_ATTACK_BLOCK
        icon: header.isUnderAttack ? BaseIcon.EXCLAMATION : BaseIcon.PROHIBIT
        nameKey: header.isUnderAttack ? "GameHeader.UnderAttack" : "GameHeader.AttackBlock"

        Halo {
            z: -1
            radius: width / 2
            color: header.isUnderAttack ? Theme.hostile : Theme.warning
        }
    }
    DisplayTimeInfo {
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.tiny }
        width: clock.implicitWidth
        height: clock.implicitHeight
        localTime: clock
        Label { id: clock; color: Theme.off; font.pixelSize: Theme.labelSize }
    }
    Title {
        id: title
        anchors { centerIn: parent; verticalCenterOffset: Theme.tiny }
        width: parent.width - 4 * (Theme.touch + Theme.small)
        visible: header.hasTitle && headerType !== 0
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
        maximumLineCount: 1
        font.pixelSize: Theme.headingSize
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 13
    }
    // Works for the screens that something stands behind.
    Pressable {
        id: titleButton
        anchors.centerIn: title
        width: title.width
        height: Theme.touch
        visible: header.isBasic
        interactable: false
        Accessible.ignored: !interactable
        Accessible.name: title.text
    }
    OptionButton {
        id: messages
        anchors { right: parent.right; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        visible: header.isGameplay
        icon: BaseIcon.MESSAGE
        type: ButtonType.GH_MESSAGES
        nameKey: "GameHeader.Messages"

        UnreadBadge {
            anchors { left: parent.right; leftMargin: -Theme.large; top: parent.top; topMargin: -Theme.tiny }
            count: header.unreadMessages
        }
    }
    OptionButton {
        id: screenButton
        anchors { right: parent.right; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        visible: header.isBasic
        icon: BaseIcon.HOME
        type: ButtonType.MENU_HOME
        nameKey: "BottomPanel.Home"
    }
}
