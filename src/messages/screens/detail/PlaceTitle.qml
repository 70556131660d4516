import QtQuick
import Zorna.Cells
import Zorna.Kit

// Where something happened. A tap leads there in the galaxy.
CoordinatesLinkBase {
    id: link

    property alias text: title.text

    implicitHeight: Math.max(Theme.touch - Theme.medium, title.height)
    Accessible.name: text
    Accessible.role: Accessible.Link

    FocusRing { anchors.margins: -4 }
    Title {
        id: title
        width: Math.min(implicitWidth, link.width - 28)
        font.pixelSize: Theme.dialogTitleSize
        lineHeight: 1.15
    }
    Icon {
        x: title.contentWidth + Theme.small
        anchors.verticalCenter: title.verticalCenter
        visible: link.place && link.enabled
        glyph: Glyphs.location
        color: Theme.chosen
        size: 16
        opacity: link.pressed ? 0.6 : 1
    }
}
