#include "account/screens/settings/GameDisplaySettings.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/records/SettingTypes.h"
#include "core/time/ApplicationEvent.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

void GameDisplaySettings::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"Generic.Display"}); }

void GameDisplaySettings::OnEnabled() {
    // Settings that stay on the device hold at once.
    EditFlag(*m_navigationTypeToggle, m_model->ShowLinearMenu()).WhileEnabled(this);
    EditFlag(*m_navigationWithLabelsToggle, m_model->ShowMenuLabels()).WhileEnabled(this);
    EditFlag(*m_hideFilteredSlotsInGalaxy, m_model->FullyHideFilteredSlots).WhileEnabled(this);
    m_model->ShowLinearMenu()
        .Subscribe([this](bool isLinear) {
            m_hasLinearMenu = isLinear;
            emit Changed();
        })
        .WhileEnabled(this);
    m_model->Galaxy().Subscribe([this](const auto&) { ShowStoredMoons(); }).WhileEnabled(this);
    EditDraft(*m_showPlainMoonSkinInGalaxy, m_showsPlainMoons).WhileEnabled(this);
    // The system may end an app that is put away, and the player never leaves the screen then.
    ApplicationEvent::Current().OnApplicationPausing().Subscribe([this](Unit) { SaveMoons(); }).WhileEnabled(this);
}

void GameDisplaySettings::ShowStoredMoons() {
    const auto& galaxy = m_model->Galaxy().Value();
    m_offersPlainMoons = galaxy && galaxy->ShowPlainMoonIconInGalaxy.has_value();
    // While a choice is being saved, the switch stays as the player has set it, and he can take it back.
    if (m_offersPlainMoons && m_savings == 0) {
        m_showsPlainMoons.Store(*galaxy->ShowPlainMoonIconInGalaxy);
    }
    emit Changed();
}

void GameDisplaySettings::OnDisabled() { SaveMoons(); }

void GameDisplaySettings::SaveMoons() {
    if (!m_showsPlainMoons.IsModified().Value()) {
        return;
    }
    const bool arePlain = m_showsPlainMoons.Value().Value();
    m_controller->UpdateChangedSettingTypes(false, SettingTypes::ShowPlainMoonSkinInGalaxy);
    m_model->ChangedPendingSettings.Values[SettingTypes::ShowPlainMoonSkinInGalaxy] = arePlain;
    m_showsPlainMoons.Store(arePlain);
    ++m_savings;
    m_told->Tell(m_controller->SavePendingSettings())
        .OnEnd([this] {
            // A choice that was refused does not go along with what is saved next.
            m_controller->UpdateChangedSettingTypes(true, SettingTypes::ShowPlainMoonSkinInGalaxy);
            --m_savings;
            ShowStoredMoons();
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_GameDisplaySettings.cpp"
