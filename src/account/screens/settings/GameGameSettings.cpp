#include "account/screens/settings/GameGameSettings.h"

#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "introduction/models/TutorialModel.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/inputs/amounts/AmountInput.h"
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
    for (AmountInput* input : {m_numberOfEspionageProbes, m_numberOfEspionageSystemProbes, m_ignoreEspionage}) {
        input->SetMax(kMaxFieldValue);
    }
    m_targetTypeDropdown->AddKey(kAll, {}, {}, SpaceObjectType::PlanetAndMoon);
    m_targetTypeDropdown->AddKey("General.SpaceObjectType.Planet", {}, {}, SpaceObjectType::Planet);
    m_targetTypeDropdown->AddKey("General.SpaceObjectType.Moon", {}, {}, SpaceObjectType::Moon);
    m_playerStatusDropdown->AddKey(kAll, {}, {}, ActivityState::Both);
    m_playerStatusDropdown->AddKey("Settings.TargetType.Active", {}, {}, ActivityState::Active);
    m_playerStatusDropdown->AddKey(
        "LOCA_SETTINGS_SPY_SYSTEM_TARGET_PLAYER_TYPES_INACTIVE", {}, {}, ActivityState::Inactive);
    m_drafts.Add(m_probes);
    m_drafts.Add(m_systemProbes);
    m_drafts.Add(m_targets);
    m_drafts.Add(m_players);
    m_drafts.Add(m_ignoredMinutes);
    m_drafts.Add(m_isVeteran);
    m_drafts.Add(m_showsHighlights);
    m_drafts.Add(m_warnsOutlaw);
    m_drafts.Add(m_warnsBonusCap);
}

void GameGameSettings::OnEnabled() {
    using enum SettingTypes;
    using C = ChangedSettings;
    FollowStored();
    m_entries.clear();
    Offer(*m_numberOfEspionageProbes, m_probes, EspionageProbeAmount, &C::NumberOfEspionageProbes);
    Offer(*m_numberOfEspionageSystemProbes, m_systemProbes, EspionageProbeSystemAmount,
        &C::NumberOfEspionageSystemProbes);
    Offer(*m_targetTypeDropdown, m_targets, EspionageProbeSystemTargetType, &C::EspionageProbeSystemTargetType);
    Offer(*m_playerStatusDropdown, m_players, EspionageProbeSystemPlayerStatus, &C::EspionageProbeSystemPlayerStatus);
    Offer(*m_ignoreEspionage, m_ignoredMinutes, EspionageProbeSystemIgnoreSpionage, &C::IgnoreSpiedInLastMinutes);
    Offer(*m_veteranToggle, m_isVeteran, TutorialMode, &C::IsVeteranToggleActive);
    Offer(*m_highlightToggle, m_showsHighlights, HighlightMode, &C::IsHighlightToggleActive);
    Offer(*m_outlawWarningToggle, m_warnsOutlaw, WarningOutlawWarning, &C::IsOutlawWarningActive);
    Offer(*m_bonusCapWarningToggle, m_warnsBonusCap, WarningBonusCapWarning, &C::IsBonusCapWarningActive);

    m_drafts.AreModified().Subscribe([this](bool isModified) { Set(m_isModified, isModified); }).WhileEnabled(this);
    OnClickInactiveWhile(*m_saveButton, [this] { return SaveSettings(); }).WhileEnabled(this);
    m_discardButton->OnClickAsObservable().Subscribe([this](Unit) { Reset(); }).WhileEnabled(this);
}

void GameGameSettings::OnDisabled() {
    // Who comes back before the answer sees what he has saved.
    m_saveButton->IsBusy() ? m_model->DropPendingSettings() : Reset();
}

void GameGameSettings::FollowStored() {
    m_model->EspionageProbe()
        .NotNull()
        .Subscribe([this](const auto& stored) { m_probes.Store(stored->Amount); })
        .WhileEnabled(this);
    m_model->EspionageProbeSystem()
        .Subscribe([this](const auto& stored) {
            Set(m_spiesOnSystems, stored.has_value());
            if (stored) {
                m_systemProbes.Store(stored->Amount);
                m_targets.Store(stored->TargetType());
                m_players.Store(stored->PlayerStatus());
                m_ignoredMinutes.Store(stored->IgnoreSpiedInLastMinutes);
            }
        })
        .WhileEnabled(this);
    m_model->Warning()
        .NotNull()
        .Subscribe([this](const auto& stored) {
            m_warnsOutlaw.Store(stored->OutlawWarning);
            m_warnsBonusCap.Store(stored->BonusCapWarning);
        })
        .WhileEnabled(this);
    m_tutorial->ExperienceLevel
        .Subscribe([this](ExperienceLevel level) { m_isVeteran.Store(level == ExperienceLevel::Veteran); })
        .WhileEnabled(this);
    m_tutorial->IsHighlightActive.Subscribe([this](bool isActive) { m_showsHighlights.Store(isActive); })
        .WhileEnabled(this);
    m_staticSettings->IsTutorialSupported()
        .Subscribe([this](bool isSupported) { Set(m_guides, isSupported); })
        .WhileEnabled(this);
}

template <class Control, class T>
void GameGameSettings::Offer(
    Control& control, Draft<T>& draft, SettingTypes type, std::optional<T> ChangedSettings::* pending) {
    m_entries.emplace_back([=, this, &draft] {
        const bool isModified = draft.IsModified().Value();
        m_model->ChangedPendingSettings.*pending = isModified ? std::optional(draft.Value().Value()) : std::nullopt;
        m_controller->UpdateChangedSettingTypes(!isModified, type);
    });
    EditDraft(control, draft).WhileEnabled(this);
}

void GameGameSettings::Set(bool& flag, bool value) {
    if (std::exchange(flag, value) != value) {
        emit Changed();
    }
}

Observable<Unit> GameGameSettings::SaveSettings() {
    for (const auto& enter : m_entries) {
        enter();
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
