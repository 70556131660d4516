#include "galaxy/screens/slot/PresetChoice.h"

#include <algorithm>

#include "core/enums/Missions.h"
#include "core/enums/PanelEnum.h"
#include "core/storage/IPreferences.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetPresetsModel.h"
#include "player/models/PlayerModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

/// Followed by the account.
constexpr const char* kPresetKey = "GalaxyView.ExpeditionOptionsPanel.FleetPreset_";

}  // namespace

std::string PresetChoice::Key() const {
    const auto& player = m_player->Player().Value();
    return kPresetKey + (player ? player->PlatformAccountId : "");
}

void PresetChoice::OnEnabled() {
    m_presets->FleetTemplates().Subscribe([this](const auto&) { Populate(); }).WhileEnabled(this);
    m_dropdown->ActiveItem.Subscribe([this](const auto&) { Choose(); }).WhileEnabled(this);
    m_presetsButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            m_presets->FleetPresetType = FleetPresetType::Expedition;
            m_panels->GoTo(PanelEnum::Game_HomePlanet_SendFleet_FleetPresets);
        })
        .WhileEnabled(this);
    m_fleets->GetMissingFleetTemplates(FleetPresetType::Expedition).OnEnd({}).WhileEnabled(this);
}

/// Fleets that are planned elsewhere begin without it.
void PresetChoice::OnDisabled() { m_presets->SelectedFleetPreset = std::nullopt; }

void PresetChoice::Populate() {
    m_isPopulating = true;
    m_dropdown->Clear();
    m_dropdown->AddKey("FleetPresets.None", {}, {}, std::int64_t{0});
    std::int64_t chosen = 0;
    const std::string last = m_preferences->Get<std::string>(Key());
    for (const FleetTemplate& preset : m_presets->ExpeditionFleetTemplates()) {
        m_dropdown->Add(preset.Name, {}, preset.Id);
        chosen = preset.Name == last ? preset.Id : chosen;
    }
    m_isPopulating = false;
    m_dropdown->Select<std::int64_t>(chosen);
}

void PresetChoice::Choose() {
    const auto& active = m_dropdown->ActiveItem.Value();
    if (m_isPopulating || !active) {
        return;
    }
    const auto* id = m_dropdown->GetAdditionalData<std::int64_t>(active->Index);
    const auto presets = m_presets->ExpeditionFleetTemplates();
    const auto chosen = std::ranges::find(presets, id != nullptr ? *id : 0, &FleetTemplate::Id);
    const bool isPreset = chosen != presets.end();
    m_presets->SelectedFleetPreset = isPreset ? std::optional(*chosen) : std::nullopt;
    // Until they have come, there is no choice.
    if (!presets.empty()) {
        m_preferences->Set(Key(), isPreset ? chosen->Name : std::string());
    }
}

}  // namespace zorna

#include "moc_PresetChoice.cpp"
