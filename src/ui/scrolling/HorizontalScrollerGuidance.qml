import QtQuick
import Zorna.Kit
import Zorna.Scrolling

HorizontalScrollerGuidanceBase {
    id: guidance

    // Whether a press on an arrow leads on. Otherwise the press goes to what is behind the arrow.
    property bool canBePressed: false

    component Arrow: Pressable {
        id: arrow

        property bool shown
        property alias glyph: sign.glyph

        anchors.verticalCenter: parent.verticalCenter
        width: Theme.touch
        height: Theme.touch
        enabled: guidance.canBePressed
        visible: opacity > 0
        opacity: shown ? 1 : 0
        nameKey: "Tutorial.ShowNextTask"
        Accessible.name: name
        Accessible.ignored: !guidance.canBePressed
        onClicked: guidance.Followed()
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }

        // A ground for the arrow, which may stand in front of something that moves.
        Rectangle {
            anchors.centerIn: parent
            width: 2 * Theme.large + 4
            height: width
            radius: width / 2
            color: arrow.pressed || arrow.hovered ? Theme.hairline : Theme.surface
        }
        Icon { id: sign; anchors.centerIn: parent; size: Theme.titleSize; color: Theme.chosen }
        FocusRing {}
    }

    Arrow { anchors { left: parent.left; leftMargin: -Theme.medium } shown: guidance.leadsLeft; glyph: Glyphs.back }
    Arrow {
        anchors { right: parent.right; rightMargin: -Theme.medium }
        shown: guidance.leadsRight
        glyph: Glyphs.forward
    }
}
