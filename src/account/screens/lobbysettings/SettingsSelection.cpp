#include "account/screens/lobbysettings/SettingsSelection.h"

#include <QLocale>

#include "account/session/AccountSettingsProvider.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/localization/WordTables.h"
#include "core/storage/IPreferences.h"
#include "shell/scenes/SceneManager.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

constexpr const char* kDisplayLanguage = "DisplayLanguage";

/// A language by the name that its speakers give it, and the flag of its region: "Deutsch", DE.
DropdownOption OptionOf(const std::string& language) {
    QString name = QLocale(QString::fromStdString(language)).nativeLanguageName();
    name = name.section('(', 0, 0).trimmed();
    name.replace(0, 1, name.left(1).toUpper());
    const std::size_t dash = language.find('-');
    return LocaleDropdownOption(
        name.toStdString(), dash == std::string::npos ? "GB" : language.substr(dash + 1, 2), language);
}

}  // namespace

void SettingsSelection::OnCreated() {
    for (const std::string& language : WordTables::Languages()) {
        m_language->Field()->AddOption(OptionOf(language));
    }
}

void SettingsSelection::OnEnabled() {
    m_hasNavigationBars = m_settings->HasSystemBars();
    emit Changed();
    m_options.clear();
    const std::string stored = m_preferences->Get<std::string>(kDisplayLanguage);
    Offer<DataDropdown, std::string>(*m_language, stored.empty() ? WordTables::SelectedLanguage().Value() : stored,
        [this](const std::string& language) {
            m_preferences->Set(kDisplayLanguage, language);
            m_texts->UpdateDisplayLanguage(language);
        });
    Offer<ToggleButton, bool>(*m_navigationBars, !m_settings->IsFullScreenEnabled(),
        [this](bool isShown) { m_settings->SetFullScreenEnabled(!isShown); });
    Offer<ToggleButton, bool>(*m_joinConfirmation, m_settings->IsJoinUniverseConfirmationEnabled(),
        [this](bool isAsked) { m_settings->SetJoinUniverseConfirmationEnabled(isAsked); });

    std::vector<Observable<bool>> changes;
    for (const auto& option : m_options) {
        changes.push_back(option->IsModified());
    }
    CombineLatestValuesIsAnyTrue(std::move(changes))
        .Subscribe([this](bool isAnyModified) { m_saveButton->SetInteractable(isAnyModified); })
        .WhileEnabled(this);
    m_saveButton->OnClickAsObservable().Subscribe([this](Unit) { AskToSave(); }).WhileEnabled(this);
}

template <class Control, class T>
void SettingsSelection::Offer(Control& control, T stored, std::function<void(const T&)> store) {
    auto option = std::make_unique<SettingsOption<T>>(std::move(stored), std::move(store));
    EditDraft(control, option->Value).WhileEnabled(this);
    m_options.push_back(std::move(option));
}

void SettingsSelection::AskToSave() {
    if (auto* question = m_modals->Create<GenericYesNoModal>()) {
        question->SetContentLocaKey("SettingsSelection.SaveSettingsDialog").Ask([this] {
            Save();
            return Observable<Unit>();
        });
    }
}

void SettingsSelection::Save() {
    for (const auto& option : m_options) {
        // What was left alone stays as it is stored, also where no option stands for it.
        if (option->IsModified().Value()) {
            option->Save();
        }
    }
    m_scenes->LoadScene(m_scenes->CurrentScene().Value());
}

}  // namespace zorna

#include "moc_SettingsSelection.cpp"
