#include "fleet/screens/presets/FleetPresetsEdit.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/enums/Classes.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/FleetPresetsModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/inputs/fields/InputFieldScript.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/notices/suggestions/GenericModalManager.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

/// Offers the numbers from `first` to `last` and chooses one of them. What was stored and is not offered any more can
/// be kept.
void Fill(DataDropdown& dropdown, const char* key, std::int32_t first, std::int32_t last, std::int32_t step,
    std::int32_t chosen) {
    dropdown.Clear();
    const auto add = [&](std::int32_t number) { dropdown.AddKey(key, {std::int64_t{number}}, {}, number); };
    bool isOffered = false;
    for (std::int32_t number = first; number <= last; number += step) {
        isOffered = isOffered || number == chosen;
        add(number);
    }
    if (!isOffered) {
        add(chosen);
    }
    dropdown.Select<std::int32_t>(chosen);
}

std::optional<std::int32_t> Chosen(const DataDropdown& dropdown) {
    const auto* number = dropdown.GetAdditionalData<std::int32_t>(dropdown.ActiveIndex());
    return number != nullptr ? std::optional(*number) : std::nullopt;
}

}  // namespace

bool FleetPresetsEdit::IsExpedition() const { return m_preset.Type == FleetPresetType::Expedition; }

void FleetPresetsEdit::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {m_model->FleetPresetMode == FleetPresetMode::Edit ? "FleetPresetEdit.Edit.Header"
                                                                               : "FleetPresetEdit.Create.Header"});
    header.DetailTextField()->Localize(IsExpedition() ? Localizable("Mission.Expedition") : Localizable());
}

void FleetPresetsEdit::OnEnabled() {
    if (m_model->FleetPresetMode != FleetPresetMode::Edit) {
        m_preset = {.Type = m_model->FleetPresetType == FleetPresetType::Expedition ? FleetPresetType::Expedition
                                                                                    : FleetPresetType::Standard};
    } else if (const auto& chosen = m_model->SelectedFleetPreset.Value()) {
        m_preset = *chosen;
    } else {
        // The choice of ships lets go of the preset. Whoever comes back from there goes on with it, as it is by now.
        const auto presets = m_model->TemplatesOf(m_preset.Type);
        const auto now = std::ranges::find(presets, m_preset.Id, &FleetTemplate::Id);
        m_preset = now != presets.end() ? *now : m_preset;
    }
    m_fleetPresetName->SetValue(m_preset.Name);
    m_scroll->SetNormalizedPosition(1, 1);
    ShowShips();
    emit TypeChanged();
    if (IsExpedition()) {
        ShowExpeditionOptions();
    }
    RefreshHeader();
}

/// Shows every type of ship that can fly, whether or not the planet has any.
void FleetPresetsEdit::ShowShips() {
    std::vector<std::int64_t> types;
    for (const PlanetTechnologyPtr& ship : m_technologies->Ships()) {
        const std::int64_t id = ship->TechnologyId();
        const bool canFly =
            ship->Technology &&
            !ContainsAny(ship->Technology->SubTypes, TechnologySubType::Stationary, TechnologySubType::Npc);
        if (canFly && std::ranges::find(types, id) == types.end()) {
            types.push_back(id);
        }
    }
    m_ships.Show(*m_row, *m_place, types, std::identity(), [this](PlanetTechnologyItemType& row, std::int64_t type) {
        const auto held = std::ranges::find(m_preset.Ships, type, &Ship::TechnologyId);
        row.SetItem(static_cast<ShipTypes>(type));
        row.SetAmountPossessed(UnitFace::kUnlimited);
        row.SetAmountOnMission(held != m_preset.Ships.end() ? held->Amount.value_or(0) : 0);
    });
}

void FleetPresetsEdit::ShowExpeditionOptions() {
    constexpr auto kAstrophysics = static_cast<std::int64_t>(ResearchTypes::AstrophysicsTechnology);
    const std::int32_t step = m_player->ClassType().Value() == PlayerClassTypes::General ? 5 : 10;
    const auto level = static_cast<std::int32_t>(m_technologies->CurrentTechLevelForPlanet(kAstrophysics));
    Fill(*m_expeditionDropdownSpeed, "General.Number.Percent", step, 100, step, m_preset.FleetSpeed.value_or(100));
    Fill(*m_expeditionDropdownHoldingTime, "FleetPresetEdit.Hours", 1, std::max(level, 1), 1,
        m_preset.ExpeditionTime.value_or(1));
}

void FleetPresetsEdit::Save() {
    FleetTemplate preset = m_preset;
    preset.Name = m_fleetPresetName->GetValue();
    preset.Ships.clear();
    for (const PlanetTechnologyItemType* row : m_ships.Shown()) {
        if (row->AmountOnMission() > 0) {
            preset.Ships.push_back({row->TechnologyId(), row->AmountOnMission()});
        }
    }
    if (preset.Name.empty()) {
        m_fleetPresetName->Field()->Activate();
        m_toasts->ShowInfoForKey("FleetPresets.Create.NoNameSelected");
        return;
    }
    if (QString::fromStdString(preset.Name).size() < MinPresetNameLength) {
        m_fleetPresetName->Field()->Activate();
        m_toasts->ShowInfo({"FleetPresets.Save.NoMinLength", {MinPresetNameLength}});
        return;
    }
    if (preset.Ships.empty()) {
        m_toasts->ShowInfoForKey("FleetPresets.Create.NoShipsSelected");
        return;
    }
    if (IsExpedition()) {
        preset.ExpeditionTime = Chosen(*m_expeditionDropdownHoldingTime);
        preset.FleetSpeed = Chosen(*m_expeditionDropdownSpeed);
    }
    BusyUntil(*m_saveButton, m_fleets->PostFleetTemplate(preset),
        [this, isNew = m_preset.Id == 0](const auto& response) {
            const auto* forbidden = response.template Get<General::ForbiddenError>();
            if (response.IsSuccess()) {
                Panels().Leave(GetPanelType());
            } else if (isNew && forbidden != nullptr && forbidden->Error() == ForbiddenErrorType::MissingOfficer) {
                m_suggestions->ShowOfficerPurchaseSuggestionModal(forbidden->Officer);
            } else {
                m_toasts->ShowError(response);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_FleetPresetsEdit.cpp"
