#pragma once

#include <QPointer>

#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/scenes/IRetryOffer.h"

namespace zorna {

class ApiResponse;
class GameManager;
class ModalFactory;

/// Tells the player that the lobby could not do something. The button opens the lobby anew or, when the screen that
/// asked for it has offered to ask again, does that.
class LobbyFailure final : public IRetryOffer {
public:
    LobbyFailure(ModalFactory& modalFactory, GameManager& gameManager)
        : m_modalFactory(modalFactory)
        , m_gameManager(gameManager) {}

    void Show(const ApiResponse& failure);
    /// Lets a screen that got no answer from the lobby offer to ask again. When no failure is in sight, the answer is
    /// missing for another reason, and nothing is offered.
    Subscription OfferRetry(std::function<void()> retry) override;

private:
    ModalFactory& m_modalFactory;
    GameManager& m_gameManager;
    QPointer<GenericBackModal> m_notice;
    std::weak_ptr<const std::function<void()>> m_retry;
};

}  // namespace zorna
