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

    Label {
        id: title
        width: parent.width
        color: Theme.label
        font.pixelSize: Theme.detailSize
        lineHeight: 1
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
    }
    LocalizedDropdown {
        id: box
        y: title.text ? title.height + Theme.tiny : 0
        width: parent.width
    }
}
