#pragma once

#include <functional>

#include "core/results/Localizable.h"

namespace zorna {

class GameManager;
class GenericBackModal;
class ModalFactory;

/// Tells the player why the game cannot go on, and leads to the lobby. It does not come when such a message is up
/// already.
struct SignOutNotice {
    /// The title; empty when the message says it all.
    std::string TitleKey;
    Localizable Message;

    void Show(ModalFactory& modalFactory, GameManager& gameManager) const;
    /// Shows the message with another way on than the lobby.
    GenericBackModal* Show(ModalFactory& modalFactory, std::function<void()> goOn) const;
};

}  // namespace zorna
