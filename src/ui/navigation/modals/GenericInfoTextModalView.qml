import Zorna.Kit
import Zorna.Navigation

GenericInfoTextModal {
    frame: look
    text: text

    ModalFrame {
        id: look
        Label { id: text; width: parent.width }
    }
}
