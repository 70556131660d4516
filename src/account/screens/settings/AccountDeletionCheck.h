#pragma once

#include "core/streams/Subscription.h"

namespace zorna {

class Greetings;
class IPanelControl;
class MainCanvasController;
class ModalFactory;
class ModalWindow;
class SettingsModel;
struct DeletionSettings;

/// Reminds a player whose account is marked for deletion, once after he has come into the game, and leads to the way
/// back.
class AccountDeletionCheck final {
public:
    AccountDeletionCheck(const SettingsModel& settingsModel, const MainCanvasController& mainCanvasController,
        Greetings& greetings, ModalFactory& modalFactory, IPanelControl& panelControl);

    /// Shows the warning; none while the player is asked something else.
    static ModalWindow* ShowDeletionWarningModal(
        const DeletionSettings& deletion, ModalFactory& modalFactory, IPanelControl& panelControl);

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
