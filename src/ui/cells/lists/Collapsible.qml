import QtQuick
import Zorna.Lists

// A section that folds under its name. Several in one `ToggleGroup { allowSwitchOff: true }` are an accordion: opening
// one closes the others.
Column {
    id: section

    default property alias content: flyOut.content
    property alias titleKey: head.titleKey
    property alias value: head.value
    property alias open: head.isOn
    property alias group: head.group
    property alias head: head

    AccordionGroupEntry { id: head; width: parent.width }
    VerticalFlyOut { id: flyOut; width: parent.width; shown: head.isOn }
}
