#include "planet/controllers/CatchUp.h"

#include <algorithm>

#include "api/interceptors/NotSent.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/FrameLoop.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/connectivity/INetworkProvider.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kFirstPause = 1s;
constexpr Milliseconds kLongestPause = 30s;

}  // namespace

CatchUp::CatchUp(SignalBus& signalBus, INetworkProvider& network, PlayerController& players, PlanetController& planets,
    const PlayerModel& player, const PlanetModel& planet)
    : m_network(network)
    , m_players(players)
    , m_planets(planets)
    , m_player(player)
    , m_planet(planet) {
    signalBus.Subscribe<StaticDataLoaded>([this](const auto&) { Begin(); }).AddTo(m_lifetime);
    signalBus.Subscribe<StaticDataDiscarded>([this](const auto&) { End(); }).AddTo(m_lifetime);
    signalBus
        .Subscribe<ConnectivityChanged>([this](const ConnectivityChanged& change) {
            if (change.Connected && m_isRunning && !m_isUpToDate) {
                Ask();
            }
        })
        .AddTo(m_lifetime);
    WhenAny(player.CurrentSpaceObjectId(), planet.IsSwitchingPlanets)
        .Subscribe([this](const Unit&) {
            if (m_isUpToDate && (IsTorn() || HasMissedSwitch())) {
                Doubt();
            }
        })
        .AddTo(m_lifetime);
}

std::int64_t CatchUp::ShownId() const { return m_planet.CurrentSpaceObjectId(); }

/// False also while the player goes to another planet, as an order may have been given before or after the server hears
/// of that.
bool CatchUp::IsSure() const { return m_isSure && !m_planet.IsSwitchingPlanets.Value(); }

bool CatchUp::IsTorn() const {
    return m_isRunning && !m_planet.IsSwitchingPlanets.Value() && m_player.Player().Value() &&
           m_player.CurrentSpaceObjectId().Value() != ShownId();
}

bool CatchUp::HasMissedSwitch() const {
    const std::int64_t last = m_planet.PlanetSwitchState.CurrentPlanetId;
    return m_isRunning && !m_planet.IsSwitchingPlanets.Value() && last != PlanetSwitchState::InvalidPlanetId &&
           last != ShownId();
}

/// Begins or goes on after a pause. The first time everything has just been read; later all of it is in doubt.
void CatchUp::Begin() {
    m_isRunning = true;
    if (std::exchange(m_hasBegun, true)) {
        Doubt();
    }
}

void CatchUp::End() {
    m_isRunning = false;
    m_asking.Dispose();
}

void CatchUp::Doubt() {
    m_isUpToDate = false;
    m_isSure = false;
    m_pause = kFirstPause;
    if (m_isRunning) {
        // At the end of the frame it shows whether the app is on its way out.
        m_asking = EndOfFrame().Subscribe([this](std::int64_t) { Ask(); });
    }
}

void CatchUp::Ask() {
    if (!m_network.IsConnected()) {
        return;
    }
    const auto all = WhenAll(m_players.UpdatePlayer(), m_planets.UpdateBuildList(), m_planets.UpdateTechnologies(),
        m_planets.UpdateFleetOperations());
    m_asking = FirstOrNone(all).Subscribe([this, before = ShownId()](const auto& results) {
        const bool isAllThere =
            results && std::apply([](const auto&... result) { return (result.IsSuccess() && ...); }, *results);
        if (isAllThere && before != ShownId()) {
            Ask();
        } else if (!isAllThere || IsTorn()) {
            AskLater();
        } else {
            m_isSure = true;
            m_isUpToDate = true;
        }
    });
}

void CatchUp::AskLater() {
    const Milliseconds pause = m_pause;
    m_pause = std::min(2 * pause, kLongestPause);
    m_asking = Timer(pause).Subscribe([this](std::int64_t) { Ask(); });
}

Task<ICommandedPlanet::Told> CatchUp::BeSure(std::stop_token token) {
    if (!m_network.IsConnected()) {
        co_return Told::No;
    }
    const TaskSource<Told> told;
    const auto planet = m_planets.UpdateCurrentPlanetFor(token, [told] { told.SetResult(Told::WhyNot); });
    const auto asking = FirstOrNone(planet).Subscribe(
        [told](const auto& result) { told.SetResult(result && result->IsSuccess() ? Told::Yes : Told::No); });
    const auto patience = Clock::Current().After(kBeforeSending, [told] { told.SetResult(Told::No); });
    const std::stop_callback onCancel(token, [told] { told.SetCancelled(); });
    const Told answer = co_await told.GetTask();
    if (answer == Told::Yes) {
        m_isSure = true;
        m_told.Renew();
    }
    co_return answer;
}

}  // namespace zorna
