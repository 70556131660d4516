import QtQuick
import Zorna.Inputs
import Zorna.Kit

ShowHidePasswordBase {
    id: eye

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    nameKey: input && input.content === InputFieldBase.Password ? "Input.ShowPassword" : "Input.HidePassword"
    Accessible.name: name

    Icon {
        anchors.centerIn: parent
        glyph: eye.passwordIcon
        color: eye.activeFocus ? Theme.chosen : eye.pressed || eye.hovered ? Theme.heading : Theme.label
    }
}
