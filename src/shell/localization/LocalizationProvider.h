#pragma once

#include <stop_token>

#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Subscription.h"
#include "core/tasks/Task.h"

namespace zorna {

class FontController;
class IPreferences;

/// Translates for the whole app, in the language that the player chose, else in the device's.
class LocalizationProvider final : public ILocalizationProvider {
public:
    LocalizationProvider(IPreferences& preferences, FontController& fontController)
        : m_preferences(preferences)
        , m_fontController(fontController) {}

    /// Takes over the stored language. The start of every scene calls it; nothing happens when it is loaded.
    Task<void> InitializeAsync(std::stop_token token = {});
    bool IsLoaded() const { return m_loaded; }
    void Dispose();

    std::string LocalizeKey(std::string_view key, const TextParameters& parameters = {}) const override;
    std::string GetDisplayLanguage() const override { return m_displayLanguage; }
    void UpdateDisplayLanguage(const std::string& language) override;

private:
    void OnLocaleChanged(const std::string& language);

    IPreferences& m_preferences;
    FontController& m_fontController;
    std::string m_displayLanguage = "en-GB";
    bool m_loaded = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
