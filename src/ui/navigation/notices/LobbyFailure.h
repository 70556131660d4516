#pragma once

#include <QPointer>
#include <functional>

#include "core/streams/Subscription.h"
#include "ui/navigation/modals/GenericBackModal.h"

namespace zorna {

class GameManager;
class ModalFactory;

/// Tells the player that the lobby could not do something. The button opens the lobby anew or, when whoever asked for
/// it can ask again, does that.
class LobbyFailure {
public:
    LobbyFailure(ModalFactory& modalFactory, GameManager& gameManager)
        : m_modalFactory(modalFactory)
        , m_gameManager(gameManager) {}

    void Show();
    /// For whoever got no result. Nothing while no failure is in sight, for then it had another reason. The offer
    /// stands for as long as the subscription is held.
    Subscription OfferRetry(std::function<void()> retry);

private:
    ModalFactory& m_modalFactory;
    GameManager& m_gameManager;
    QPointer<GenericBackModal> m_notice;
    std::weak_ptr<const std::function<void()>> m_retry;
};

}  // namespace zorna
