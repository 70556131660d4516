import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Rewards

// The counters that rewards fly to, on screens without the planet's resources above them.
RewardCountersBase {
    id: view

    implicitWidth: 320
    implicitHeight: row.height

    UnifiedTextGroup {
        anchors.centerIn: parent
        width: row.width
        height: row.height

        Row {
            id: row
            Repeater {
                model: view.counters.length
                ResourceCell {
                    width: Math.min(72, view.width / view.counters.length)
                    resource: view.counters[index]
                    interactable: false
                    reasonKey: ""
                    activeFocusOnTab: false
                    ResourceAttractor { type: view.counters[index].type }
                }
            }
        }
    }
}
