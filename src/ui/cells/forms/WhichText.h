#pragma once

#include <functional>
#include <string>

namespace zorna {

class ModalFactory;

/// Somebody else, or another device, has changed a text since the player began to change it: he sees both and chooses.
/// Whoever closes the question has not decided yet.
struct WhichText {
    std::string Now;
    std::string Own;
    std::function<void()> SaveOwn;
    std::function<void()> DiscardOwn;

    void Ask(ModalFactory& modals) const;
};

}  // namespace zorna
