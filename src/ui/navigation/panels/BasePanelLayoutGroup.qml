import QtQuick
import Zorna.Navigation

// The slot of the base panel inside the footer sheet: as high as the part of the sheet that is in sight, at least half.
PanelSlot {
    // The position of the sheet's scroll view: 1 while the sheet is closed, 0 when it is all open.
    property real sheetPosition: 1

    width: parent.width
    height: parent.height * Math.max(0.5, 1 - sheetPosition)
    // The sheet rises as a whole above the keyboard, so the slot need not.
    keepsFieldInSight: false
}
