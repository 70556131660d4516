#include "account/screens/settings/GameGameSettings.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/records/SettingTypes.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "introduction/models/TutorialModel.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/inputs/amounts/MaxAmountInput.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {
namespace {

constexpr std::int64_t kMaxFieldValue = 9999;
constexpr const char* kAll = "LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_ALL";

}  // namespace

void GameGameSettings::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"Settings.Category.Game"}); }

void GameGameSettings::OnCreated() {
    const auto offer = [](DataDropdown& dropdown, const char* key, auto choice) {
        dropdown.AddKey(key, {}, {}, static_cast<std::int64_t>(choice));
    };
    offer(*m_targetTypeDropdown, kAll, SpaceObjectType::PlanetAndMoon);
    offer(*m_targetTypeDropdown, "General.SpaceObjectType.Planet", SpaceObjectType::Planet);
    offer(*m_targetTypeDropdown, "General.SpaceObjectType.Moon", SpaceObjectType::Moon);
    offer(*m_playerStatusDropdown, kAll, ActivityState::Both);
    offer(*m_playerStatusDropdown, "Settings.TargetType.Active", ActivityState::Active);
    offer(*m_playerStatusDropdown, "LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_INACTIVE", ActivityState::Inactive);
    for (AmountInput* input : findChildren<AmountInput*>()) {
        input->SetMax(kMaxFieldValue);
    }
    // One with a button also says how many that is.
    for (MaxAmountInput* input : findChildren<MaxAmountInput*>()) {
        input->SetMax(kMaxFieldValue);
    }
}

void GameGameSettings::OnEnabled() {
    Edit<AmountInput>();
    Edit<DataDropdown>();
    Edit<ToggleButton>();
    WhenAny(m_model->Editable(), m_tutorial->ExperienceLevel)
        .Subscribe([this](Unit) { ShowStored(); })
        .WhileEnabled(this);
    m_staticSettings->IsTutorialSupported()
        .Subscribe([this](bool isSupported) { Set(m_guides, isSupported); })
        .WhileEnabled(this);

    m_drafts.AreModified().Subscribe([this](bool isModified) { Set(m_isModified, isModified); }).WhileEnabled(this);
    OnClickInactiveWhile(*m_saveButton, [this] { return SaveSettings(); }).WhileEnabled(this);
    m_discardButton->OnClickAsObservable().Subscribe([this](Unit) { Reset(); }).WhileEnabled(this);
}

void GameGameSettings::OnDisabled() {
    // While the settings are being saved they stay in sight, so that a player who comes back before the answer sees
    // what he has chosen.
    m_saveButton->IsBusy() ? m_model->DropPendingSettings() : Reset();
}

template <class Control>
void GameGameSettings::Edit() {
    for (Control* control : findChildren<Control*>()) {
        const auto [edit, isNew] = m_edits.try_emplace(SettingNamed(control->objectName().toStdString()));
        if (isNew) {
            m_drafts.Add(edit->second);
        }
        EditDraft(*control, edit->second).WhileEnabled(this);
    }
}

void GameGameSettings::ShowStored() {
    std::map<SettingTypes, std::int64_t> stored = m_model->Editable()->Values;
    // The level that the player has chosen in the introduction counts before the server knows it, too.
    stored[SettingTypes::TutorialMode] = m_tutorial->ExperienceLevel.Value() == ExperienceLevel::Veteran;
    Set(m_spiesOnSystems, stored.contains(SettingTypes::EspionageProbeSystemAmount));
    for (const auto& [type, value] : stored) {
        if (const auto edit = m_edits.find(type); edit != m_edits.end()) {
            edit->second.Store(value);
        }
    }
}

void GameGameSettings::Set(bool& flag, bool value) {
    if (std::exchange(flag, value) != value) {
        emit Changed();
    }
}

Observable<Unit> GameGameSettings::SaveSettings() {
    for (const auto& [type, edit] : m_edits) {
        m_model->ChangedPendingSettings.Values[type] = edit.Value().Value();
        m_controller->UpdateChangedSettingTypes(!edit.IsModified().Value(), type);
    }
    const auto saving = m_told->Tell(m_controller->SavePendingSettings(), {"LOCA_SETTINGS_SAVED"});
    saving
        .Subscribe([saved = m_drafts.Saving()](Unit) { saved(); },
            [this] {
                if (!IsEnabledInHierarchy()) {
                    Reset();
                }
            })
        .AddTo(m_lifetime);
    return saving;
}

void GameGameSettings::Reset() {
    m_drafts.Discard();
    m_model->DropPendingSettings();
}

}  // namespace zorna

#include "moc_GameGameSettings.cpp"
