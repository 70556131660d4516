import QtQuick
import Zorna.Kit

// The screen beside what stands open in it. A press there closes that, and nothing goes through.
Pressable {
    anchors.fill: parent
    activeFocusOnTab: false
    nameKey: "Generic.Close"
    Accessible.name: name
    Accessible.ignored: true

    MouseArea { anchors.fill: parent; acceptedButtons: Qt.NoButton; onWheel: {} }
}
