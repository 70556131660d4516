import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

// The player's Dide Zizara at the end of the planet's resources, and in their look.
DarkMatterButtonBase {
    id: button

    implicitWidth: 52
    implicitHeight: Math.max(Theme.touch, amount.y + amount.height + 9)
    amount: amount
    Accessible.name: kind.text + " " + amount.text

    Label { id: kind; visible: false; textKey: "ResourceType.Darkmatter" }
    PressableFace { anchors.margins: 1; radius: Theme.medium }
    Rectangle {
        anchors.verticalCenter: parent.verticalCenter
        width: 1
        height: parent.height * 0.6
        color: Theme.hairline
    }
    Sprite { anchors.horizontalCenter: parent.horizontalCenter; y: 4; name: "darkmatter"; size: 16 }
    UnifiedText {
        id: amount
        anchors { left: parent.left; right: parent.right; margins: button.width < button.implicitWidth ? 2 : 5 }
        y: 23
        horizontalAlignment: Text.AlignHCenter
        color: Theme.heading
        font { family: Theme.figuresFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
        minimumPixelSize: 9
        wrapMode: Text.NoWrap
    }
}
