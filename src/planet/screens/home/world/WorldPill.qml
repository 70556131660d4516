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

    width: row.width + 2 * Theme.medium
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
