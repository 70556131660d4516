import QtQuick
import Zorna.Kit

ToggleButtonBase {
    id: button

    moveDuration: Theme.lessMotion ? 0 : 200
    implicitWidth: 52
    implicitHeight: 30
    Accessible.role: Accessible.CheckBox
    Accessible.name: name
    Accessible.checkable: true
    Accessible.checked: goingOn

    Rectangle {
        anchors { fill: parent; margins: -4 }
        visible: button.activeFocus
        radius: height / 2
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: Theme.hairline
        opacity: button.interactable ? 1 : 0.5

        Rectangle {
            anchors.fill: parent
            radius: height / 2
            color: Theme.good
            opacity: button.knobPosition
        }
        Rectangle {
            x: 2 + button.knobPosition * (parent.width - width - 4)
            anchors.verticalCenter: parent.verticalCenter
            width: parent.height - 4
            height: width
            radius: width / 2
            color: button.knobPosition > 0.5 ? Theme.heading : Theme.label
            Behavior on color { ColorAnimation { duration: Theme.quick } }
        }
    }
}
