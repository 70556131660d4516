#pragma once

#include <functional>

#include "core/storage/PreferenceWrappers.h"

namespace zorna {

/// The lobby's settings of this device.
class AccountSettingsProvider {
public:
    /// `setFullScreen` switches the app's window; it is called at once with the stored choice.
    AccountSettingsProvider(IPreferences& preferences, std::function<void(bool)> setFullScreen);

    bool IsFullScreenEnabled() const;
    void SetFullScreenEnabled(bool isEnabled);
    /// Whether the player is asked before a new universe is joined.
    bool IsJoinUniverseConfirmationEnabled() const { return m_joinConfirmation.Value(); }
    void SetJoinUniverseConfirmationEnabled(bool isEnabled) { m_joinConfirmation.SetValue(isEnabled); }

private:
    IPreferences& m_preferences;
    BoolValue m_joinConfirmation;
    std::function<void(bool)> m_setFullScreen;
};

}  // namespace zorna
