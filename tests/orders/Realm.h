#pragma once

#include <QObject>

#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "practice/PracticeServer.h"
#include "practice/World.h"
#include "practice/tests/TestFolder.h"
#include "tests/orders/Line.h"

namespace zorna {

class Game;

/// A game server and the time that passes for it and for a device: only while both have nothing else to do. So minutes
/// pass at once, and a busy machine changes nothing.
class Realm {
public:
    Realm();

    /// Begins the world anew, with what else has to be there.
    void Reset(const std::function<void(practice::World&)>& prepare = {});
    /// Lets the game run until the condition holds. False when it does not within that time.
    bool Run(Game& game, const std::function<bool()>& isOver, Milliseconds patience = std::chrono::minutes(3));
    /// Lets that much time pass.
    void Pass(Game& game, Milliseconds time);
    /// Puts the time forward while the game does not run.
    void Advance(Milliseconds time);
    /// What players have done since the last reset or call.
    std::vector<practice::Deed> TakeDeeds();

    practice::TestFolder Folder;
    practice::PracticeServer Server{Folder.Path};
    ManualClock Time{std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now())};
    QObject Display;
    FrameLoop Frames;
    /// The way between the server and the games that begin from then on.
    std::unique_ptr<Line> Way;

private:
    bool IsQuiet(const Game& game);

    practice::World m_fresh;
    Milliseconds m_passed{};
};

}  // namespace zorna
