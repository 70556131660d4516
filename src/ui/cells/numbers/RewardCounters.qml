import QtQuick
import Zorna.Cells
import Zorna.Images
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

            readonly property real cell: Math.min(72, view.width / (view.counters.length + view.places.length))

            Repeater {
                model: view.counters.length
                ResourceCell {
                    width: row.cell
                    resource: view.counters[index]
                    interactable: false
                    reasonKey: ""
                    activeFocusOnTab: false
                    Accessible.role: Accessible.StaticText
                    ResourceAttractor { type: view.counters[index].type }
                }
            }
            Repeater {
                model: view.places
                Item {
                    width: row.cell
                    height: Theme.touch
                    Sprite { anchors.centerIn: parent; name: modelData.sprite; size: 24; color: Theme.heading }
                    TechnologyAttractor { type: modelData.type }
                }
            }
        }
    }
}
