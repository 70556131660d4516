#include "fleet/screens/presets/FleetPresets.h"

#include <algorithm>

#include "core/enums/Officers.h"
#include "core/enums/PanelEnum.h"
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
            m_panels->GoTo(PanelEnum::Game_HomePlanet_SendFleet_FleetPresets);
        })
        .WhileEnabled(this);
    m_presets->FleetTemplates().Subscribe([this](const auto&) { Populate(); }).WhileEnabled(this);
    m_dropdown->ActiveItem.Subscribe([this](const auto&) { Choose(); }).WhileEnabled(this);
    OnPicked()
        .Subscribe([this](std::int64_t) {
            // The ships may have been changed since it was chosen.
            m_presets->SelectedFleetPreset.SetValueAndNotify(m_presets->SelectedFleetPreset.Value());
        })
        .WhileEnabled(this);
    const auto officer = m_isOfExpeditions ? StaticOfficerType::Admiral : StaticOfficerType::Commander;
    if (OfficerPrerequisite::IsFulfilled(*m_player, officer)) {
        m_fleets->GetMissingFleetTemplates(Type()).OnEnd({}).WhileEnabled(this);
    }
}

void FleetPresets::OnDisabled() { m_chosen = 0; }

void FleetPresets::Populate() {
    m_isPopulating = true;
    m_dropdown->Clear();
    m_dropdown->AddKey("FleetPresets.None", {}, {}, std::int64_t{0});
    for (const FleetTemplate& preset : m_presets->TemplatesOf(Type())) {
        m_dropdown->Add(preset.Name, {}, preset.Id);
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
    if (chosen != presets.end()) {
        m_chosen = *id;
        m_presets->SelectedFleetPreset = *chosen;
    } else {
        m_presets->SelectedFleetPreset = std::nullopt;
    }
}

}  // namespace zorna

#include "moc_FleetPresets.cpp"
