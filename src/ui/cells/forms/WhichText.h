#pragma once

#include <functional>
#include <string>

namespace zorna {

class ModalFactory;

/// Asks the player which of two texts counts: his own, or the one that somebody else, or another device, has stored
/// since he began to change it. Closing the question decides nothing.
struct WhichText {
    std::string Now;
    std::string Own;
    std::function<void()> SaveOwn;
    std::function<void()> DiscardOwn;

    void Ask(ModalFactory& modals) const;
};

}  // namespace zorna
