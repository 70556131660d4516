import QtQuick
import Zorna.Choices
import Zorna.Kit

// The sections are what is put inside. The headline names the one that is open and leads to the others.
DropdownPanelBase {
    id: panel

    default property alias sections: place.data
    // The room that stays free on both sides of the headline.
    property real edge: 0
    // A phone on its side has no height to lose: what stands in `room` begins beside the headline, and `aside` is free
    // below that.
    readonly property bool isWide: Theme.isOnItsSide(panel)
    readonly property alias room: room
    readonly property alias aside: aside

    activeSubPanelText: headline.caption
    dropdown: choice
    content: place

    DropdownBase { id: choice; dropdown: headline }
    HeadlineDropdown {
        id: headline
        x: panel.edge
        width: Math.min(implicitWidth, (panel.isWide ? 0.4 * parent.width : parent.width - x) - x)
    }
    Item {
        id: place
        anchors {
            left: parent.left
            right: parent.right
            top: headline.bottom
            topMargin: Theme.small
            bottom: parent.bottom
        }

        Item {
            id: room
            anchors {
                fill: parent
                topMargin: panel.isWide ? -place.y : 0
                leftMargin: panel.isWide ? 0.4 * place.width : 0
            }
        }
        Item { id: aside; x: panel.edge; width: room.x - x; height: parent.height; visible: panel.isWide }
    }
}
