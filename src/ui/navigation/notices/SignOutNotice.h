#pragma once

#include "core/results/Localizable.h"

namespace zorna {

class GameManager;
class ModalFactory;

/// Tells the player why the game cannot go on. The only way on is the lobby. Nothing when such a message is up already.
struct SignOutNotice {
    /// None: the message says it all.
    std::string TitleKey;
    Localizable Message;
    std::string ButtonKey = "NetworkError.RetryButton";

    void Show(ModalFactory& modalFactory, GameManager& gameManager) const;
};

}  // namespace zorna
