#include "ui/cells/fleets/FleetPresets.h"

#include <algorithm>

#include "core/enums/Officers.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/formatting/AsWritten.h"
#include "core/storage/IPreferences.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetPresetsModel.h"
#include "player/models/PlayerModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/widgets/OfficerPrerequisite.h"

namespace zorna {

void FleetPresets::OnEnabled() {
    m_presetsButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            m_presets->FleetPresetType = Type();
            m_panels->GoTo(Game_HomePlanet_SendFleet_FleetPresets);
        })
        .WhileEnabled(this);
    m_presets->FleetTemplates().Subscribe([this](const auto&) { Populate(); }).WhileEnabled(this);
    m_dropdown->ActiveItem.Subscribe([this](const auto&) { Choose(); }).WhileEnabled(this);
    OnPicked()
        .Subscribe([this](std::int64_t) {
            // The same preset is told again, as the ships may have been changed since it was chosen.
            m_presets->SelectedFleetPreset.SetValueAndNotify(m_presets->SelectedFleetPreset.Value());
        })
        .WhileEnabled(this);
    m_player->Player().Subscribe([this](const auto&) { FollowOfficer(); }).WhileEnabled(this);
}

/// Drops the choice, so that fleets that are planned elsewhere begin without it.
void FleetPresets::OnDisabled() {
    m_hasOfficer = false;
    m_chosen = 0;
    m_presets->SelectedFleetPreset = std::nullopt;
}

void FleetPresets::FollowOfficer() {
    const auto officer = m_isOfExpeditions ? StaticOfficerType::Admiral : StaticOfficerType::Commander;
    const bool hasOfficer = OfficerPrerequisite::IsFulfilled(*m_player, officer);
    const bool isNew = !std::exchange(m_hasOfficer, hasOfficer);
    if (hasOfficer && isNew && m_presets->TemplatesOf(Type()).empty()) {
        m_fleets->GetFleetTemplates(Type()).OnEnd({}).WhileEnabled(this);
    }
    emit OfficerChanged();
}

std::string FleetPresets::MemoryKey() const {
    constexpr const char* kKey = "GalaxyView.ExpeditionOptionsPanel.FleetPreset_";
    const auto& player = m_player->Player().Value();
    return kKey + (player ? player->PlatformAccountId : "");
}

void FleetPresets::Populate() {
    m_isPopulating = true;
    m_dropdown->Clear();
    m_dropdown->AddKey("FleetPresets.None", {}, {}, std::int64_t{0});
    const std::string last = m_isRemembered ? m_preferences->Get<std::string>(MemoryKey()) : "";
    for (const FleetTemplate& preset : m_presets->TemplatesOf(Type())) {
        m_dropdown->Add(preset.Name, {}, preset.Id);
        m_chosen = !last.empty() && IsAsWritten(preset.Name, last) ? preset.Id : m_chosen;
    }
    m_isPopulating = false;
    if (!m_dropdown->Select<std::int64_t>(m_chosen)) {
        m_dropdown->SelectFirst();
    }
}

void FleetPresets::Select(std::int64_t presetId) {
    m_chosen = presetId;
    if (IsEnabledInHierarchy()) {
        m_dropdown->Select<std::int64_t>(presetId);
    }
}

Observable<std::int64_t> FleetPresets::OnPicked() const {
    return m_dropdown->Field()->OnPicked().Map([this](std::int64_t option) {
        const auto* id = m_dropdown->GetAdditionalData<std::int64_t>(option);
        return id != nullptr ? *id : 0;
    });
}

void FleetPresets::Choose() {
    const auto& active = m_dropdown->ActiveItem.Value();
    if (m_isPopulating || !active) {
        return;
    }
    const auto* id = m_dropdown->GetAdditionalData<std::int64_t>(active->Index);
    if (id == nullptr) {
        return;
    }
    const auto presets = m_presets->TemplatesOf(Type());
    const auto chosen = std::ranges::find(presets, *id, &FleetTemplate::Id);
    const bool isPreset = chosen != presets.end();
    m_presets->SelectedFleetPreset = isPreset ? std::optional(*chosen) : std::nullopt;
    // The choice waits until the presets have been read.
    m_chosen = presets.empty() ? m_chosen : *id;
    if (m_isRemembered && !presets.empty()) {
        m_preferences->Set(MemoryKey(), isPreset ? chosen->Name : std::string());
    }
}

}  // namespace zorna

#include "moc_FleetPresets.cpp"
