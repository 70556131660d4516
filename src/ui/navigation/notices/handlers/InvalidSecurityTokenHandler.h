#pragma once

#include "core/tasks/Task.h"
#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class ButtonSimple;
class GameController;
class GameManager;
class ILogger;
class IModal;
class ModalFactory;
class ToolTipController;
class Uptime;

/// A write was refused for its security token, and so was the one before: a new one is fetched, then the player can do
/// it again. One refusal alone only says that another device has used up the token, and whoever sent the write sends it
/// again.
class InvalidSecurityTokenHandler final : public FailureHandler {
public:
    InvalidSecurityTokenHandler(GameManager& gameManager, ModalFactory& modalFactory, GameController& gameController,
        const Uptime& uptime, ILogger& logger, ToolTipController& toasts);

private:
    void React(const ApiResponse& response) override;
    Task<> Retry(ButtonSimple& button, IModal& modal);
    /// Without a dialog: what was refused has to be ordered again all the same.
    Task<> FetchAndTell();
    /// Without a new token the game cannot go on.
    Task<bool> FetchToken();

    GameManager& m_gameManager;
    ModalFactory& m_modalFactory;
    GameController& m_gameController;
    const Uptime& m_uptime;
    ILogger& m_logger;
    ToolTipController& m_toasts;
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

}  // namespace zorna
