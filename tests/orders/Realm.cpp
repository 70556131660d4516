#include "tests/orders/Realm.h"

#include <unistd.h>

#include <QAbstractEventDispatcher>
#include <QCoreApplication>
#include <QTimer>
#include <algorithm>
#include <filesystem>
#include <fstream>

#include "tests/orders/Game.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kStep = 250ms;

/// Whether the threads of the server and of the network have nothing to do.
bool AreOthersAsleep() {
    const std::string own = std::to_string(gettid());
    return std::ranges::all_of(std::filesystem::directory_iterator("/proc/self/task"), [&](const auto& thread) {
        std::string line;
        std::getline(std::ifstream(thread.path() / "stat"), line);
        const std::size_t state = line.rfind(')') + 2;
        return thread.path().filename() == own || state >= line.size() || line[state] == 'S';
    });
}

}  // namespace

Realm::Realm()
    : Frames([this] { QTimer::singleShot(0, &Display, [this] { Frames.RunFrame(); }); }) {
    Server.StopClock();
}

void Realm::Reset(const std::function<void(practice::World&)>& prepare) {
    Server.Visit([&](practice::World& world) {
        const auto now = world.Planets.Now;
        world = m_fresh;
        world.Planets.Now = now;
        if (prepare) {
            prepare(world);
        }
    });
    Server.ForgetRequests();
}

bool Realm::Run(Game& game, const std::function<bool()>& isOver, Milliseconds patience) {
    QTimer awake;
    awake.setSingleShot(true);
    for (Milliseconds waited{}; !isOver();) {
        if (waited >= patience) {
            return false;
        }
        awake.start(1ms);
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        // What is over by now takes no more time.
        if (!isOver() && IsQuiet(game)) {
            Advance(kStep);
            waited += kStep;
        }
    }
    return true;
}

/// Whether nobody works on a request: all that are under way have answers that are held back.
bool Realm::IsQuiet(const Game& game) {
    if (Way) {
        // What is on its way waits for the clock here, and nobody can tell which requests have been lost there.
        return AreOthersAsleep() && !QAbstractEventDispatcher::instance()->processEvents(QEventLoop::AllEvents) &&
               !Frames.IsWaiting();
    }
    std::set<std::string> atWork = game.Network.Running();
    if (!atWork.empty()) {
        for (const practice::HttpRequest& held : Server.Held()) {
            atWork.erase(held.Header(CountingTransport::kNumber));
        }
    }
    return atWork.empty() && !Frames.IsWaiting();
}

void Realm::Pass(Game& game, Milliseconds time) {
    const TimePoint end = Time.UtcNow() + time;
    if (time < kStep) {
        Advance(time);
    }
    Run(game, [&] { return Time.UtcNow() >= end; });
}

void Realm::Advance(Milliseconds time) {
    m_passed += time;
    Server.SetClockOffset(std::chrono::floor<std::chrono::seconds>(m_passed));
    Time.Advance(time);
}

std::vector<practice::Deed> Realm::TakeDeeds() {
    std::vector<practice::Deed> deeds;
    Server.Visit([&](practice::World& world) { deeds = std::exchange(world.Deeds, {}); });
    return deeds;
}

}  // namespace zorna
