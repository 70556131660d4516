import QtQuick
import Zorna.Inputs
import Zorna.Kit

// Steps at both sides of a number that can be typed.
NumberSelectorBase {
    id: selector

    // What it counts, for those who see it and, where there is no room for a caption, for those who hear it.
    property alias textKey: caption.textKey
    property bool captioned: true
    readonly property alias more: more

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
        // Its own margins are not needed between the steps.
        anchors { leftMargin: -Theme.medium; rightMargin: -Theme.medium }
        centered: true
        canBeNegative: false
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
