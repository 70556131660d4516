import QtQuick
import Zorna.Choices
import Zorna.Kit

// The sections are what is put inside.
DropdownPanelBase {
    id: panel

    default property alias sections: place.data

    activeSubPanelText: title
    dropdown: choice
    content: place

    Dropdown { id: choice; width: parent.width }
    Title {
        id: title
        anchors { left: parent.left; right: parent.right; top: choice.bottom; topMargin: Theme.large }
    }
    Item {
        id: place
        anchors { left: parent.left; right: parent.right; top: title.bottom; topMargin: Theme.medium; bottom: parent.bottom }
    }
}
