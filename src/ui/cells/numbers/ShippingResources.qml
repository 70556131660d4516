import QtQuick
import Zorna.Cells

ShippingResourcesBase {
    id: all

    implicitHeight: cells.height

    Row {
        id: cells
        Repeater {
            model: all.resources
            ResourceCell { width: all.width / 4; resource: modelData; interactable: false; reasonKey: "" }
        }
    }
}
