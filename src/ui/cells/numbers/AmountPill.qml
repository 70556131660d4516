import QtQuick
import Zorna.Inputs
import Zorna.Kit

// A number at the end of a row, which the player edits with a tap. It is dark while it is 0.
AmountInput {
    id: pill

    readonly property bool lit: value > 0

    implicitWidth: Math.max(92 * Math.max(1, Theme.textScale * 0.9), numberWidth + 2 * Theme.large + Theme.tiny)
    implicitHeight: Theme.touch
    canBeNegative: false
    canBeZero: true
    canBeEmpty: false
    editor.color: lit ? Theme.heading : Theme.label
    face.color: lit ? Theme.plainFace : Qt.alpha(Theme.hairline, 0.3)
    face.border.width: editor.activeFocus ? 2 : 0
}
