#pragma once

#include "api/records/TechnologyAmounts.h"
#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/time/Clock.h"

namespace zorna {

class FleetEndpoints;
class INavigation;
class JumpGateModel;
class PlanetController;
class PlanetModel;
class SignalBus;
class TechnologyModel;
struct JumpGateResponse;
struct JumpGateTargets;

/// Keeps the jump gate of the current moon fresh and sends ships through it.
class JumpGateController final : public Controller {
public:
    JumpGateController(ICancellationTokenFactory& tokens, FleetEndpoints& api, SignalBus& signalBus,
        PlanetController& planets, const TechnologyModel& technologies, const PlanetModel& planet, JumpGateModel& model,
        INavigation& navigation);

    /// Only the answer to the last call counts.
    Observable<SuccessOrError<JumpGateTargets>> RefreshJumpGateStatus();
    /// Ships have come or gone: the gate may not be as ready as it was.
    void Doubt();
    /// Opens the gate's screen, or says why it stays closed.
    std::optional<Localizable> PrepareJump();
    /// The gate and the ships that stay are fresh before the result comes.
    Observable<JumpGateResponse> Jump(std::int64_t targetSpaceObjectId, const std::vector<Ship>& ships);

private:
    void Keep(const JumpGateTargets& targets);
    void LookAfter(TimePoint cooldown);

    FleetEndpoints& m_api;
    PlanetController& m_planets;
    const TechnologyModel& m_technologies;
    const PlanetModel& m_planet;
    JumpGateModel& m_model;
    INavigation& m_navigation;
    AnswersInOrder m_answers;
    Subscription m_nextLook;
    TimePoint m_nextCheck;
};

}  // namespace zorna
