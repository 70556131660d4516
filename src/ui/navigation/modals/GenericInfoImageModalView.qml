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
        titleAlignment: Text.AlignHCenter
        gap: Theme.large
        buttons: TextButton { id: button; textKey: "Generic.Continue"; role: TextButton.Role.Main }

        Item {
            readonly property bool hasPicture: modal.image !== ""
            readonly property bool hasMark: modal.outcome !== GenericInfoImageModal.None
            anchors.horizontalCenter: parent.horizontalCenter
            visible: hasPicture || hasMark
            width: 96
            height: 96

            Sprite {
                id: picture
                size: parent.width
                visible: parent.hasPicture
                name: modal.image
            }
            Icon {
                id: mark
                readonly property bool isSuccess: modal.outcome === GenericInfoImageModal.Success
                anchors { right: parent.right; bottom: parent.bottom; margins: parent.hasPicture ? 0 : Theme.large }
                visible: parent.hasMark
                glyph: isSuccess ? Glyphs.success : Glyphs.failure
                color: isSuccess ? Theme.good : Theme.hostile
                size: parent.hasPicture ? Theme.vast : 64
            }
        }
        Label { id: text; width: parent.width; horizontalAlignment: Text.AlignHCenter }
    }
}
