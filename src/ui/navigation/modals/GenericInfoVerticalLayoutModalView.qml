import QtQuick
import Zorna.Kit
import Zorna.Navigation

GenericInfoVerticalLayoutModal {
    frame: look
    contentLayout: rows

    ModalFrame {
        id: look
        Column { id: rows; width: parent.width; spacing: Theme.small }
    }
}
