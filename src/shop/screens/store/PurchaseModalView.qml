import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Offers
import Zorna.Rewards
import Zorna.Store

PurchaseModal {
    id: modal

    // How far the picture has come to life.
    property real level: 0

    frame: look
    contentText: content
    continueButton: next
    picture: orb

    SequentialAnimation {
        running: modal.visible && modal.isSuccess
        PauseAnimation { duration: 300 }
        NumberAnimation { target: modal; property: "level"; to: 1; duration: Theme.lessMotion ? 0 : 1000; easing.type: Easing.OutCubic }
        ScriptAction { script: modal.Sparkle() }
    }

    ModalFrame {
        id: look
        showCloseButton: false
        titleAlignment: Text.AlignHCenter
        gap: Theme.large
        buttons: TextButton { id: next; role: TextButton.Role.Main; textKey: "Generic.Continue" }

        Item {
            id: orb
            anchors.horizontalCenter: parent.horizontalCenter
            width: 120
            height: 120
            visible: modal.image && look.room >= height + content.height + (modal.isSuccess ? have.height + Theme.large : 0) + Theme.large

            Sprite { anchors.fill: parent; size: 120; name: modal.pictureFrame; opacity: 0.5 }
            Sprite { id: grey; anchors.centerIn: parent; size: 88; name: modal.image; color: Theme.off }
            Gem { id: alive; anchors.centerIn: parent; name: modal.image; size: 88; visible: false }
            // It spreads from the middle.
            RadialGradient {
                id: spread
                anchors.fill: alive
                visible: false
                gradient: Gradient {
                    GradientStop { position: 0; color: "white" }
                    GradientStop { position: 0.75; color: "transparent" }
                }
            }
            ThresholdMask { anchors.fill: alive; source: alive; maskSource: spread; threshold: 1 - modal.level; spread: 0.2; visible: modal.level > 0 && modal.level < 1 }
            Gem { anchors.centerIn: parent; name: modal.image; size: 88; visible: modal.level === 1 }
            Icon { anchors { right: parent.right; bottom: parent.bottom } visible: !modal.isSuccess; glyph: Glyphs.failure; color: Theme.hostile; size: Theme.vast }
        }
        Label { id: content; width: parent.width; horizontalAlignment: Text.AlignHCenter }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: modal.isSuccess
            width: have.width
            height: have.height

            YouHave { id: have; sprite: "darkmatter"; amount: money.text }
            OwnedAmount { id: money }
            ResourceAttractor { type: "darkMatter" }
        }
    }
}
