#include "planet/controllers/PlanetController.h"

#include <algorithm>

#include "api/endpoints/PlanetEndpoints.h"
#include "api/endpoints/PlayerEndpoints.h"
#include "api/requests/AnswerOf.h"
#include "api/requests/JsonBodies.h"
#include "api/requests/KeepAnswer.h"
#include "api/requests/RequestCollection.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Technologies.h"
#include "core/logging/Log.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListAnswers.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/connectivity/INetworkProvider.h"

namespace zorna {
namespace {

/// Passes the answer on. What goes wrong at the server itself has no notice: refreshes let it pass in silence.
ApiTask TellOfNotice(ApiTask asking, std::function<void()> onNotice) {
    auto answer = co_await asking;
    if (answer->IsHandled() && answer->Code() < 500 && !IsLost(*answer)) {
        onNotice();
    }
    co_return answer;
}

}  // namespace

PlanetController::PlanetController(ICancellationTokenFactory& tokens, INetworkProvider& network, const UserModel& users,
    PlanetEndpoints& api, BuildListEndpoints& buildListApi, FleetEndpoints& fleetApi, PlayerEndpoints& playerApi,
    PlayerController& players, TechnologyModel& technologies, PlanetModel& planet, ResourcesModel& resources,
    FleetModel& fleets, RequestCollection& requests)
    : Controller(tokens)
    , m_tokens(tokens)
    , m_network(network)
    , m_users(users)
    , m_api(api)
    , m_buildListApi(buildListApi)
    , m_fleetApi(fleetApi)
    , m_playerApi(playerApi)
    , m_players(players)
    , m_technologies(technologies)
    , m_planet(planet)
    , m_resources(resources)
    , m_fleets(fleets)
    , m_requests(requests) {}

Observable<SuccessOrError<>> PlanetController::ChangeToPlanet(std::int64_t id) {
    if (m_planet.IsSwitchingPlanets.Value()) {
        return AtEndOfFrame<SuccessOrError<>>(false);
    }
    m_planet.PlanetSwitchState.NextPlanetId = id;
    m_planet.IsSwitchingPlanets = true;
    Log("PlanetController::ChangeToPlanet: " + std::to_string(id));
    const Subject<SuccessOrError<>> subject;
    // This follower comes first, so that another switch is possible when the others hear of the result.
    subject
        .Subscribe(
            [this, id](const SuccessOrError<>& result) {
                if (result.IsSuccess()) {
                    m_planet.PlanetSwitchState.CurrentPlanetId = id;
                }
            },
            [this] { EndSwitch(); })
        .AddTo(m_lifetime);
    return Request<SuccessOrError<>>([this, id](std::stop_token ct) {
        return m_playerApi.ChangeCurrentPlayerAsync(
            JsonObject{{"currentSpaceObjectId", std::to_string(id)}}, ct, Purpose::Set);
    })
        .WithResponse<Success>(204, Then([this] {
            ForgetQueues();
            return std::tuple(RefreshPlanetAndTechnologyData(), UpdateBuildList());
        }))
        .RecognisedBy([this] { return UpdateCurrentPlanet(); },
            [this, id, before = m_planet.CurrentSpaceObjectId()] {
                // Another device may have gone to another planet since.
                const std::int64_t now = m_planet.CurrentSpaceObjectId();
                return now == id || now == before ? DoneIf(now == id) : Fate::Unknown;
            })
        .OnDone([this](const SuccessOrError<>& result) {
            // The planet may have been given up on another device.
            if (!result.IsSuccess()) {
                m_players.UpdatePlayer();
                // An order that was given just before the switch belongs to the planet on which the player still is.
                UpdateCurrentPlanet();
                UpdateBuildList();
            }
        })
        .Execute(subject);
}

Observable<SuccessOrError<>> PlanetController::RefreshPlanetAndTechnologyData(BuildTypes types) {
    if (!m_network.IsConnected()) {
        return {};
    }
    const Subject<SuccessOrError<>> subject;
    FirstOrNone(WhenAll(m_players.UpdatePlayer(), UpdateFleetOperations(), UpdateTechnologies(types)))
        .Subscribe([subject](const auto& results) {
            if (results) {
                OnNextOnce(subject, SuccessOrError<>(true));
            } else {
                subject.OnCompleted();
            }
        })
        .UntilItEnds();
    return subject;
}

Observable<Unit> PlanetController::RefreshPlanetData() {
    if (!m_network.IsConnected()) {
        return EndOfFrame().AsUnit();
    }
    return WhenAll(UpdateFleetOperations(), UpdateBuildList(), UpdateTechnologies()).AsUnit();
}

void PlanetController::Count(const Subject<SuccessOrError<>>& request, ReactiveProperty<std::int32_t>& active) {
    active = active.Value() + 1;
    request.OnEnd([&active] { active = active.Value() - 1; }).AddTo(m_lifetime);
}

Observable<SuccessOrError<>> PlanetController::UpdateCurrentPlanet() {
    m_scheduledPlanetUpdate.Dispose();
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "UpdateCurrentPlanet")) {
        return subject;
    }
    return ReadCurrentPlanet([this](std::stop_token ct) { return m_api.GetCurrentPlanetAsync(ct); }, subject);
}

Observable<SuccessOrError<>> PlanetController::UpdateCurrentPlanetFor(
    std::stop_token order, std::function<void()> onNotice) {
    const auto ask = [this, order, onNotice](const std::stop_token&) {
        return TellOfNotice(m_api.GetCurrentPlanetAsync(order), onNotice);
    };
    return ReadCurrentPlanet(ask, {});
}

Observable<SuccessOrError<>> PlanetController::ReadCurrentPlanet(
    std::function<ApiTask(std::stop_token)> ask, const Subject<SuccessOrError<>>& subject) {
    Count(subject, m_planet.ActivePlanetRequests);
    const auto keep = [this](const SuccessOrError<SpaceObject>& planet) {
        if (planet.IsSuccess()) {
            Keep(planet.Success());
        } else {
            m_planet.CurrentPlanetResponse = planet;
        }
    };
    return KeepAnswer<SpaceObject>(
        Request<SuccessOrError<>>(std::move(ask)), "E_NO_SPACEOBJECT", m_planetAnswers, keep, subject);
}

void PlanetController::Keep(const SpaceObject& planet) {
    const std::int64_t before = m_planet.CurrentSpaceObjectId();
    // The planet was given up, or left on another device.
    const bool isElsewhere =
        before != PlanetSwitchState::InvalidPlanetId && before != planet.Id && !m_planet.IsSwitchingPlanets.Value();
    if (isElsewhere) {
        m_planet.PlanetSwitchState = {.CurrentPlanetId = planet.Id, .NextPlanetId = planet.Id};
        m_planet.IsSwitchingPlanets = true;
    }
    ScheduledPlanetUpdate(planet);
    m_planet.CurrentPlanetResponse = planet;
    m_resources.SetResources(planet.Resources);
    if (isElsewhere) {
        ForgetQueues();
        FirstOrNone(WhenAll(RefreshPlanetAndTechnologyData(), UpdateBuildList()))
            .Subscribe([this](const auto&) { EndSwitch(); })
            .AddTo(m_lifetime);
    }
}

void PlanetController::EndSwitch() {
    m_planet.PlanetSwitchState.NextPlanetId = PlanetSwitchState::InvalidPlanetId;
    m_planet.IsSwitchingPlanets = false;
}

/// Reads the planet again when something there ends by itself, which changes it on the server.
void PlanetController::ScheduledPlanetUpdate(const SpaceObject& planet) {
    std::vector<TimePoint> ends;
    if (planet.WreckField) {
        ends.push_back(planet.WreckField->EndTime);
    }
    if (const auto& repair = planet.RepairOrder) {
        ends.insert(
            ends.end(), {repair->ClaimTime.MinimumEndTime, repair->ClaimTime.AutomaticEndTime, repair->RepairEndTime});
    }
    if (const auto& relocation = planet.Relocation) {
        ends.push_back(relocation->ExecutionTime.value_or(TimePoint()));
        ends.push_back(relocation->EndTime.value_or(TimePoint()));
    }
    for (const Buff& buff : planet.Buffs) {
        ends.push_back(buff.EffectEndTime.value_or(TimePoint()));
    }
    const TimePoint now = ServerDateTime::UtcNow();
    std::erase_if(ends, [now](TimePoint end) { return end <= now; });
    if (ends.empty()) {
        return;
    }
    // Timers are not made for months; this one is set anew with every answer.
    constexpr Milliseconds kLongest = std::chrono::hours(24);
    const Milliseconds wait = std::ranges::min(ends) - now + std::chrono::seconds(1);
    m_scheduledPlanetUpdate = Timer(std::min(wait, kLongest)).Subscribe([this](std::int64_t) {
        UpdateCurrentPlanet();
        m_players.UpdatePlayer();
    });
}

/// Forgets the queues of a planet that is no longer the current one, also those that are being fetched.
void PlanetController::ForgetQueues() {
    m_requests.Invalidate();
    m_buildListAnswers.Outdate();
    m_planet.BuildList = std::nullopt;
}

void PlanetController::Keep(const BuildListSuccessResponse& answer, std::int64_t spaceObjectId) {
    const CurrentSpaceObjectResponse& planet = answer.CurrentSpaceObject;
    if (!planet.Technologies.empty()) {
        const std::int64_t told = planet.Technologies.front().PlanetId;
        if (told != 0 && std::exchange(spaceObjectId, told) != told) {
            // The player has gone to another planet on another device, and the command was carried out there.
            UpdateCurrentPlanet();
        }
    }
    // Queues of a planet that the player is leaving would be shown on the next one.
    const bool isShown =
        spaceObjectId == m_planet.CurrentSpaceObjectId() && spaceObjectId == m_planet.TargetSpaceObjectId();
    if (isShown) {
        m_planet.UpdateCurrentPlanet(answer);
    }
    Keep(planet.Technologies, spaceObjectId);
    if (isShown) {
        m_buildListAnswers.Outdate();
        m_planet.BuildList = planet.BuildLists;
    }
    m_resources.SetPlayerResources(answer.Player.Resources);
    if (isShown) {
        m_resources.SetResources(planet.Resources);
        if (m_planet.ActivePlanetRequests.Value() > 0) {
            m_requests.Invalidate();
            m_planetAnswers.Outdate();
            UpdateCurrentPlanet();
        }
    }
}

Observable<SuccessOrError<>> PlanetController::RenamePlanet(const std::string& name) {
    return Request<SuccessOrError<>>([this, name](std::stop_token ct) {
        return m_api.PatchPlayerMeSpaceObjectCurrent(JsonObject{{"name", name}}, ct);
    })
        .WithResponse<Success>(
            204, Then([this] { return std::tuple(m_players.UpdatePlayer(), UpdateCurrentPlanet()); }))
        .RecognisedBy([this] { return UpdateCurrentPlanet(); },
            [this, name, id = m_planet.CurrentSpaceObjectId()] {
                const auto& planet = m_planet.CurrentSpaceObject().Value();
                return !planet || planet->Id != id ? Fate::Unknown : DoneIf(planet->Name == name);
            })
        .Execute();
}

Observable<DeletePlanetResponse> PlanetController::DeletePlanet(std::int64_t id) {
    const auto refresh = Then([this] { return std::tuple(m_players.UpdatePlayer(), UpdateCurrentPlanet()); });
    return Request<DeletePlanetResponse>([this, id](std::stop_token ct) { return m_api.DeletePlanetAsync(id, ct); })
        .WithResponse<Success>(kAnySuccess, refresh)
        // The planet or moon is gone already.
        .WithResponse<Planet::Delete::ResourceNotFoundError>(404, refresh)
        .RecognisedBy([this] { return m_players.UpdatePlayer(); },
            [this, id] { return m_players.Model().GetSpaceObject(id) == nullptr; })
        .Execute();
}

}  // namespace zorna
