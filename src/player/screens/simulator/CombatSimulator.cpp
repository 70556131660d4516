#include "player/screens/simulator/CombatSimulator.h"

namespace zorna {

void CombatSimulator::UpdateHeader(BaseHeader& header) {
    BaseSubPanel::UpdateHeader(header);
    header.DetailTextField()->Localize("Simulator.FirstLook");
}

}  // namespace zorna

#include "moc_CombatSimulator.cpp"
