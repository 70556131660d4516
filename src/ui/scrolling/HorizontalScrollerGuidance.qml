import QtQuick
import Zorna.Kit
import Zorna.Scrolling

HorizontalScrollerGuidanceBase {
    id: guidance

    component Arrow: Icon {
        property bool shown

        anchors.verticalCenter: parent.verticalCenter
        visible: opacity > 0
        opacity: shown ? 1 : 0
        size: Theme.titleSize
        color: Theme.chosen
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
        // It may stand on what can be moved.
        Rectangle { anchors.centerIn: parent; z: -1; width: 2 * Theme.large + 4; height: width; radius: width / 2; color: Theme.surface }
    }

    Arrow { anchors.left: parent.left; shown: guidance.leadsLeft; glyph: Glyphs.back }
    Arrow { anchors.right: parent.right; shown: guidance.leadsRight; glyph: Glyphs.forward }
}
