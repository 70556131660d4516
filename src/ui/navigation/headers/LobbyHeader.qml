import QtQuick
import Zorna.Kit
import Zorna.Navigation

// A title between a way back, or the menu, and the settings.
LobbyHeaderBase {
    id: header

    property alias face: face

    implicitHeight: face.implicitHeight
    background: face.shade
    titleText: face.title
    detailText: face.detail
    leftOptionButton: menu
    rightOptionButton: settings

    HeaderFace { id: face; anchors.fill: parent; hasTitle: header.hasTitle }
    OptionButton {
        anchors { left: parent.left; leftMargin: Theme.medium }
        y: face.rowY
        visible: header.hasBackButton
        type: ButtonType.GH_BACK
        icon: BaseIcon.BACK
        nameKey: "Generic.Back"
    }
    OptionButton {
        id: menu
        anchors { left: parent.left; leftMargin: Theme.medium }
        y: face.rowY
        visible: header.hasOptionButtons && !header.hasBackButton
        icon: BaseIcon.MENU
        nameKey: "Generic.Menu"
    }
    OptionButton {
        id: settings
        anchors { right: parent.right; rightMargin: Theme.medium }
        y: face.rowY
        visible: header.hasOptionButtons
        icon: BaseIcon.SETTINGS
        nameKey: "Generic.Settings"
    }
}
