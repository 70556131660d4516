import QtQuick
import Zorna.Choices
import Zorna.Kit

// The sections are what is put inside. The headline names the one that is open and leads to the others.
DropdownPanelBase {
    id: panel

    default property alias sections: place.data
    // Free on both sides of the headline.
    property real edge: 0

    activeSubPanelText: headline.caption
    dropdown: choice
    content: place

    DropdownBase { id: choice; dropdown: headline }
    HeadlineDropdown { id: headline; x: panel.edge; width: Math.min(implicitWidth, parent.width - 2 * x) }
    Item {
        id: place
        anchors {
            left: parent.left
            right: parent.right
            top: headline.bottom
            topMargin: Theme.small
            bottom: parent.bottom
        }
    }
}
