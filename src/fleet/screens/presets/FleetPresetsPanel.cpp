#include "fleet/screens/presets/FleetPresetsPanel.h"

#include "core/enums/Missions.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/formatting/Markup.h"
#include "core/streams/Combine.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetPresetsModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericInfoVerticalLayoutModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

constexpr std::size_t kShownShips = 4;

QVariantList FacesOf(const std::vector<Ship>& ships, std::size_t count) {
    QVariantList faces;
    for (std::size_t i = 0; i < std::min(count, ships.size()); ++i) {
        faces.append(
            QVariant::fromValue(UnitFace(static_cast<ShipTypes>(ships[i].TechnologyId), ships[i].Amount.value_or(0))));
    }
    return faces;
}

}  // namespace

void FleetPresetsPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"FleetPreset.Header"});
    const auto& player = m_player->Player().Value();
    header.DetailTextField()->Localize(
        "FleetPresets.Notice", {static_cast<std::int64_t>(m_rows.rowCount()), player ? player->FleetTemplateSlots : 0});
}

void FleetPresetsPanel::OnCreated() {
    if (m_model->FleetPresetType == FleetPresetType::Unknown) {
        // A link has led here, which names no type.
        m_model->FleetPresetType = FleetPresetType::Standard;
    }
    m_list->LoadWith([this] { return m_fleets->GetFleetTemplates(m_model->FleetPresetType); });
}

void FleetPresetsPanel::OnEnabled() {
    WhenAny(m_model->FleetTemplates(), m_player->Player()).Subscribe([this](Unit) { Update(); }).WhileEnabled(this);
}

void FleetPresetsPanel::Update() {
    m_rows.Show(m_model->TemplatesOf(m_model->FleetPresetType));
    const auto& player = m_player->Player().Value();
    m_createNewPresetButton->SetInteractable(player && m_rows.rowCount() < player->FleetTemplateSlots);
    RefreshHeader();
}

QVariant FleetPresetsPanel::FaceOf(const FleetTemplate& preset) {
    const std::size_t more = preset.Ships.size() - std::min(preset.Ships.size(), kShownShips);
    return QVariantMap{{"name", QString::fromStdString(preset.Name)}, {"ships", FacesOf(preset.Ships, kShownShips)},
        {"more", static_cast<int>(more)}};
}

void FleetPresetsPanel::CreateNew() { Open(FleetPresetMode::Create, std::nullopt); }
void FleetPresetsPanel::Edit(int row) {
    m_rows.With(row, [this](const FleetTemplate& preset) { Open(FleetPresetMode::Edit, preset); });
}

void FleetPresetsPanel::Open(FleetPresetMode mode, std::optional<FleetTemplate> preset) {
    m_model->FleetPresetMode = mode;
    m_model->SelectedFleetPreset = std::move(preset);
    Panels().GoTo(Game_HomePlanet_SendFleet_FleetPresetsEdit);
}

void FleetPresetsPanel::ShowDetails(int row) {
    m_rows.With(row, [this](const FleetTemplate& preset) {
        if (auto* modal = m_modals->Create<GenericInfoVerticalLayoutModal>(true, "FleetPresetDetailsModal")) {
            modal->SetTitle("FleetPresets.Details", {NameInText(preset.Name)});
            modal->setProperty("ships", FacesOf(preset.Ships, preset.Ships.size()));
            modal->Show();
        }
    });
}

void FleetPresetsPanel::Delete(int row) {
    m_rows.With(row, [this](const FleetTemplate& preset) {
        auto* question = m_modals->Create<GenericYesNoModal>(false);
        if (question == nullptr) {
            return;
        }
        question->SetContentLocaKey("FleetPresets.Delete.Notice");
        question->SetDestructive();
        question->Show([this, question, preset](const auto&...) {
            BusyUntil(*question, m_fleets->DeleteFleetTemplate(preset),
                [toasts = m_toasts.Get()](const SuccessOrError<>& result) {
                    if (!result.IsSuccess()) {
                        toasts->ShowInfoForKey("FleetPresets.Delete.GeneralError");
                    }
                })
                .WhileEnabled(question);
        });
    });
}

}  // namespace zorna

#include "moc_FleetPresetsPanel.cpp"
