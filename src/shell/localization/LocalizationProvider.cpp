#include "shell/localization/LocalizationProvider.h"

#include <QLocale>
#include <algorithm>

#include "core/localization/FontController.h"
#include "core/localization/WordTables.h"
#include "core/logging/CrashHandler.h"
#include "core/storage/IPreferences.h"

namespace zorna {
namespace {

/// The stored language, else the device's.
std::string ChooseLanguage(const std::string& stored) {
    if (std::ranges::find(WordTables::Languages(), stored) != WordTables::Languages().end()) {
        return stored;
    }
    std::vector<std::string> wishes;
    for (const QString& language : QLocale::system().uiLanguages()) {
        wishes.push_back(language.toStdString());
    }
    return WordTables::ClosestLanguage(wishes);
}

}  // namespace

Task<void> LocalizationProvider::InitializeAsync(std::stop_token) {
    if (m_loaded) {
        co_return;
    }
    WordTables::SelectLanguage(ChooseLanguage(m_preferences.Get<std::string>("DisplayLanguage")));
    WordTables::SelectedLanguage()
        .Subscribe([this](const std::string& language) { OnLocaleChanged(language); })
        .AddTo(m_lifetime);
    Log("Localization has been loaded");
    m_loaded = true;
}

void LocalizationProvider::Dispose() {
    m_lifetime.Clear();
    m_loaded = false;
}

std::string LocalizationProvider::LocalizeKey(std::string_view key, const TextParameters& parameters) const {
    if (!m_loaded) {
        CrashHandler::CaptureMessage(
            std::string("Tried localizing ").append(key) + " with non ready localization provider");
        return {};
    }
    return WordTables::Text(key, parameters);
}

void LocalizationProvider::UpdateDisplayLanguage(const std::string& language) {
    if (language != m_displayLanguage) {
        m_displayLanguage = language;
        Dispose();
    }
}

void LocalizationProvider::OnLocaleChanged(const std::string& language) {
    m_displayLanguage = language;
    m_fontController.SetDisplayFont(language);
    Log("Localization changed to " + language);
    Log("m_displayLanguage is now " + m_displayLanguage);
}

}  // namespace zorna
