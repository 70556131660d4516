import QtQuick
import Zorna.Galaxy
import Zorna.Inputs
import Zorna.Kit

// Steps at both sides of a number that can be typed.
NumberSelectorBase {
    id: selector

    property alias textKey: name.textKey

    implicitHeight: Math.max(54, Math.round(3.5 * Theme.textSize))
    number: number

    component Step: Pressable {
        property alias glyph: sign.glyph
        width: Math.min(Theme.touch, selector.width * 0.3)
        height: selector.height
        Accessible.name: name.text + " " + name
        FocusRing {}
        Icon { id: sign; anchors.centerIn: parent; size: Theme.textSize; color: Theme.chosen; scale: parent.pressed ? 0.8 : 1 }
    }

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: Theme.surface
        border { width: number.editor.activeFocus ? 2 : 1; color: number.editor.activeFocus ? Theme.chosen : Theme.hairline }
    }
    AmountInput {
        id: number
        anchors { left: less.right; right: more.left; top: parent.top; bottom: parent.bottom; topMargin: name.height + 2 }
        // Its own margins are not needed between the steps.
        anchors { leftMargin: -Theme.medium; rightMargin: -Theme.medium }
        centered: true
        canBeNegative: false
        nameKey: selector.textKey
        face.visible: false
        editor.font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
    }
    Figure { id: name; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.small } color: Theme.label; font { family: Theme.fontFamily; pixelSize: Theme.labelSize } Accessible.ignored: true }
    Step { id: less; glyph: Glyphs.back; nameKey: "Pager.Previous"; onClicked: selector.Decrement() }
    Step { id: more; anchors.right: parent.right; glyph: Glyphs.forward; nameKey: "Pager.Next"; onClicked: selector.Increment() }
}
