#include "galaxy/models/GalaxyViewModel.h"

#include "planet/models/PlanetModel.h"

namespace zorna {

GalaxyViewModel::GalaxyViewModel(const PlanetModel& planet) {
    planet.IsSwitchingPlanets.WhenTrue().Subscribe([this](bool) { Reset(); }).AddTo(m_lifetime);
}

}  // namespace zorna
