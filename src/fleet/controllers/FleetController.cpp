#include "fleet/controllers/FleetController.h"

#include <algorithm>
#include <iterator>

#include <fmt/format.h>

#include "api/endpoints/FleetEndpoints.h"
#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "core/logging/Log.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/ServerDateTime.h"
#include "fleet/controllers/TargetCheck.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/ISendFleetViewModel.h"
#include "fleet/records/TacticalRetreat.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {
namespace {

void LogCommand(const ISendFleetViewModel& fleet, const std::string& body, const TechnologyModel& technologies) {
    std::vector<std::string> ships;
    std::ranges::transform(technologies.ShipsOnPlanet(), std::back_inserter(ships), [](const auto& ship) {
        return fmt::format(R"({{"id":{}, "amount":{}}})", ship->TechnologyId(), ship->Amount);
    });
    Log(fmt::format("[ZRK-2796] number of ships {} with payload {}. Planet: {} has ships [{}]",
        fleet.ShipsOnMission.Total(), body, technologies.CurrentPlanetId(), StringJoin(ships, ",")));
}

/// When the fleet turns if nobody calls it back.
std::optional<TimePoint> TurnOf(const FleetModel& fleets, std::int64_t fleetId) {
    const auto fleet = std::ranges::find(fleets.Grouped().Value(), fleetId, &FleetGroup::FleetId);
    return fleet != fleets.Grouped()->end() ? std::optional(fleet->Current().OperationCompletionTime) : std::nullopt;
}

/// What has come of calling the fleet back, by the fleets under way; nothing as long as it flies on.
std::optional<RecallFleetResponse> HasTurned(
    const FleetModel& fleets, std::int64_t fleetId, const std::optional<TimePoint>& turn) {
    const auto fleet = std::ranges::find(fleets.Grouped().Value(), fleetId, &FleetGroup::FleetId);
    if (fleet == fleets.Grouped()->end()) {
        // A fleet that is home before its time was called back.
        return turn && ServerDateTime::UtcNow() < *turn
                   ? RecallFleetResponse(Success())
                   : RecallFleetResponse(General::Error("RecallFleet.Error.HasLanded"));
    }
    if (fleet->CurrentTarget() != FleetGroup::Targets::StartPlanet) {
        return std::nullopt;
    }
    const bool wasThere = turn && fleet->Current().OperationStartTime >= *turn;
    return wasThere ? RecallFleetResponse(General::Error("RecallFleet.Error.WasThere")) : Success();
}

}  // namespace

FleetController::FleetController(ICancellationTokenFactory& tokens, FleetEndpoints& api, SendFleetViewModel& sendFleet,
    PlanetController& planets, GalaxyController& galaxy, const TechnologyModel& technologies, const PlayerModel& player,
    ResourcesModel& resources, FleetPresetsModel& presets, const StaticSettingsModel& settings,
    const FleetModel& fleets)
    : Controller(tokens)
    , m_tokens(tokens)
    , m_api(api)
    , m_sendFleet(sendFleet)
    , m_planets(planets)
    , m_galaxy(galaxy)
    , m_technologies(technologies)
    , m_player(player)
    , m_resources(resources)
    , m_presets(presets)
    , m_settings(settings)
    , m_fleets(fleets)
    , m_departures(fleets, technologies) {}

Observable<SendFleetReport> FleetController::SendFleet(const ISendFleetViewModel& fleet) {
    const std::optional<std::string> body = fleet.ToJson();
    if (!body) {
        return AtEndOfFrame<SendFleetReport>(General::Error("LOCA_FLEET_NO_ACTION_AVAILABLE"));
    }
    LogCommand(fleet, *body, m_technologies);
    return Request<SendFleetReport>(
        [this, json = *body](std::stop_token ct) { return m_api.PostSendFleetAsync(JsonRaw(json), ct); })
        .WithResponse<SendFleetResult>(201, Then([this] {
            return std::tuple(
                UpdateFleetOperations(), m_planets.UpdateBuildList(), m_planets.UpdateTechnologies(BuildTypes::Ship));
        }))
        .RecognisedBy([this] { return LookForFleets(); },
            m_departures.Expect(*fleet.ToLocation.Value(), fleet.ShipsOnMission.ForRequest()))
        .StoreAt([this, target = *fleet.ToLocation.Value()](const SendFleetReport& report) {
            if (report.IsSuccess()) {
                m_departures.Count(target);
            } else if (const auto* error = report.Get<SendFleet::GamePlayError>();
                report.IsInsufficientResourcesError() && !error->Resources.empty()) {
                m_resources.SetResources(error->Resources);
            }
        })
        .Execute();
}

Observable<std::tuple<SuccessOrError<>, SuccessOrError<>>> FleetController::LookForFleets() {
    return WhenAll(UpdateFleetOperations(), m_planets.UpdateTechnologies());
}

Observable<CheckTargetResponse> FleetController::CheckTarget(ISendFleetViewModel& fleet) {
    if (!fleet.Check) {
        fleet.Check = std::make_shared<TargetCheck>(m_tokens, m_api, m_technologies, m_settings, fleet);
    }
    return fleet.Check->Ask();
}

Observable<RecallFleetResponse> FleetController::Recall(std::int64_t fleetId) {
    if (fleetId < 0) {
        return AtEndOfFrame<RecallFleetResponse>(General::Error("E_ARGUMENTS"));
    }
    const auto hasTurned = [this, fleetId, turn = TurnOf(m_fleets, fleetId)] {
        return HasTurned(m_fleets, fleetId, turn);
    };
    return Request<RecallFleetResponse>(
        [=, this](std::stop_token ct) { return m_api.PostRecallFleetAsync(fleetId, ct); })
        .WithResponse<Success>(kAnySuccess, Then([this] { return m_planets.RefreshPlanetData(); }))
        // The fleet has turned or landed already.
        .WithResponse<RecallFleet::ResourceNotFoundError>(404, Then([this] { return UpdateFleetOperations(); }))
        .WithResponse<RecallFleet::GamePlayError>(409, Then([this] { return UpdateFleetOperations(); }))
        .RecognisedBy([this] { return UpdateFleetOperations(); }, hasTurned)
        .OnDone([hasTurned](RecallFleetResponse& result) {
            // Another device may have called the fleet back before.
            if (const auto now = result.IsSuccess() ? std::nullopt : hasTurned(); now && now->IsSuccess()) {
                result = *now;
            }
        })
        .Execute();
}

Observable<SuccessOrError<>> FleetController::UpdateFleetOperations() { return m_planets.UpdateFleetOperations(); }

Observable<SuccessOrError<SendFleet::TacticalRetreat>> FleetController::GetTacticalRetreat() {
    using Setting = SendFleet::TacticalRetreat;
    return Request<SuccessOrError<Setting>>([this](std::stop_token ct) {
        return m_api.GetTacticalRetreatAsync(ct);
    }).Execute();
}

Observable<SuccessOrError<>> FleetController::SetTacticalRetreat(std::int32_t state) {
    return Request<SuccessOrError<>>(
        [this, state](std::stop_token ct) { return m_api.PatchTacticalRetreatAsync(state, ct); })
        .RecognisedBy([this] { return GetTacticalRetreat(); },
            [state](const SendFleet::TacticalRetreat& now) { return now.Selected == state; })
        .Execute();
}

Observable<SuccessOrError<FleetTemplates>> FleetController::GetFleetTemplates(FleetPresetType type) {
    const auto keep = m_presetAnswers[type].Newest(
        [this, type](std::optional<FleetTemplates> templates) { m_presets.Set(std::move(templates), type); });
    RequestOptions<std::optional<FleetTemplates>, FleetTemplates> read;
    read.Map = [type, keep](std::optional<FleetTemplates> templates) {
        // An answer that comes too late for the model still shows what has become of an order.
        FleetTemplates told = templates.value_or(FleetTemplates());
        for (FleetTemplate& each : told) {
            each.Type = type;
        }
        keep(std::move(templates));
        return told;
    };
    return Request<SuccessOrError<FleetTemplates>>(
        [this, type](std::stop_token ct) { return m_api.GetFleetTemplates(type, ct); })
        .WithResponse(200, std::move(read))
        .Execute();
}

Observable<FleetTemplateResponse> FleetController::PostFleetTemplate(const FleetTemplate& fleetTemplate) {
    RequestOptions<FleetTemplate> keep;
    keep.Map = [this, kept = fleetTemplate](const FleetTemplate& answer) mutable {
        m_presetAnswers[kept.Type].Outdate();
        if (kept.Id < 1) {
            kept.Id = answer.Id;
            m_presets.Add(kept);
        } else {
            m_presets.Replace(kept);
        }
        return kept;
    };
    return Request<FleetTemplateResponse>([this, fleetTemplate](std::stop_token ct) {
        return m_api.PostFleetTemplate(fleetTemplate.Type, fleetTemplate, ct);
    })
        .WithResponse(201, std::move(keep))
        .RecognisedBy([this, type = fleetTemplate.Type] { return GetFleetTemplates(type); },
            [fleetTemplate, before = m_presets.TemplatesOf(fleetTemplate.Type)](const FleetTemplates& kept) {
                const auto isIt = [&](FleetTemplate each) {
                    const bool isNew = std::ranges::count(before, each.Id, &FleetTemplate::Id) == 0;
                    const bool hasItsId = fleetTemplate.Id < 1 ? isNew : each.Id == fleetTemplate.Id;
                    each.Id = fleetTemplate.Id;
                    return hasItsId && each == fleetTemplate;
                };
                const auto found = std::ranges::find_if(kept, isIt);
                return found != kept.end() ? std::optional(*found) : std::nullopt;
            })
        .Execute();
}

Observable<SuccessOrError<>> FleetController::DeleteFleetTemplate(const FleetTemplate& fleetTemplate) {
    return Request<SuccessOrError<>>([this, type = fleetTemplate.Type, id = fleetTemplate.Id](std::stop_token ct) {
        return m_api.DeleteFleetTemplate(type, id, ct);
    })
        // Another device has deleted the preset before.
        .WithResponse<Success>(404)
        .RecognisedBy([this, type = fleetTemplate.Type] { return GetFleetTemplates(type); },
            [id = fleetTemplate.Id](const FleetTemplates& kept) {
                return std::ranges::count(kept, id, &FleetTemplate::Id) == 0;
            })
        .OnDone([this, fleetTemplate](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                m_presetAnswers[fleetTemplate.Type].Outdate();
                m_presets.Remove(fleetTemplate);
            }
        })
        .Execute();
}

}  // namespace zorna
