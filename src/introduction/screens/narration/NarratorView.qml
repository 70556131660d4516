import QtQuick
import Zorna.Images
import Zorna.Introduction
import Zorna.Kit
import Zorna.Lists
import Zorna.Motion

// The narrator turns to what she speaks of, and its light falls on her. Where there is no room for her, only her
// portrait is shown.
Narrator {
    id: narrator

    readonly property bool isTall: height - dock.space > 360

    typeWriter: writer
    responseButton: response

    SpotlightEffect {
        anchors.fill: parent
        lit: narrator.lit
        onSpotlightClicked: narrator.OnSpotlightClicked()
        onOverlayClicked: narrator.OnSpotlightOverlayClicked()
    }
    Light {
        x: narrator.lit.x + narrator.lit.width / 2
        y: narrator.lit.y + narrator.lit.height / 2
        reach: 450
        visible: narrator.lit.width > 0
        color: Qt.alpha(Theme.chosen, 0.14)
    }
    NarratorImage {
        id: bust
        height: Math.min(346, dock.y - 190)
        width: Math.max(1, height * 200 / 272)
        x: Math.min(narrator.width, dock.x + dock.width) - width * 0.99
        y: dock.y - height * 0.915
        visible: narrator.isTall
        speaking: true
        transform: Scale { origin.x: bust.width / 2; xScale: -1 }
    }
    Dock {
        id: dock

        Row {
            width: parent.width
            spacing: Theme.large
            NarratorImage { id: face; visible: !narrator.isTall; round: true; speaking: true; size: visible ? 56 : 0 }
            Item {
                width: parent.width - (face.visible ? face.width + parent.spacing : 0)
                height: whole.height
                Label {
                    id: words
                    width: parent.width
                    height: whole.height
                    Accessible.name: Accessible.stripHtml(narrator.text)
                }
                // While the words appear one by one, this keeps the room for all of them.
                Label { id: whole; width: parent.width; opacity: 0; text: narrator.text }
            }
        }
        TextButton { id: response; width: parent.width; role: TextButton.Role.Main; textKey: narrator.responseKey }
    }
    TypeWriter { id: writer; label: words }
}
