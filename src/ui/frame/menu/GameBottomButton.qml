import QtQuick
import Zorna.Frame
import Zorna.Marks

GameBottomButtonBase {
    id: button

    property alias panel: link.panel

    screen: ScreenLink { id: link }
    type: link.button
    label: face.caption
    Accessible.name: face.caption.text

    MenuFace {
        id: face
        control: button
        sprite: link.sprite
        textKey: link.textKey
        current: !button.interactable
    }
    ActionHighlighter { parent: face.pill; screens: [button.panel]; active: button.interactable }
}
