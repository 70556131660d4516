#include "shop/controllers/Gains.h"

#include "core/enums/Shop.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"

namespace zorna {

std::vector<Observable<Unit>> Gains::Refresh(RewardType gained) const {
    switch (gained) {
        case RewardType::Resources:
            return {m_planets.UpdateCurrentPlanet().AsUnit(), m_players.UpdatePlayer().AsUnit()};
        case RewardType::Item:
            return {m_planets.UpdateCurrentPlanet().AsUnit(), m_players.UpdatePlayer().AsUnit(),
                m_players.UpdateInventoryItems().AsUnit()};
        case RewardType::Technology:
            return {m_planets.UpdateTechnologies().AsUnit()};
        case RewardType::Officer:
            return {m_planets.RefreshPlanetAndTechnologyData().AsUnit()};
        default:
            return {};
    }
}

}  // namespace zorna
