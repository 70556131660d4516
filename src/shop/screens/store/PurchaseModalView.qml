import QtQuick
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
        NumberAnimation {
            target: modal
            property: "level"
            to: 1
            duration: Theme.lessMotion ? 0 : 1000
            easing.type: Easing.OutCubic
        }
        ScriptAction { script: modal.Sparkle() }
    }

    ModalFrame {
        id: look
        showCloseButton: false
        titleAlignment: Text.AlignHCenter
        gap: Theme.large
        buttons: [
            TextButton { visible: modal.isRefused; textKey: "Support.Contact"; onClicked: modal.OnSupportClicked() },
            TextButton { id: next; role: TextButton.Role.Main; textKey: "Generic.Continue" }
        ]

        Item {
            id: orb
            anchors.horizontalCenter: parent.horizontalCenter
            width: 120
            height: 120
            visible: modal.image && look.room >= height + content.height
                + (modal.isHere ? have.height + Theme.large : 0) + Theme.large

            Sprite { anchors.fill: parent; size: 120; name: modal.pictureFrame; opacity: 0.5 }
            Sprite { id: grey; anchors.centerIn: parent; size: 88; name: modal.image; color: Theme.off }
            // The picture becomes bright from the middle, and its light spreads with it.
            Item {
                id: alive
                anchors.centerIn: parent
                width: 240
                height: width
                visible: modal.level > 0
                layer { enabled: modal.level < 1; effect: Masked { by: spread } }

                Gem { anchors.centerIn: parent; name: modal.image; size: 88 }
            }
            Item {
                id: spread
                anchors.fill: alive
                visible: false
                Light {
                    anchors.centerIn: parent
                    width: alive.width * modal.level
                    height: width
                    radius: width / 2
                    reach: 20
                    color: "white"
                }
            }
            Icon {
                anchors { right: parent.right; bottom: parent.bottom }
                visible: !modal.isSuccess
                glyph: modal.isPending ? Glyphs.hourglass : Glyphs.failure
                color: modal.isPending ? Theme.warning : Theme.hostile
                size: Theme.vast
            }
        }
        Label { id: content; width: parent.width; horizontalAlignment: Text.AlignHCenter }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: modal.isHere
            width: have.width
            height: have.height

            YouHave { id: have; price: money.owned }
            OwnedAmount { id: money }
            ResourceAttractor { type: "darkMatter" }
        }
    }
}
