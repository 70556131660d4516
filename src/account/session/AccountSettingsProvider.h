#pragma once

#include <functional>

#include "core/storage/IPreferences.h"

namespace zorna {

/// The lobby's settings of this device.
class AccountSettingsProvider {
public:
    /// `setFullScreen` hides the system's bars or shows them; it is called at once with the stored choice. None where
    /// there are none.
    AccountSettingsProvider(IPreferences& preferences, std::function<void(bool)> setFullScreen);

    bool HasSystemBars() const { return m_setFullScreen != nullptr; }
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
