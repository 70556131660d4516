import QtQuick
import Zorna.Forms
import Zorna.Kit

// A setting that is on or off. The whole row is its switch.
SettingRow {
    id: row

    readonly property alias toggle: toggle
    // The name of the setting that the switch edits.
    property alias setting: toggle.objectName

    named: true

    Pressable {
        parent: row
        z: -1
        anchors.fill: parent
        interactable: toggle.interactable
        reasonKey: toggle.reasonKey
        activeFocusOnTab: false
        Accessible.ignored: true
        onClicked: toggle.Click()
    }
    ToggleButton {
        id: toggle
        nameKey: row.textKey
        Accessible.name: [name, row.detail].filter(Boolean).join(", ")
    }
}
