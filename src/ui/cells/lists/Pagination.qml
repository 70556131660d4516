import QtQuick
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists

PaginationBase {
    id: pager

    // A step past the last page leads to the first, and back.
    property bool wraps: false
    readonly property real arrowWidth: Math.min(Theme.touch, (width - number.width - of.width) / 4)

    implicitWidth: 4 * Theme.touch + number.width + of.width
    implicitHeight: Theme.touch
    number: number

    component Arrow: IconButton {
        property int target
        property bool leadsBack: false

        width: pager.arrowWidth
        background: "transparent"
        interactable: target >= 1 && target <= pager.pages && target !== pager.page
        reasonKey: leadsBack ? "Reason.FirstPage" : "Reason.LastPage"
        onClicked: pager.Choose(target)
    }

    Row {
        anchors.centerIn: parent

        Arrow { glyph: Glyphs.first; nameKey: "Pager.First"; target: 1; leadsBack: true }
        Arrow {
            glyph: Glyphs.back
            nameKey: "Pager.Previous"
            leadsBack: true
            target: pager.wraps && pager.page === 1 ? pager.pages : pager.page - 1
        }
        AmountInput {
            id: number
            width: Math.max(52, numberWidth + 2 * Theme.large)
            height: Theme.touch
            centered: true
            canBeNegative: false
            canBeZero: true
            nameKey: "Pager.Page"
        }
        Figure {
            id: of
            anchors.verticalCenter: parent.verticalCenter
            leftPadding: Theme.small
            textKey: "Pager.Of"
            parameters: [pager.pages]
            color: Theme.label
        }
        Arrow {
            glyph: Glyphs.forward
            nameKey: "Pager.Next"
            target: pager.wraps && pager.page === pager.pages ? 1 : pager.page + 1
        }
        Arrow { glyph: Glyphs.last; nameKey: "Pager.Last"; target: pager.pages }
    }
}
