import QtQuick
import Zorna.Kit
import Zorna.Scrolling
import Zorna.Simulator

CombatSimulator {
    id: view

    readonly property real edge: Theme.edgeOf(width, 1.2)

    Shade {}
    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        clip: true
        content: Column {
            width: scroll.width
            topPadding: Theme.small
            bottomPadding: Theme.huge
            spacing: Theme.medium

            Repeater {
                model: [CombatOutcomeBase.Victory, CombatOutcomeBase.Draw, CombatOutcomeBase.Lost]
                CombatOutcome { x: view.edge; width: view.width - 2 * x; type: modelData }
            }
        }
        ScrollBar {}
    }
}
