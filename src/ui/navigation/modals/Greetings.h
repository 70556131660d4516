#pragma once

#include <functional>
#include <map>
#include <string>

#include "core/streams/Subscription.h"

namespace zorna {

class ModalFactory;
class ModalWindow;

/// What greets the player by itself, one after the other: what he may lose, who he wants to be, what is new, then what
/// the narrator has to say. Each comes once, however often it is asked for until it has closed, and none while another
/// modal is up. Its class says `NeedsAnswer`, or the next screen that opens would close it unread.
class Greetings final {
public:
    /// In the order in which they come.
    enum class Kind { Reminder, Introduction, Showcase, Narration };

    explicit Greetings(ModalFactory& modals);

    /// `show` makes and shows the modal when its turn has come; it returns none when there is nothing to say any more.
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
