import QtQuick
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
        buttons: DialogButton { id: button; textKey: "Generic.Continue"; role: TextButton.Role.Main }

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            visible: picture.visible || mark.visible
            width: 96
            height: 96

            Image {
                id: picture
                anchors.fill: parent
                visible: modal.image !== ""
                source: visible ? "image://sprites/" + modal.image : ""
                sourceSize: Qt.size(width, height)
                fillMode: Image.PreserveAspectFit
            }
            Text {
                id: mark
                readonly property bool isSuccess: modal.outcome === GenericInfoImageModal.Success
                anchors { right: parent.right; bottom: parent.bottom }
                visible: modal.outcome !== GenericInfoImageModal.None
                text: isSuccess ? "\uf058" : "\uf057"
                color: isSuccess ? Theme.good : Theme.hostile
                font.family: Theme.iconFamily
                font.weight: Font.Black
                font.pixelSize: picture.visible ? 28 : 64
            }
        }
        Label { id: text; width: parent.width; horizontalAlignment: Text.AlignHCenter }
    }
}
