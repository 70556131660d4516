import QtQuick
import Zorna.Inputs
import Zorna.Kit

// A number that can be typed, with a step at each side of it.
NumberSelectorBase {
    id: selector

    // The name of what is counted: above the number or, where there is no room for that, only for screen readers.
    property alias textKey: caption.textKey
    property bool captioned: true

    implicitHeight: Math.max(54, Math.round(3.5 * Theme.textSize))
    number: number

    component Step: IconButton {
        width: Math.min(Theme.touch, selector.width * 0.3)
        height: selector.height
        background: "transparent"
        color: Theme.chosen
        glyphSize: Theme.textSize
        Accessible.name: caption.text + " " + name
    }

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: Theme.surface
        border {
            width: number.editor.activeFocus ? 2 : 1
            color: number.editor.activeFocus ? Theme.chosen : Theme.hairline
        }
    }
    AmountInput {
        id: number
        anchors {
            left: less.right
            right: more.left
            top: parent.top
            bottom: parent.bottom
            topMargin: selector.captioned ? caption.height + 2 : 0
        }
        // The field has margins of its own, which are not needed between the steps.
        anchors { leftMargin: -Theme.medium; rightMargin: -Theme.medium }
        centered: true
        canBeNegative: false
        canBeEmpty: selector.goesRound
        defaultValue: 1
        nameKey: selector.textKey
        face.visible: false
        editor.font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
    }
    Figure {
        id: caption
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.small }
        color: Theme.label
        visible: selector.captioned
        font { family: Theme.fontFamily; pixelSize: Theme.labelSize }
        Accessible.ignored: true
    }
    Step {
        id: less
        glyph: selector.goesRound ? Glyphs.back : Glyphs.remove
        nameKey: "Amount.Less"
        interactable: selector.canShrink
        reasonKey: "Reason.IsLeast"
        onClicked: selector.Decrement()
    }
    Step {
        id: more
        anchors.right: parent.right
        glyph: selector.goesRound ? Glyphs.forward : Glyphs.add
        nameKey: "Amount.More"
        interactable: selector.canGrow
        reasonKey: "Reason.IsMost"
        onClicked: selector.Increment()
    }
}
