import QtQuick
import Zorna.Kit

// The name of a section that folds. Its arrow shows what `isOn` says: whether the section is open.
Toggle {
    id: head

    property alias titleKey: title.textKey
    property alias parameters: title.parameters
    property alias title: title
    // A number or word at the end, such as how many there are.
    property alias value: value.text

    isOn: true
    implicitHeight: Math.max(Theme.touch, title.height + 2 * Theme.medium)
    Accessible.name: [title.text, value.text].filter(Boolean).join(", ")

    FocusRing {}
    Label {
        id: title
        anchors {
            left: parent.left
            right: value.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        color: head.interactable ? Theme.heading : Theme.off
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        lineHeight: 1.1
    }
    Figure {
        id: value
        anchors { right: arrow.left; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        color: Theme.label
    }
    Icon {
        id: arrow
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        glyph: Glyphs.fold
        size: Theme.textSize
        rotation: head.isOn ? 180 : 0
        Behavior on rotation { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    }
}
