#pragma once

#include <functional>

#include "core/results/Localizable.h"

namespace zorna {

class GameManager;
class GenericBackModal;
class ModalFactory;

/// Tells the player why the game cannot go on. The only way on is the lobby. Nothing when such a message is up already.
struct SignOutNotice {
    /// None: the message says it all.
    std::string TitleKey;
    Localizable Message;

    void Show(ModalFactory& modalFactory, GameManager& gameManager) const;
    /// With another way on.
    GenericBackModal* Show(ModalFactory& modalFactory, std::function<void()> goOn) const;
};

}  // namespace zorna
