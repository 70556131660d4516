#include "fleet/screens/widgets/FleetWidgets.h"

#include <algorithm>

#include "core/enums/Units.h"
#include "core/formatting/Coordinates.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/PlainSendFleetViewModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/widgets/FleetWidgetSettings.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"
#include "ui/widgets/OfficerPrerequisite.h"

namespace zorna::Widgets {
namespace {

/// Puts all ships of the planet into the fleet. False when it has them already, or the player has gone elsewhere.
bool Gather(ISendFleetViewModel& fleet, const TechnologyModel& technologies, std::int64_t planetId) {
    ChosenShips all;
    for (const PlanetTechnologyPtr& ship : technologies.AsSelectableShip()) {
        all.Set(static_cast<ShipTypes>(ship->TechnologyId()), ship->Amount);
    }
    if (technologies.CurrentPlanetId() != planetId || all.Entries().Value() == fleet.ShipsOnMission.Entries().Value()) {
        return false;
    }
    fleet.ShipsOnMission.Clear();
    fleet.ShipsOnMission.Set(all);
    return true;
}

}  // namespace

void ActiveFleets::RefreshWidget() {
    m_lifetime.Clear();
    WhenAny(m_fleets.Grouped(), m_player.Player())
        .Subscribe([this](Unit) {
            const auto& player = m_player.Player().Value();
            const auto own = std::ranges::count_if(
                m_fleets.Grouped().Value(), [](const FleetGroup& fleet) { return fleet.Current().OwnFleet; });
            Show(ILocalizationProvider::Current().LocalizeKey(
                "HomeWorld.FleetCount", {std::int64_t{own}, player ? player->FleetSlots : 0}));
        })
        .AddTo(m_lifetime);
}

FleetWidget::Setup FleetSave::Read(OneTapFleets::Order& order) {
    const auto settings = LoadSettings<FleetSaveSettings>(With().Widgets, {Id, SpaceObjectId});
    const auto& planet = With().Planet.CurrentSpaceObject().Value();
    // If the player has only looked at the settings, the target is still the planet itself.
    const bool isHere =
        settings && planet && settings->ToLocation == planet->Coordinates && settings->ToLocationType == planet->Type;
    if (!settings || !settings->ToLocation || isHere) {
        return {{"WIDGET.GENERIC.CONFIGURE"}};
    }
    const auto fleet = std::make_shared<SendFleetViewModel>(m_resources, m_player, m_settings);
    const auto gather = [&technologies = With().Technologies, planetId = SpaceObjectId, fleet = fleet.get()] {
        return Gather(*fleet, technologies, planetId);
    };
    gather();
    fleet->ToLocation = settings->ToLocation;
    fleet->ToLocationType = settings->ToLocationType;
    order = {
        fleet, settings->Mission, settings->FleetSpeed, {}, gather, [&resources = m_resources, fleet = fleet.get()] {
            for (const ResourceType resource : fleet->Priorities()) {
                fleet->Cargo(resource)->SetValue(static_cast<std::int64_t>(resources.GetResourceAmount(resource)));
            }
            return !fleet->IsTransportableResourceAmountHigherThanCargoCapacity();
        }};
    if (fleet->ShipsOnMission.IsEmpty()) {
        return {{"GalaxyOverview.Error.ShipsMissing"}};
    }
    return {{"WIDGET.FLEETSAVE.ACTIONTEXT", {FormatWithBrackets(settings->ToLocation)}}, true};
}

bool FleetSave::HasFuelFor(const FleetCheckResult::SpeedResponse& speed) const {
    return With().Sending.HasEnoughFuel(speed, {});
}

void SendExpedition::RefreshWidget() {
    m_isReadingPresets = OfficerPrerequisite::IsFulfilled(m_player, StaticOfficerType::Admiral) &&
                         m_presets.ExpeditionFleetTemplates().empty();
    FleetWidget::RefreshWidget();
    if (m_isReadingPresets.Value()) {
        With()
            .Fleets.GetFleetTemplates(FleetPresetType::Expedition)
            .OnEnd([this] { m_isReadingPresets = false; })
            .AddTo(m_lifetime);
    }
}

Observable<Unit> SendExpedition::Changes() const {
    return WhenAny(FleetWidget::Changes(), m_presets.FleetTemplates(), m_isReadingPresets);
}

FleetWidget::Setup SendExpedition::Read(OneTapFleets::Order& order) {
    const auto settings = LoadSettings<SendExpeditionSettings>(With().Widgets, {Id, SpaceObjectId});
    const auto& planet = With().Planet.CurrentSpaceObject().Value();
    const auto presets = m_presets.ExpeditionFleetTemplates();
    const auto preset =
        settings ? std::ranges::find(presets, settings->FleetPresetId, &FleetTemplate::Id) : presets.end();
    if (preset == presets.end() || !planet || planet->Id != SpaceObjectId) {
        return !settings                    ? Setup{{"WIDGET.GENERIC.CONFIGURE"}}
               : m_isReadingPresets.Value() ? Setup{.IsAwaited = true}
                                            : Setup{{"GalaxyOverview.Error.NotInteractable"}};
    }
    const auto fleet = std::make_shared<PlainSendFleetViewModel>();
    fleet->ToLocation = ExpeditionTarget(planet->Coordinates);
    fleet->ShipsOnMission.Set(preset->Ships);
    // A setup has no hours if it was saved before the server said which ones it offers.
    const auto stay = std::max(settings->HoldingTime, std::chrono::hours(1));
    order = {fleet, MissionTypes::Expedition, settings->FleetSpeed.value_or(100), stay, {}, {}};
    const auto here = With().Technologies.ShipsOnPlanet();
    const bool isComplete = std::ranges::all_of(preset->Ships, [&](const Ship& wanted) {
        return std::ranges::any_of(here, [&](const PlanetTechnologyPtr& ship) {
            return ship->TechnologyId() == wanted.TechnologyId && ship->Amount >= wanted.Amount.value_or(0);
        });
    });
    if (!isComplete) {
        return {{"SendFleet.GamePlayError.NotEnoughShips"}};
    }
    return {{"WIDGET.SENDEXPEDITION.ACTIONTEXT", {preset->Name}}, true};
}

}  // namespace zorna::Widgets
