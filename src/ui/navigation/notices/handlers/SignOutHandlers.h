#pragma once

#include "ui/navigation/notices/SignOutNotice.h"
#include "ui/navigation/notices/handlers/FailureHandler.h"

namespace zorna {

class ILogger;

/// Deals with failures after which the player has to choose a game anew.
class SignOutHandler : public FailureHandler {
protected:
    SignOutHandler(Test isMine, SignOutNotice notice, GameManager& gameManager, ModalFactory& modalFactory)
        : FailureHandler(std::move(isMine))
        , m_notice(std::move(notice))
        , m_gameManager(gameManager)
        , m_modalFactory(modalFactory) {}
    void React(const ApiResponse&) override { m_notice.Show(m_modalFactory, m_gameManager); }

private:
    SignOutNotice m_notice;
    GameManager& m_gameManager;
    ModalFactory& m_modalFactory;
};

class NoGameAccountHandler final : public SignOutHandler {
public:
    NoGameAccountHandler(GameManager& gameManager, ModalFactory& modalFactory);
};

class ServerAccessDeniedHandler final : public SignOutHandler {
public:
    ServerAccessDeniedHandler(GameManager& gameManager, ModalFactory& modalFactory, ILogger& logger);

private:
    void React(const ApiResponse& response) override;

    ILogger& m_logger;
};

/// Deals with the server's failures that no other handler has taken while the game starts. Once the game runs, it goes
/// on, and the screen that gave a command tells of its failure.
class DefaultErrorHandler final : public SignOutHandler {
public:
    DefaultErrorHandler(GameManager& gameManager, ModalFactory& modalFactory);
};

}  // namespace zorna
