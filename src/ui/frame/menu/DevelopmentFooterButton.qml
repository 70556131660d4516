import QtQuick
import Zorna.Frame
import Zorna.Marks

DevelopmentFooterButtonBase {
    id: button

    property alias panel: link.panel

    screen: ScreenLink { id: link }
    Accessible.name: face.caption.text
    Accessible.checkable: true
    Accessible.checked: face.current

    MenuFace {
        id: face
        control: button
        sprite: link.sprite
        textKey: link.textKey
        current: !button.interactable
    }
    ActionHighlighter { parent: face.pill; screens: [button.panel]; active: !face.current }
}
