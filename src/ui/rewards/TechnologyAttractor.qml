import QtQuick
import Zorna.Rewards

// Lets technologies that the player gets fly to the item around it: `TechnologyAttractor { type: "ship" }`.
TechnologyAttractorBase {
    anchors.fill: parent
    onArrived: pulse.start()

    BlingBlingReceiveEffect { id: pulse; target: parent }
}
