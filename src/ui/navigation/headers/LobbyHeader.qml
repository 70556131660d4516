import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A title between a way back, or the menu, and the settings.
LobbyHeaderBase {
    id: header

    implicitHeight: Theme.touch + 2 * Theme.small
    background: shade
    titleText: title
    leftOptionButton: menu
    rightOptionButton: settings

    Rectangle {
        id: shade
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.space }
            GradientStop { position: 1; color: "transparent" }
        }
    }
    OptionButton {
        anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        visible: header.hasBackButton
        type: ButtonType.GH_BACK
        icon: BaseIcon.BACK
        nameKey: "Generic.Back"
    }
    OptionButton {
        id: menu
        anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        visible: header.hasOptionButtons && !header.hasBackButton
        icon: BaseIcon.MENU
        nameKey: "Generic.Menu"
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
        // Below the clock, however large the texts are.
        anchors { centerIn: parent; verticalCenterOffset: Math.max(Theme.tiny, (Theme.tiny + clock.height + title.height / 2) - header.height / 2) }
        width: parent.width - 2 * (Theme.touch + 2 * Theme.medium)
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
        maximumLineCount: 1
        font.pixelSize: Theme.headingSize
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.detailSize
        visible: header.hasTitle
    }
    OptionButton {
        id: settings
        anchors { right: parent.right; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        visible: header.hasOptionButtons
        icon: BaseIcon.SETTINGS
        nameKey: "Generic.Settings"
    }
}
