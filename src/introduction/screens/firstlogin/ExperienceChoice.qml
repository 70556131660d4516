import QtQuick
import Zorna.Images
import Zorna.Kit

// One of two answers to a question: a sign, what it says and what that means.
Pressable {
    id: choice

    property alias sprite: sign.name
    property alias textKey: name.textKey
    property alias detailKey: detail.textKey
    property bool chosen: false
    property bool hasSign: true

    implicitHeight: inside.height + 2 * Theme.large
    Accessible.role: Accessible.RadioButton
    Accessible.checked: chosen
    Accessible.name: name.text + ". " + detail.text

    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: choice.activeFocus
        radius: face.radius + 4
        color: "transparent"
        border { width: 2; color: Theme.heading }
    }
    Rectangle {
        id: face
        anchors.fill: parent
        radius: Theme.cardRadius
        border { width: choice.chosen ? 2 : 1; color: choice.chosen ? Theme.chosen : Theme.hairline }
        gradient: Gradient {
            GradientStop { position: 0; color: choice.chosen ? Theme.chosenFace : Theme.raised }
            GradientStop { position: 1; color: Theme.surface }
        }
        scale: choice.pressed ? 0.98 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Column {
            id: inside
            x: Theme.large
            y: Theme.large
            width: parent.width - x - Theme.small
            spacing: Theme.small

            Sprite { id: sign; visible: choice.hasSign; size: 36; color: choice.chosen ? Theme.heading : Theme.label }
            Label {
                id: name
                width: parent.width
                color: Theme.heading
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1.1
            }
            Label {
                id: detail
                width: parent.width
                color: choice.chosen ? Theme.text : Theme.label
                font.pixelSize: Theme.detailSize
                lineHeight: 1.2
            }
        }
        Rectangle {
            anchors { right: parent.right; top: parent.top; margins: Theme.medium }
            visible: choice.chosen && choice.hasSign
            width: 22
            height: width
            radius: width / 2
            color: Theme.chosen
            Icon { anchors.centerIn: parent; glyph: Glyphs.check; size: Theme.medium; color: Theme.onBright }
        }
    }
}
