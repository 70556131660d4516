#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "api/requests/OrdersAsShown.h"
#include "core/enums/Lifeforms.h"

namespace zorna {

class LifeformEndpoints;
class LifeformsModel;
class PlanetController;
class PlanetModel;
class PlayerController;
struct LifeformResearchTier;
struct LifeformResearchTiersResponse;
struct LifeformResponse;
struct LifeformTechtreeSelectOptionResponse;

/// The life on the current planet and what it researches. When a result comes, the models hold all that has changed.
class LifeformController final : public Controller {
public:
    LifeformController(ICancellationTokenFactory& tokens, LifeformEndpoints& api, LifeformsModel& model,
        const PlanetModel& planet, PlanetController& planets, PlayerController& players);

    /// `Unknown` takes the planet's lifeform away.
    Observable<LifeformResponse> ToggleLifeFormActivation(LifeformTypes lifeform);
    Observable<LifeformResearchTiersResponse> GetLifeFormResearchTiers();
    /// Reads what can be chosen for a free slot.
    Observable<LifeformTechtreeSelectOptionResponse> GetTechTreeSlotOptions(LifeformTierTypes tier, std::int32_t slot);
    /// Fills a free slot. `lifeform` is only for what artifacts buy.
    Observable<LifeformResponse> SetTechTreeSlot(LifeformTierTypes tier, std::int32_t slot,
        LifeformTechtreeSlotSelectionOptionTypes option, LifeformTypes lifeform = LifeformTypes::Unknown);
    /// Frees all slots of a tier, for no other price than the one that the player has read, in Dide Zizara; 0 for a
    /// free reset.
    Observable<LifeformResponse> ResetTechTree(LifeformTierTypes tier, std::int64_t price);
    /// Brings back the technologies that the tier had before its last reset.
    Observable<LifeformResponse> RestoreTechtree(LifeformTierTypes tier);

private:
    /// Sends an order for a tier. If its answer is lost, `isDone` tells from the look of the tier whether it was done.
    Observable<LifeformResponse> ChangeTier(LifeformTierTypes tier, std::function<ApiTask(std::stop_token)> call,
        std::function<bool(const LifeformResearchTier&)> isDone, const Subject<LifeformResponse>& result = {});

    LifeformEndpoints& m_api;
    LifeformsModel& m_model;
    const PlanetModel& m_planet;
    PlanetController& m_planets;
    PlayerController& m_players;
    AnswersInOrder m_answers;
    OrdersAsShown m_orders;
};

}  // namespace zorna
