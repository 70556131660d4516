import QtQuick
import Zorna.Cells
import Zorna.Kit

// Somebody whom a report names. A press leads to his profile.
Figure {
    id: who

    property personFace person

    text: person.name
    color: person.known && enabled ? Theme.chosen : Theme.label
    font { family: Theme.fontFamily; pixelSize: Theme.detailSize; underline: link.hovered || link.activeFocus }
    Accessible.ignored: true

    PersonLink {
        id: link
        anchors.fill: parent
        person: who.person
        Accessible.role: Accessible.Link
        Accessible.name: who.text
    }
}
