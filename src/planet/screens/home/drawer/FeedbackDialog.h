#pragma once

#include <optional>

#include "core/time/Clock.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class GameController;
class ModalFactory;
class TextDrafts;

/// Asks the player what could be better and sends it to those who make the game, at most once a minute.
class FeedbackDialog final : public ToldOperations {
public:
    FeedbackDialog(GameController& game, TextDrafts& drafts, ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_game(game)
        , m_drafts(drafts)
        , m_modals(modals) {}

    void Show();

private:
    Observable<Unit> Send(const std::string& text);

    GameController& m_game;
    TextDrafts& m_drafts;
    ModalFactory& m_modals;
    /// When the last feedback was sent, by the server's clock.
    std::optional<TimePoint> m_lastFeedbackTime;
};

}  // namespace zorna
