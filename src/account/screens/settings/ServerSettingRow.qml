import QtQuick
import Zorna.Images
import Zorna.Kit

// A rule of the universe. Its words say "Galaxies: 9"; here the value stands at the end of the line.
Item {
    id: rule

    property var entry
    property bool off: false
    property bool last: false
    readonly property var parts: words.text.split(/\s*[:：]\s*/)
    readonly property bool hasValue: entry.parameters.length > 0 && parts.length === 2

    width: parent ? parent.width : 0
    implicitHeight: Math.max(43, what.height + Theme.large)
    Accessible.role: Accessible.StaticText
    Accessible.name: words.text

    Label { id: words; visible: false; textKey: rule.entry.textKey; parameters: rule.entry.parameters }
    Sprite {
        id: sign
        anchors.verticalCenter: parent.verticalCenter
        name: rule.entry.sprite
        size: 22
        color: rule.off ? Theme.off : Theme.chosen
    }
    Label {
        id: what
        anchors {
            left: sign.right
            leftMargin: 14
            right: end.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        text: rule.hasValue ? rule.parts[0] : words.text
        color: rule.off ? Theme.label : Theme.text
        lineHeight: 1.1
    }
    Row {
        id: end
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        Figure {
            visible: rule.hasValue
            text: rule.hasValue ? rule.parts[1] : ""
            color: Theme.heading
            font.weight: Font.DemiBold
        }
        Icon {
            visible: rule.entry.parameters.length === 0
            glyph: rule.off ? Glyphs.close : Glyphs.check
            size: 14
            color: rule.off ? Theme.off : Theme.good
        }
    }
    Rectangle {
        anchors { left: what.left; right: parent.right; bottom: parent.bottom }
        visible: !rule.last
        height: 1
        color: Theme.hairline
    }
}
