#pragma once

#include <functional>
#include <string>

namespace zorna {

class ModalFactory;

/// Asks the player which of two texts counts: somebody else, or another device, has changed the text since he began to.
/// Closing the question decides nothing.
struct WhichText {
    std::string Now;
    std::string Own;
    std::function<void()> SaveOwn;
    std::function<void()> DiscardOwn;

    void Ask(ModalFactory& modals) const;
};

}  // namespace zorna
