#pragma once

#include <functional>

#include "core/storage/IPreferences.h"

namespace zorna {

/// The lobby's settings of this device.
class AccountSettingsProvider {
public:
    /// `setFullScreen` switches the app's window; it is called at once with the stored choice.
    AccountSettingsProvider(IPreferences& preferences, std::function<void(bool)> setFullScreen);

    bool IsFullScreenEnabled() const;
    void SetFullScreenEnabled(bool isEnabled);
    /// Whether the player is asked before a new universe is joined.
    bool IsJoinUniverseConfirmationEnabled() const;
    void SetJoinUniverseConfirmationEnabled(bool isEnabled);

private:
    IPreferences& m_preferences;
    std::function<void(bool)> m_setFullScreen;
};

}  // namespace zorna
