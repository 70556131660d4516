import QtQuick
import Zorna.Choices

DropdownBase {
    property alias field: look.field
    property alias headlineKey: look.headlineKey

    implicitWidth: look.implicitWidth
    implicitHeight: look.implicitHeight
    dropdown: look.field
    headline: look.headline

    TitledDropdown { id: look; width: parent.width }
}
