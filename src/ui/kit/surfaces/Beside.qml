import QtQuick
import Zorna.Kit

// Covers the screen beside something that stands open in it. A press there closes that, and reaches nothing else.
Pressable {
    anchors.fill: parent
    activeFocusOnTab: false
    nameKey: "Generic.Close"
    Accessible.name: name

    MouseArea { anchors.fill: parent; acceptedButtons: Qt.NoButton; onWheel: {} }
}
