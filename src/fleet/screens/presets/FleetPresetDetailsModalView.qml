import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Navigation

// All ships of a preset.
GenericInfoVerticalLayoutModal {
    id: modal

    property var ships: []

    frame: look
    contentLayout: rows

    ModalFrame {
        id: look
        Column {
            id: rows
            width: parent.width
            Repeater { model: modal.ships; UnitRow { width: rows.width; unit: modelData } }
        }
    }
}
