#include "account/session/AccountSettingsProvider.h"

namespace zorna {
namespace {
constexpr std::string_view kFullScreenKey = "Settings.IsFullScreenEnabled";
constexpr std::string_view kJoinConfirmationKey = "Settings.JoinUniverseConfirmation";
}  // namespace

AccountSettingsProvider::AccountSettingsProvider(IPreferences& preferences, std::function<void(bool)> setFullScreen)
    : m_preferences(preferences)
    , m_setFullScreen(std::move(setFullScreen)) {
    if (HasSystemBars()) {
        m_setFullScreen(IsFullScreenEnabled());
    }
}

bool AccountSettingsProvider::IsFullScreenEnabled() const {
    return m_preferences.Get<std::int64_t>(kFullScreenKey, 1) == 1;
}
void AccountSettingsProvider::SetFullScreenEnabled(bool isEnabled) {
    m_preferences.Set(kFullScreenKey, std::int64_t{isEnabled});
    if (HasSystemBars()) {
        m_setFullScreen(isEnabled);
    }
}

bool AccountSettingsProvider::IsJoinUniverseConfirmationEnabled() const {
    return m_preferences.Get<std::int64_t>(kJoinConfirmationKey) != 0;
}
void AccountSettingsProvider::SetJoinUniverseConfirmationEnabled(bool isEnabled) {
    m_preferences.Set(kJoinConfirmationKey, std::int64_t{isEnabled});
}

}  // namespace zorna
