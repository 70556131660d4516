#pragma once

#include "ui/navigation/notices/SignOutNotice.h"
#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class SignalBus;
class Uptime;

/// Deals with failures that end the game session. Soon after the app has come back they are no news to the player: then
/// the lobby opens without a word.
class GameSessionHandler : public FailureHandler {
protected:
    GameSessionHandler(Test isMine, SignOutNotice notice, GameManager& gameManager, ModalFactory& modalFactory,
        SignalBus& signalBus, const Uptime& uptime)
        : FailureHandler(std::move(isMine))
        , m_notice(std::move(notice))
        , m_gameManager(gameManager)
        , m_modalFactory(modalFactory)
        , m_signalBus(signalBus)
        , m_uptime(uptime) {}

private:
    void React(const ApiResponse&) final { Tell(); }
    void Tell();
    /// Waits while another message is up, and shows this one when the player has closed it.
    void TellLater();

    SignOutNotice m_notice;
    GameManager& m_gameManager;
    ModalFactory& m_modalFactory;
    SignalBus& m_signalBus;
    const Uptime& m_uptime;
    Lifetime m_later;
};

class InvalidSessionHandler final : public GameSessionHandler {
public:
    InvalidSessionHandler(
        GameManager& gameManager, ModalFactory& modalFactory, SignalBus& signalBus, const Uptime& uptime);
};

class InvalidJwtHandler final : public GameSessionHandler {
public:
    InvalidJwtHandler(GameManager& gameManager, ModalFactory& modalFactory, SignalBus& signalBus, const Uptime& uptime);
};

class ClientConnectionIssueHandler final : public GameSessionHandler {
public:
    ClientConnectionIssueHandler(
        GameManager& gameManager, ModalFactory& modalFactory, SignalBus& signalBus, const Uptime& uptime);
};

}  // namespace zorna
