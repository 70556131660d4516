#pragma once

#include <optional>

#include "core/time/Clock.h"

namespace zorna {

class GameController;
class GenericInputTextModal;
class ModalFactory;
class ToolTipController;

/// Asks the player what could be better and sends it to those who make the game, at most once a minute.
class FeedbackDialog {
public:
    FeedbackDialog(GameController& game, ModalFactory& modals, ToolTipController& toasts)
        : m_game(game)
        , m_modals(modals)
        , m_toasts(toasts) {}

    void Show();

private:
    /// What was not sent stays there.
    void Send(GenericInputTextModal& modal);

    GameController& m_game;
    ModalFactory& m_modals;
    ToolTipController& m_toasts;
    /// By the server's clock.
    std::optional<TimePoint> m_lastFeedbackTime;
    Lifetime m_lifetime;
};

}  // namespace zorna
