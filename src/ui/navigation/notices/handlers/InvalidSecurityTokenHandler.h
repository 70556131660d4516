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

/// Deals with a command that was refused for its security token, as was the one before: a new token is fetched, then
/// the player can give the command again. One refusal alone only says that another device has used up the token, and
/// the command is sent again without a word.
class InvalidSecurityTokenHandler final : public FailureHandler {
public:
    InvalidSecurityTokenHandler(GameManager& gameManager, ModalFactory& modalFactory, GameController& gameController,
        const Uptime& uptime, ILogger& logger, ToolTipController& toasts);

private:
    void React(const ApiResponse& response) override;
    Task<> Retry(ButtonSimple& button, IModal& modal);
    /// Fetches a new token without a dialog, and tells the player that his command was not carried out.
    Task<> FetchAndTell();
    /// Fetches a new token. Without one the game cannot go on, and the player is signed out of it.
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
