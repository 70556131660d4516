import QtQuick
import Zorna.Choices
import Zorna.Kit
import Zorna.Profile

DashboardDropdownBase {
    id: row

    width: parent ? parent.width : 0
    implicitHeight: choice.height
    dropdown: choice

    DataDropdown {
        id: choice
        width: parent.width - (row.filled ? Theme.touch + Theme.small : 0)
        field { placeholderKey: "PlayerProfileEditPanel.Dashboard.Add"; nameKey: "PlayerProfileEditPanel.Dashboard" }
    }
    IconButton {
        anchors { right: parent.right; verticalCenter: choice.verticalCenter }
        visible: row.filled
        glyph: Glyphs.close
        glyphSize: 15
        color: Theme.hostileText
        background: "transparent"
        nameKey: "Generic.Delete"
        Accessible.name: name + ", " + choice.field.caption
        onClicked: row.Remove()
    }
}
