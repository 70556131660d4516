import QtQuick
import Zorna.Frame
import Zorna.Kit
import Zorna.Layouts
import Zorna.Marks

// A button from which entries come out on an arc, one for each of `panels`.
RadialFooterButtonBase {
    id: button

    property string sprite
    property alias textKey: face.textKey
    property alias panels: entries.model
    // What is new behind it.
    property string news

    radialLayout: fan
    opacity: darkened ? 0.35 : 1
    Accessible.name: [face.caption.text, news].filter(Boolean).join(", ")
    Accessible.checkable: true
    Accessible.checked: current
    Behavior on opacity { NumberAnimation { duration: Theme.quick } }

    MenuFace {
        id: face
        control: button
        sprite: button.openPanelSprite || button.sprite
        current: button.current || button.open
    }
    ActionHighlighter { parent: face.pill; screens: button.panels; active: !face.current }
    RadialLayoutGroup {
        id: fan

        property real unfolded: visible ? 1 : 0

        // The entries stand from left to right.
        reverseArrangement: true
        scale: 0.5 + 0.5 * unfolded
        opacity: unfolded
        Behavior on unfolded {
            enabled: fan.visible
            NumberAnimation { duration: Theme.calm; easing.type: Easing.OutBack }
        }

        Repeater {
            id: entries
            RadialPopUpButton { panel: modelData; z: -y }
        }
    }
}
