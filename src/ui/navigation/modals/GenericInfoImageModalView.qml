import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation

GenericInfoImageModal {
    id: modal

    // What stands below the text.
    default property alias content: look.content

    frame: look
    contentText: text
    continueButton: button

    ModalFrame {
        id: look
        showCloseButton: false
        buttons: TextButton { id: button; textKey: "Generic.Continue"; role: TextButton.Role.Main }

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: picture.visible || mark.visible
            width: 96
            height: 96

            Sprite {
                id: picture
                size: parent.width
                visible: modal.image !== ""
                name: modal.image
            }
            Icon {
                id: mark
                readonly property bool isSuccess: modal.outcome === GenericInfoImageModal.Success
                anchors { right: parent.right; bottom: parent.bottom }
                visible: modal.outcome !== GenericInfoImageModal.None
                glyph: isSuccess ? Glyphs.success : Glyphs.failure
                color: isSuccess ? Theme.good : Theme.hostile
                size: picture.visible ? Theme.vast : parent.width
            }
        }
        Label { id: text; width: parent.width; horizontalAlignment: Text.AlignHCenter }
    }
}
