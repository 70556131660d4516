#pragma once

#include <functional>
#include <map>
#include <string>

#include "core/streams/Subscription.h"

namespace zorna {

class ModalFactory;
class ModalWindow;

/// The modals that greet the player by themselves, one after the other: what he may lose, who he wants to be, what is
/// new, then what the narrator has to say. Each comes once, however often it is asked for until it has closed, and none
/// comes while another modal is up. The class of a greeting has to return true from `NeedsAnswer`, or the next screen
/// that opens closes it unread.
class Greetings final {
public:
    /// The kinds of greetings, in the order in which they come.
    enum class Kind { Reminder, Introduction, Showcase, Narration };

    explicit Greetings(ModalFactory& modals);

    /// Adds a greeting. When its turn has come, `show` makes and shows the modal, or returns none when there is nothing
    /// to say any more.
    void Add(Kind kind, const std::string& name, std::function<ModalWindow*()> show);

private:
    using Key = std::pair<Kind, std::string>;

    void ShowNext();
    void ShowInNextFrame();

    ModalFactory& m_modals;
    std::map<Key, std::function<ModalWindow*()>> m_waiting;
    bool m_isShowing = false;
    Subscription m_hiding;
    Subscription m_nextFrame;
    Lifetime m_lifetime;
};

}  // namespace zorna
