import QtQuick
import Zorna.Rewards

// Lets resources that the player gets fly to the item around it: `ResourceAttractor { type: "metal" }`.
ResourceAttractorBase {
    anchors.fill: parent
    onArrived: pulse.start()

    BlingBlingReceiveEffect { id: pulse; target: parent }
}
