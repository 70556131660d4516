import QtQuick
import Zorna.Kit
import Zorna.Marks

WayToMarkBase {
    id: way

    // The arrow stands between the words and the numbers of the line that it covers.
    x: 0.6 * (parent.width - width)
    y: leadsUp ? Theme.small : parent.height - height - Theme.small
    z: 1
    width: Theme.touch
    height: Theme.touch
    visible: false
    nameKey: "Tutorial.ShowNextTask"
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: way.pressed || way.hovered ? Theme.hairline : Theme.raised
    }
    Icon { anchors.centerIn: parent; glyph: way.leadsUp ? Glyphs.arrowUp : Glyphs.arrowDown; color: Theme.heading }
    CallToActionOverlay {}
    FocusRing {}
}
