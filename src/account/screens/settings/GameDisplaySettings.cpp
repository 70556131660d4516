#include "account/screens/settings/GameDisplaySettings.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/cells/forms/SentForms.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<GameDisplaySettings> kInjects;
}

void GameDisplaySettings::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"Generic.Display"}); }

void GameDisplaySettings::OnEnabled() {
    BaseSubPanel::OnEnabled();
    // What stays on the device holds at once.
    EditFlag(*m_navigationTypeToggle, m_model->ShowLinearMenu()).WhileEnabled(this);
    EditFlag(*m_navigationWithLabelsToggle, m_model->ShowMenuLabels()).WhileEnabled(this);
    EditFlag(*m_hideFilteredSlotsInGalaxy, m_model->FullyHideFilteredSlots).WhileEnabled(this);
    m_model->ShowLinearMenu()
        .Subscribe([this](bool isLinear) {
            m_hasLinearMenu = isLinear;
            emit Changed();
        })
        .WhileEnabled(this);
    m_model->Galaxy()
        .Subscribe([this](const auto& galaxy) {
            m_offersPlainMoons = galaxy && galaxy->ShowPlainMoonIconInGalaxy.has_value();
            if (m_offersPlainMoons) {
                m_showsPlainMoons.Store(*galaxy->ShowPlainMoonIconInGalaxy);
            }
            emit Changed();
        })
        .WhileEnabled(this);
    EditDraft(*m_showPlainMoonSkinInGalaxy, m_showsPlainMoons).WhileEnabled(this);
}

void GameDisplaySettings::OnDisabled() {
    const bool isModified = m_showsPlainMoons.IsModified().Value();
    m_controller->UpdateChangedSettingTypes(!isModified, SettingTypes::ShowPlainMoonSkinInGalaxy);
    if (isModified) {
        m_model->ChangedPendingSettings.IsShowPlainMoonSkinInGalaxy = m_showsPlainMoons.Value().Value();
        m_sent->Follow(m_controller->SavePendingSettings(), {}, [](const auto&) { return false; });
        // It is on its way; the next visit shows what the server has made of it.
        m_showsPlainMoons.Discard();
    }
    BaseSubPanel::OnDisabled();
}

}  // namespace zorna

#include "moc_GameDisplaySettings.cpp"
