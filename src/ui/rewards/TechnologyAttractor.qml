import QtQuick
import Zorna.Rewards

// Technologies that the player gets fly to what this stands in: `TechnologyAttractor { type: "ship" }`.
TechnologyAttractorBase {
    anchors.fill: parent
    onArrived: pulse.start()

    BlingBlingReceiveEffect { id: pulse; target: parent }
}
