import QtQuick
import Zorna.Cells

ShippingResourcesBase {
    id: all

    implicitHeight: cells.height

    Row {
        id: cells
        Repeater {
            model: all.resources
            ResourceCell {
                width: all.width / all.resources.length
                resource: modelData
                interactable: false
                reasonKey: ""
            }
        }
    }
}
