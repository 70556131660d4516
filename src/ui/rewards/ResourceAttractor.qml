import QtQuick
import Zorna.Rewards

// Resources that the player gets fly to what this stands in: `ResourceAttractor { type: "metal" }`.
ResourceAttractorBase {
    anchors.fill: parent
    onArrived: pulse.start()

    BlingBlingReceiveEffect { id: pulse; target: parent }
}
