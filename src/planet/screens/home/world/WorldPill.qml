import QtQuick
import Zorna.Images
import Zorna.Kit

// A round button with a sign and a word, in front of the planet.
ButtonSimple {
    id: pill

    property alias sprite: sign.name
    property alias textKey: caption.textKey
    property color tint: Theme.chosen
    // A time that runs down, behind the word.
    property bool counting: false
    property alias end: time.end
    // How wide the button may be. Where that is too little, all in it is smaller.
    property real room: Infinity

    width: Math.min(row.width + 2 * Theme.medium, room)
    height: Theme.touch
    label: caption
    Accessible.name: caption.text + (counting ? " " + time.text : "")

    PressableFace {
        radius: height / 2
        atRest: Qt.alpha(Theme.surface, 0.94)
        touched: Theme.raised
        edge: Theme.hairline
    }
    Row {
        id: row
        anchors.centerIn: parent
        scale: Math.min(1, (pill.room - 2 * Theme.medium) / width)
        spacing: Theme.small

        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            size: 20
            color: pill.interactable ? pill.tint : Theme.label
        }
        Label {
            id: caption
            anchors.verticalCenter: parent.verticalCenter
            color: pill.interactable ? Theme.heading : Theme.label
            font.weight: Font.DemiBold
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
        Countdown {
            id: time
            anchors.verticalCenter: parent.verticalCenter
            visible: pill.counting
            finishedKey: "GameFrame.Arriving"
            color: Theme.warning
        }
    }
}
