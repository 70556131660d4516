import QtQuick
import Zorna.Kit
import Zorna.Navigation
import Zorna.Widgets

WidgetConfigurationModal {
    id: modal

    frame: look
    place: place

    ModalFrame {
        id: look
        leftGlyph: modal.isValid ? Glyphs.check : Glyphs.warning
        leftColor: modal.isValid ? Theme.good : Theme.warning
        leftNameKey: modal.isValid ? "General.ValidConfiguration" : "General.InvalidConfiguration"
        buttons: TextButton {
            textKey: "Generic.Ok"
            role: modal.isValid ? TextButton.Role.Main : TextButton.Role.Plain
            onClicked: look.closeButton.Click()
        }

        Item {
            id: place
            width: parent.width
            height: children.length ? children[0].implicitHeight : 0
        }
    }
}
