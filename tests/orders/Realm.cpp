#include "tests/orders/Realm.h"

#include <QCoreApplication>
#include <QTimer>

#include "tests/orders/Game.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kStep = 250ms;

}  // namespace

Realm::Realm()
    : Frames([this] { QTimer::singleShot(0, &Display, [this] { Frames.RunFrame(); }); }) {
    Server.StopClock();
}

void Realm::Reset() {
    Server.Visit([this](practice::World& world) {
        const auto now = world.Planets.Now;
        world = m_fresh;
        world.Planets.Now = now;
    });
    Server.ForgetRequests();
}

bool Realm::Run(Game& game, const std::function<bool()>& isOver, Milliseconds patience) {
    QTimer awake;
    awake.start(1ms);
    for (Milliseconds waited{}; !isOver();) {
        if (waited >= patience) {
            return false;
        }
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        if (IsQuiet(game)) {
            Advance(kStep);
            waited += kStep;
        }
    }
    return true;
}

/// Nobody works on a request: all that are under way have answers that are held back.
bool Realm::IsQuiet(const Game& game) {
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
