import QtQuick
import Zorna.Images
import Zorna.Kit

// Tells in a corner of a unit that the other shipyard builds the same.
Row {
    id: mark

    // Its number; 0 for none.
    property int shipyard: 0

    anchors { right: parent.right; top: parent.top; margins: 4 }
    visible: shipyard > 0
    spacing: 2
    Sprite { anchors.verticalCenter: parent.verticalCenter; name: "shipyard"; size: 11; color: Theme.chosen }
    Figure { text: mark.shipyard; color: Theme.chosen; font { pixelSize: Theme.labelSize; weight: Font.DemiBold } }
}
