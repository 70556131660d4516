import QtQuick
import Zorna.Choices

DataDropdownBase {
    property alias field: look.field
    property alias headlineKey: look.headlineKey
    readonly property alias title: look.headline

    implicitWidth: look.implicitWidth
    implicitHeight: look.implicitHeight
    dropdown: look.field
    headline: look.headline

    TitledDropdown { id: look; width: parent.width }
}
