import QtQuick
import Zorna.Frame
import Zorna.Marks

GameBottomButtonBase {
    id: button

    property alias panel: link.panel
    // What is new there.
    property string news

    panels: [panel]
    screen: ScreenLink { id: link }
    type: link.button
    label: face.caption
    Accessible.name: [face.caption.text, news].filter(Boolean).join(", ")
    Accessible.checkable: true
    Accessible.checked: current

    MenuFace {
        id: face
        control: button
        sprite: link.sprite
        textKey: link.textKey
        current: button.current
    }
    called: way.marks
    ActionHighlighter { id: way; parent: face.pill; screens: button.panels; active: !button.current }
}
