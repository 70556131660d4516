#include "fleet/controllers/JumpGateController.h"

#include "api/endpoints/FleetEndpoints.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/ServerDateTime.h"
#include "core/time/WhenDue.h"
#include "fleet/controllers/JumpGateResponse.h"
#include "fleet/models/JumpGateModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr auto kJumpGate = static_cast<std::int32_t>(BuildingTypes::JumpGate);
/// The gate is not read more often, however soon the server says that it is ready.
constexpr Milliseconds kBetweenChecks = 10s;

}  // namespace

JumpGateController::JumpGateController(ICancellationTokenFactory& tokens, FleetEndpoints& api, SignalBus& signalBus,
    PlanetController& planets, const TechnologyModel& technologies, const PlanetModel& planet, JumpGateModel& model,
    INavigation& navigation)
    : Controller(tokens)
    , m_api(api)
    , m_planets(planets)
    , m_technologies(technologies)
    , m_planet(planet)
    , m_model(model)
    , m_navigation(navigation) {
    signalBus.Subscribe<AllDataLoaded>([this](const auto&) { RefreshJumpGateStatus(); }).AddTo(m_lifetime);
    m_planet.IsSwitchingPlanets
        .Subscribe([this, isFirst = true](bool isSwitching) mutable {
            if (std::exchange(isFirst, false)) {
                return;
            }
            if (isSwitching) {
                m_answers.Outdate();
                m_nextLook.Dispose();
                m_model.JumpGate = JumpGateModel::State();
            } else {
                RefreshJumpGateStatus();
            }
        })
        .AddTo(m_lifetime);
}

Observable<SuccessOrError<JumpGateTargets>> JumpGateController::RefreshJumpGateStatus() {
    m_nextLook.Dispose();
    m_answers.Outdate();
    if (!m_planet.CurrentSpaceObject().Value()) {
        m_model.JumpGate = JumpGateModel::State();
        return {};
    }
    if (!m_model.IsOnMoon() || !m_model.IsJumpGatePresent()) {
        m_model.JumpGate = {m_model.IsOnMoon() ? JumpGateStatus::RequirementNotMet : JumpGateStatus::NotOnMoon};
        return {};
    }
    m_model.JumpGate.Change([](JumpGateModel::State& gate) {
        return std::exchange(gate.Status, JumpGateStatus::Updating) != JumpGateStatus::Updating;
    });
    const auto refreshing = Request<SuccessOrError<JumpGateTargets>>([this](std::stop_token ct) {
        return m_api.GetJumpGateTargetsAsync(kJumpGate, ct);
    }).Execute();
    const auto keep = m_answers.Newest([this](const std::optional<SuccessOrError<JumpGateTargets>>& gate) {
        if (IsSuccess(gate)) {
            Keep(gate->Success());
            return;
        }
        const bool isRefused = gate && gate->Error().IsRefusal();
        m_model.JumpGate = {.IsRefused = isRefused};
        if (!isRefused) {
            // A look that has brought no answer is repeated.
            m_nextLook = WhenDue(kBetweenChecks).Subscribe([this](Unit) { RefreshJumpGateStatus(); });
        }
    });
    FirstOrNone(refreshing).Subscribe(keep).AddTo(m_lifetime);
    return refreshing;
}

void JumpGateController::Doubt() {
    if (m_model.JumpGate->Status == JumpGateStatus::Available) {
        RefreshJumpGateStatus();
    }
}

/// A cooldown that is over by the client's clock counts as none.
void JumpGateController::Keep(const JumpGateTargets& targets) {
    const TimePoint now = ServerDateTime::UtcNow();
    const auto cooldown = targets.Cooldown.value_or(TimePoint()) > now ? targets.Cooldown : std::nullopt;
    m_model.JumpGate = {cooldown ? JumpGateStatus::Cooldown : JumpGateStatus::Available, cooldown, targets.Targets};
    if (cooldown) {
        LookAfter(*cooldown);
    }
}

void JumpGateController::LookAfter(TimePoint cooldown) {
    const TimePoint now = Clock::Current().UtcNow();
    const Milliseconds wait = std::max(cooldown - ServerDateTime::UtcNow(), m_nextCheck - now);
    if (wait > Milliseconds::zero()) {
        m_nextLook = WhenDue(wait).Subscribe([this, cooldown](Unit) { LookAfter(cooldown); });
    } else {
        m_nextCheck = now + kBetweenChecks;
        RefreshJumpGateStatus();
    }
}

std::optional<Localizable> JumpGateController::PrepareJump() {
    const JumpGateModel::State gate = m_model.JumpGate.Value();
    if (gate.Targets.empty()) {
        if (gate.Status != JumpGateStatus::Updating) {
            // The gate, or another one, may have been built just now.
            RefreshJumpGateStatus();
        }
        const bool isAnswered = gate.Status == JumpGateStatus::Available || gate.Status == JumpGateStatus::Cooldown ||
                                (gate.Status == JumpGateStatus::Unknown && gate.IsRefused);
        return Localizable(isAnswered ? "LOCA_STATION_JUMPGATES_NOT_READY" : "Generic.OneMoment");
    }
    if (m_technologies.ShipsMovableOnPlanet().empty()) {
        return Localizable("SendFleet.NoShipsError");
    }
    m_navigation.GoTo(Game_JumpGate);
    return std::nullopt;
}

Observable<JumpGateResponse> JumpGateController::Jump(
    std::int64_t targetSpaceObjectId, const std::vector<Ship>& ships) {
    const JsonObject jump{{"targetSpaceObjectId", targetSpaceObjectId}, {"technologies", ships}};
    return Request<JumpGateResponse>(
        [this, jump](std::stop_token ct) { return m_api.PostJumpGateAsync(kJumpGate, jump, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] {
            return std::tuple(RefreshJumpGateStatus(), m_planets.UpdateTechnologies(BuildTypes::Ship));
        }))
        .WithConversionError("E_CONVERSION")
        .RecognisedBy([this] { return RefreshJumpGateStatus(); },
            [this, moon = m_planet.CurrentSpaceObjectId()] {
                // A gate that has been used has to cool down.
                return m_planet.CurrentSpaceObjectId() == moon
                           ? DoneIf(m_model.JumpGate->Status == JumpGateStatus::Cooldown)
                           : Fate::Unknown;
            })
        .Execute();
}

}  // namespace zorna
