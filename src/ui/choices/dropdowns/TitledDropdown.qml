import QtQuick
import Zorna.Choices
import Zorna.Kit

// A dropdown with what it chooses above it.
Item {
    readonly property alias field: box
    readonly property alias headline: title
    property alias headlineKey: title.textKey

    implicitWidth: box.implicitWidth
    implicitHeight: box.y + box.implicitHeight

    WholeText {
        id: title
        width: parent.width
        color: Theme.label
        size: Theme.detailSize
        Accessible.ignored: true
    }
    LocalizedDropdown {
        id: box
        y: title.text ? title.height + Theme.tiny : 0
        width: parent.width
        Accessible.name: [title.text || name, caption].filter(Boolean).join(", ")
    }
}
