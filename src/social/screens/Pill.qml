import QtQuick
import Zorna.Kit

// A small button for what can be done beside the rest of a screen.
Pressable {
    id: pill

    property alias glyph: sign.glyph
    property alias textKey: caption.textKey
    // Makes this button stand out among its neighbours.
    property bool lit: false
    readonly property color tone: !interactable ? Theme.off : lit ? Theme.chosen : Theme.text

    implicitWidth: row.width + 2 * 14
    implicitHeight: Math.max(36, caption.height + 18)
    Accessible.name: caption.text

    PressableFace {
        radius: height / 2
        atRest: pill.lit ? Theme.plainFace : Theme.surface
        touched: Theme.chosenFace
        edge: pill.lit ? "transparent" : Theme.hairline
    }
    Row {
        id: row
        anchors.centerIn: parent
        spacing: 7

        Icon { id: sign; anchors.verticalCenter: parent.verticalCenter; size: Theme.detailSize; color: pill.tone }
        Label {
            id: caption
            color: pill.tone
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
    }
}
