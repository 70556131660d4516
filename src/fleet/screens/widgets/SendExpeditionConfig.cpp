#include "fleet/screens/widgets/SendExpeditionConfig.h"

#include "core/enums/SpaceObjects.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/screens/widgets/FleetWidgetSettings.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/fleets/FleetPresets.h"
#include "ui/widgets/OfficerPrerequisite.h"

namespace zorna {

bool SendExpeditionConfig::HasAdmiral() const {
    return m_player != nullptr && OfficerPrerequisite::IsFulfilled(*m_player, StaticOfficerType::Admiral);
}

bool SendExpeditionConfig::Restore() {
    const auto& planet = Planet().CurrentSpaceObject().Value();
    if (!HasAdmiral() || !planet) {
        return false;
    }
    const auto settings = LoadSettings<SendExpeditionSettings>(Widgets(), Widget()).value_or(SendExpeditionSettings());
    m_model->SelectedFleetPreset = std::nullopt;
    m_presetId = settings.FleetPresetId;
    m_holdingTime = settings.HoldingTime;
    Fleet().ToLocation = ExpeditionTarget(planet->Coordinates);
    Fleet().ToLocationType = SpaceObjectType::Planet;
    SetSpeed(settings.FleetSpeed.value_or(100));
    ChooseMission(MissionTypes::Expedition);
    m_presets->Select(m_presetId);
    m_model->SelectedFleetPreset.NotNull()
        .Subscribe([this](const std::optional<FleetTemplate>& preset) {
            m_presetId = preset->Id;
            Fleet().ShipsOnMission.Clear();
            Fleet().ShipsOnMission.Set(preset->Ships);
        })
        .WhileEnabled(this);
    m_presets->OnPicked()
        .Filter([](std::int64_t preset) { return preset == 0; })
        .Subscribe([this](std::int64_t) {
            m_presetId = SendExpeditionSettings().FleetPresetId;
            Fleet().ShipsOnMission.Clear();
        })
        .WhileEnabled(this);
    // While there is no choice of speed, there is none of hours. The last hours are chosen again with the next speed.
    Fleet()
        .HoldingTime.Filter([](std::chrono::hours time) { return time > std::chrono::hours::zero(); })
        .Subscribe([this](std::chrono::hours time) { m_holdingTime = time; })
        .WhileEnabled(this);
    Fleet()
        .Speed.NotNull()
        .Subscribe([this](const auto& speed) {
            if (speed->FuelFor(m_holdingTime) != nullptr) {
                Fleet().HoldingTime = m_holdingTime;
            }
        })
        .WhileEnabled(this);
    return true;
}

std::string SendExpeditionConfig::Store() const {
    return ToJson(SendExpeditionSettings{m_presetId, Speed(), m_holdingTime}).value_or("");
}

}  // namespace zorna

#include "moc_SendExpeditionConfig.cpp"
