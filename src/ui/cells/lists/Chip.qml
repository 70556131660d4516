import QtQuick
import Zorna.Images
import Zorna.Kit

// A button that narrows a list. In a `ToggleGroup` one of several holds at a time; alone each is on or off.
Toggle {
    id: chip

    property alias textKey: caption.textKey
    property alias text: caption.text
    property alias sprite: sign.name
    // A dot of this colour tells the chips apart.
    property color mark: "transparent"
    // How many entries there are of this kind.
    property alias count: count.text
    // How many of them wait for the player.
    property int calls: 0

    implicitWidth: row.width + 2 * 14
    implicitHeight: Math.max(34, caption.height + 18)
    Accessible.name: [caption.text, count.text, calls || ""].filter(Boolean).join(" ")

    PressableFace {
        radius: height / 2
        color: chip.isOn ? Theme.chosenFace : chip.pressed || chip.hovered ? Theme.raised : Theme.surface
        edge: chip.isOn ? Theme.chosen : Theme.hairline
        Behavior on color { ColorAnimation { duration: Theme.quick } }
    }
    Row {
        id: row
        anchors.centerIn: parent
        spacing: 7

        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            visible: chip.mark.a > 0
            width: 7
            height: 7
            radius: 3.5
            color: chip.mark
        }
        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            visible: name
            size: 16
            color: caption.color
        }
        Label {
            id: caption
            anchors.verticalCenter: parent.verticalCenter
            color: !chip.interactable ? Theme.off : chip.isOn ? Theme.heading : Theme.label
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
        Figure {
            id: count
            anchors.verticalCenter: parent.verticalCenter
            visible: text
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        Badge { anchors.verticalCenter: parent.verticalCenter; visible: chip.calls > 0; text: chip.calls }
    }
}
