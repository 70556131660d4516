import QtQuick
import Zorna.Inputs
import Zorna.Kit

ShowHidePasswordBase {
    id: eye

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    nameKey: passwordShown ? "Input.HidePassword" : "Input.ShowPassword"
    Accessible.name: name

    Icon {
        anchors.centerIn: parent
        glyph: eye.passwordIcon
        color: eye.activeFocus ? Theme.chosen : eye.pressed || eye.hovered ? Theme.heading : Theme.label
    }
}
