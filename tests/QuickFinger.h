#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/time/ManualClock.h"
#include "tests/PracticeClient.h"

namespace zorna {

enum class PanelEnum : std::int32_t;
class Pressable;

/// Taps every button of a screen several times, faster than anybody can look, and tells what a later tap has done that
/// the first one did not ask for. It finds the buttons by itself. No time passes but between its taps.
class QuickFinger {
public:
    enum class Answers { Fast, Slow, Lost };
    struct Way {
        Answers Come = Answers::Fast;
        int Taps = 3;
        Milliseconds Gap{150};
        /// How many steps deep the buttons are tried that another button brings.
        std::size_t Depth = 0;
    };

    QuickFinger(PracticeClient& client, ManualClock& time)
        : m_client(client)
        , m_time(time) {}

    /// What went wrong, a line each: the screen, the button and what has happened.
    std::vector<std::string> Complaints() const { return m_complaints; }
    std::size_t Tapped() const { return m_tapped; }
    /// Goes from the lobby into the game.
    void Enter();
    void Try(PanelEnum screen, const Way& way);

private:
    /// The buttons that lead to a place, by their names.
    using Path = std::vector<std::string>;

    void TryAll(PanelEnum screen, const Path& path, const Way& way);
    /// Tries one button. Gives what went wrong, if anything.
    std::string TryOne(PanelEnum screen, const Path& path, const std::string& button, const Way& way);
    bool GoTo(PanelEnum screen, const Path& path);
    std::map<std::string, const Pressable*> Buttons() const;
    const Pressable* Find(const std::string& name) const;
    void Tap(const QPointF& place);
    void Settle();
    std::vector<std::string> Open() const;
    /// The requests that change something: without their numbers, and as they were sent.
    struct Writes {
        std::set<std::string> Kinds;
        std::set<std::string> Orders;
    };
    /// The writes since the last call.
    Writes TakeSent();

    PracticeClient& m_client;
    ManualClock& m_time;
    std::set<std::string> m_known;
    std::vector<std::string> m_complaints;
    std::size_t m_tapped = 0;
    /// The answers count as complete when nothing new has come for so many milliseconds.
    int m_patience = 15;
    /// The last button that was tapped has opened something.
    bool m_hasOpened = false;
};

}  // namespace zorna
