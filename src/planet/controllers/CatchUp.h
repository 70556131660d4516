#pragma once

#include "api/interceptors/ICommandedPlanet.h"
#include "core/streams/Subscription.h"
#include "core/time/JustTold.h"

namespace zorna {

class INetworkProvider;
class PlanetController;
class PlanetModel;
class PlayerController;
class PlayerModel;
class SignalBus;

/// Brings the game back to what the server knows. After a command without an answer and after a pause nobody can tell
/// what has happened there: the player, the planet and its queues are read anew, until all of it is there.
class CatchUp final : public ICommandedPlanet {
public:
    CatchUp(SignalBus& signalBus, INetworkProvider& network, PlayerController& players, PlanetController& planets,
        const PlayerModel& player, const PlanetModel& planet);

    std::int64_t ShownId() const override;
    void Doubt() override;
    bool IsSure() const override;
    bool IsJustTold() const override { return IsSure() && m_told.IsTrue(); }
    Task<Told> BeSure(std::stop_token token) override;

private:
    void Begin();
    void End();
    void Ask();
    void AskLater();
    /// The player's record names another planet than the one that is shown.
    bool IsTorn() const;
    /// The last switch led to another planet than the one that is shown: what came after it was lost.
    bool HasMissedSwitch() const;

    INetworkProvider& m_network;
    PlayerController& m_players;
    PlanetController& m_planets;
    const PlayerModel& m_player;
    const PlanetModel& m_planet;
    bool m_hasBegun = false;
    bool m_isRunning = false;
    bool m_isUpToDate = true;
    /// It is certain which planet the server holds for the current one.
    bool m_isSure = true;
    JustTold m_told;
    Milliseconds m_pause{};
    Subscription m_asking;
    Lifetime m_lifetime;
};

}  // namespace zorna
