import QtQuick
import Zorna.Kit
import Zorna.Tests

// A screen with a way back and a way on.
DoorPanel {
    property alias to: on.type
    property alias title: name.text

    Rectangle { anchors.fill: parent; color: Theme.space }
    Column {
        anchors { fill: parent; margins: Theme.large }
        spacing: Theme.large
        TextButton { objectName: "back"; type: ButtonType.GH_BACK; text: "Back"; width: parent.width }
        Title { id: name }
        TextButton { id: on; objectName: "on"; text: "On"; width: parent.width; role: TextButton.Role.Main }
        Repeater {
            model: 8
            Label {
                width: parent.width
                text: "An expedition reports from the edge of the galaxy, system " + (index + 401)
            }
        }
    }
}
