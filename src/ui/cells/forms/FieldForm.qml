import QtQuick
import Zorna.Forms
import Zorna.Inputs
import Zorna.Kit

// A field with a button of its own: `FieldForm { labelKey: "Profile.NewName"; buttonKey: "PlanetSettings.Rename" }`.
FormBase {
    id: form

    property alias field: input.field
    property alias labelKey: input.labelKey
    property alias buttonKey: send.textKey
    property alias role: send.role
    property alias busy: send.busy
    // Where field and button do not fit beside each other, the button stands below.
    readonly property bool isTight: width - send.implicitWidth - Theme.small < 150 * Theme.textScale
    readonly property real beside: send.visible && !isTight ? send.width + Theme.small : 0

    implicitWidth: 320
    implicitHeight: input.height + (isTight && send.visible ? send.height + Theme.small : 0)
    button: send

    PlainInput { id: input; width: form.width - form.beside }
    TextButton {
        id: send
        x: form.isTight ? 0 : form.width - width
        y: form.isTight ? input.height + Theme.small : 0
        width: form.isTight ? form.width : implicitWidth
        height: field.height
    }
}
