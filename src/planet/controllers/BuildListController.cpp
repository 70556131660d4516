#include "planet/controllers/BuildListController.h"

#include <algorithm>

#include "api/endpoints/BuildListEndpoints.h"
#include "api/requests/PublishOrder.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/Units.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/IPreferences.h"
#include "core/streams/Combine.h"
#include "planet/controllers/BuildListUpdater.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "player/controllers/PlayerController.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/analytics/TrackableEventType.h"

namespace zorna {
namespace {

/// A first order that the attribution service wants to know of.
struct Milestone {
    template <class E>
    Milestone(E technology, TrackableEventType event, std::optional<std::int64_t> levelBefore = {})
        : TechnologyId(static_cast<std::int64_t>(technology))
        , Event(event)
        , LevelBefore(levelBefore) {}

    std::int64_t TechnologyId;
    TrackableEventType Event;
    /// The level before the order that counts. Units have none: their first order on this device counts.
    std::optional<std::int64_t> LevelBefore;
};

const Milestone kMilestones[] = {
    {BuildingTypes::SolarPlant, TrackableEventType::BuildingSolarPlant, 0},
    {BuildingTypes::DeuteriumSynthesizer, TrackableEventType::BuildingDeutSynth, 0},
    {BuildingTypes::RoboticsFactory, TrackableEventType::BuildingRoboticsFactory, 0},
    {ShipTypes::SmallCargoShip, TrackableEventType::ShipSmallCargo},
    {ShipTypes::EspionageProbe, TrackableEventType::ShipEspProbe},
    {ShipTypes::ColonyShip, TrackableEventType::ShipColony},
    {ResearchTypes::AstrophysicsTechnology, TrackableEventType::AstrophysicsLvl3, 2},
    {BuildingTypes::MineralResearch, TrackableEventType::LifeFormBuiding, 0},
};

/// How long an order may be on its way. An entry that is done before it arrives leaves its place to the next one.
constexpr Milliseconds kOnItsWay = std::chrono::seconds(5);

/// Whether the entry can still be accelerated at the price that the player has seen. Half of the time is sold first,
/// then the rest.
bool IsOffered(const BuildListEntry& now, const std::optional<Accelerate>& shown) {
    const Accelerate offer = now.Accelerate.value_or(Accelerate()), seen = shown.value_or(Accelerate());
    return offer.DarkMatterCost <= seen.DarkMatterCost && offer.AcceleratedOnce == seen.AcceleratedOnce;
}

}  // namespace

BuildListController::BuildListController(ICancellationTokenFactory& tokens, BuildListEndpoints& api,
    PlayerController& players, PlanetController& planets, const TechnologyModel& technologies,
    const PlanetModel& planet, SignalBus& signalBus, IEventTrackingProvider& events, IPreferences& preferences)
    : Controller(tokens)
    , m_api(api)
    , m_players(players)
    , m_planets(planets)
    , m_planet(planet)
    , m_traces(planet, technologies)
    , m_orders(tokens, [this] { m_players.UpdatePlayer(); })
    , m_events(events)
    , m_preferences(preferences) {
    signalBus.Subscribe<SigningOut>([this](const auto&) { m_isClearing = true; }).AddTo(m_lifetime);
    signalBus.Subscribe<SignedOut>([this](const auto&) { m_isClearing = false; }).AddTo(m_lifetime);
    signalBus
        .Subscribe<StaticDataLoaded>([this, &signalBus](const auto&) {
            m_buildListUpdater = std::make_unique<BuildListUpdater>(signalBus, m_planets, m_planet);
        })
        .AddTo(m_lifetime);
}

BuildListController::~BuildListController() = default;

Observable<BuildListsResponse> BuildListController::BuildProductionItem(
    const Static::Technology& technology, std::int64_t amount, std::int64_t darkMatterAmount, ShipyardType shipyard) {
    std::weak_ptr<const void>& last = m_units[{m_planet.TargetSpaceObjectId(), technology.Id, amount}];
    if (!last.expired()) {
        return AtEndOfFrame<BuildListsResponse>(General::Error("CLIENT_ORDER_UNDER_WAY"));
    }
    const std::string type = technology.BuildType.GetBuildTypeStringForShipyard(shipyard);
    const auto result =
        Send([=, this, id = technology.Id](
                 std::stop_token ct) { return m_api.BuildProductionItem(id, amount, darkMatterAmount, type, ct); },
            m_traces.OfOrder(technology.Id, amount), 201, UpdatePlayer(), {technology.Id, technology.BuildTypes()});
    last = m_command;
    return result;
}

Observable<BuildListsResponse> BuildListController::BuildConstructionOrResearch(
    const Static::Technology& technology, std::int64_t darkMatterAmount, BuildListAction buildListAction) {
    const Ordered ordered{technology.Id, technology.BuildTypes()};
    return Send(
        [=, this](std::stop_token ct) {
            return m_api.BuildConstructionOrResearch(
                ordered.TechnologyId, ordered.Types, darkMatterAmount, buildListAction, ct);
        },
        m_traces.OfOrder(technology.Id, 0), 201, UpdatePlayer(), ordered);
}

Observable<BuildListsResponse> BuildListController::DestroyRockets(
    std::int64_t abmToDestroy, std::int64_t ipmToDestroy) {
    return Send([=, this](std::stop_token ct) { return m_api.DestroyRockets(abmToDestroy, ipmToDestroy, ct); },
        m_traces.OfDestroyedRockets(abmToDestroy, ipmToDestroy), 200, {});
}

Observable<BuildListsResponse> BuildListController::DeleteBuildListEntry(
    BuildListType listType, const BuildListEntry& entry) {
    return Send(
        [=, this, id = entry.ListId](std::stop_token ct) { return m_api.DeleteBuildListEntry(listType, id, ct); },
        m_traces.OfCancellation(entry), 200, UpdatePlayer());
}

Observable<BuildListsResponse> BuildListController::AccelerateBuildListEntry(BuildListType listType) {
    const auto accelerate = [=, this](const Subject<BuildListsResponse>& result) {
        return Send([=, this](std::stop_token ct) { return m_api.AccelerateBuildListEntry(listType, ct); },
            m_traces.OfAcceleration(listType), 200, UpdatePlayer(), kNothing, result);
    };
    const BuildListEntry* shown = m_traces.Running(listType);
    if (shown == nullptr) {
        return m_command.expired() ? accelerate({})
                                   : AtEndOfFrame<BuildListsResponse>(General::Error("CLIENT_ORDER_UNDER_WAY"));
    }
    // Another device may have changed the queue, and what has moved up has a price of its own.
    const auto findShown = [=, this, id = shown->ListId]() -> const BuildListEntry* {
        const BuildListEntry* now = m_traces.Running(listType);
        return now != nullptr && now->ListId == id ? now : nullptr;
    };
    const auto isSame = [findShown, offer = shown->Accelerate](const Success&) {
        const BuildListEntry* now = findShown();
        return now == nullptr || IsOffered(*now, offer);
    };
    return m_orders.Give<BuildListsResponse>(
        ToEnumMemberString(listType), [this] { return m_planets.UpdateBuildList(); }, isSame,
        [=, this](const Subject<BuildListsResponse>& result) {
            const BuildListEntry* now = findShown();
            if (now == nullptr) {
                PublishOrder(result, BuildListsResponse(General::Error("Error.BuildList.BuildListEntry")));
            } else if (now->RemainingTimeSpan() <= kOnItsWay) {
                PublishOrder(result, BuildListsResponse(General::Error("Reason.NotNow")));
            } else if (!m_command.expired()) {
                PublishOrder(result, BuildListsResponse(General::Error("CLIENT_ORDER_UNDER_WAY")));
            } else {
                accelerate(result);
            }
        });
}

RequestContinuation BuildListController::UpdatePlayer() {
    return Then([this] { return m_players.UpdatePlayer(); });
}

template <std::invocable<std::stop_token> F>
Observable<BuildListsResponse> BuildListController::Send(F call, QueueTraces::Judge trace, std::int64_t successCode,
    RequestContinuation next, const Ordered& ordered, const Subject<BuildListsResponse>& result) {
    const auto command = std::make_shared<char>();
    m_command = command;
    // When the server refuses because the price has changed, the model has the new price before the player hears of it.
    const auto isPriceChanged = std::make_shared<bool>(false);
    RequestOptions<BuildList::GamePlayError> refused;
    refused.Map = [isPriceChanged](BuildList::GamePlayError error) {
        *isPriceChanged = error.Error() == BuildListErrorType::PriceChanged;
        return error;
    };
    refused.Continuation = Then([=, this] {
        return *isPriceChanged && ordered.TechnologyId != 0
                   ? m_planets.UpdateTechnologies(ordered.Types)
                   : Observable<SuccessOrError<>>();
    });
    return Request<BuildListsResponse>(std::move(call))
        .template WithResponse<BuildListSuccessResponse>(successCode, std::move(next))
        .WithResponse(409, std::move(refused))
        .RecognisedBy(
            [this] { return WhenAll(m_planets.UpdateBuildList(), m_planets.UpdateTechnologies()); }, std::move(trace))
        .StoreAt([this, command, ordered, spaceObjectId = m_planet.TargetSpaceObjectId()](
                     const BuildListsResponse& response) {
            // If the answer was lost, this one is empty and the models have been read anew already.
            if (response.IsSuccess() && response.Success() != BuildListSuccessResponse()) {
                Apply(response.Success(), spaceObjectId, ordered);
            }
        })
        .Execute(result);
}

void BuildListController::Apply(
    const BuildListSuccessResponse& answer, std::int64_t spaceObjectId, const Ordered& ordered) {
    CheckEventToFire(answer, ordered);
    if (!m_isClearing) {
        m_planets.Keep(answer, spaceObjectId);
    }
}

void BuildListController::CheckEventToFire(const BuildListSuccessResponse& answer, const Ordered& ordered) {
    const auto milestone = std::ranges::find(kMilestones, ordered.TechnologyId, &Milestone::TechnologyId);
    if (milestone == std::end(kMilestones)) {
        return;
    }
    if (milestone->LevelBefore) {
        const auto& technologies = answer.CurrentSpaceObject.Technologies;
        const auto built = std::ranges::find(technologies, ordered.TechnologyId, &PlanetTechnology::TechnologyId);
        if (built == technologies.end() || built->Level != *milestone->LevelBefore) {
            return;
        }
    } else {
        const std::string key = "event_" + ToEnumMemberString(milestone->Event);
        if (m_preferences.Get<std::int64_t>(key) != 0) {
            return;
        }
        m_preferences.Set(key, std::int64_t{1});
    }
    m_events.FireEvent(milestone->Event);
}

}  // namespace zorna
