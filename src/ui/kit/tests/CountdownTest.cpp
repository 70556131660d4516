#include <QQmlContext>

#include "core/tests/TestTexts.h"
#include "core/time/ManualClock.h"
#include "ui/kit/countdown/CountdownTimer.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

class CountingClock final : public Clock {
public:
    explicit CountingClock(ManualClock& clock)
        : m_clock(clock) {}
    TimePoint UtcNow() const override { return m_clock.UtcNow(); }
    Subscription After(Milliseconds delay, std::function<void()> action) override {
        return m_clock.After(delay, [this, action = std::move(action)] {
            ++m_wakeUps;
            action();
        });
    }
    /// Lets time pass, and gives how often the client wakes up in it.
    int Advance(Milliseconds time) {
        m_wakeUps = 0;
        m_clock.Advance(time);
        return m_wakeUps;
    }

private:
    ManualClock& m_clock;
    int m_wakeUps = 0;
};

struct CountdownTest : KitTest {
    CountdownTimer& Follow(CountdownTimer& timer) {
        QObject::connect(&timer, &CountdownTimer::Finished, [this] { ++TimesFinished; });
        return timer;
    }
    std::string Shown(const char* name) { return Find<LocalizedTextField>(name).Text(); }

    ManualClock Held;
    CountingClock Time{Held};
    RealTexts Texts;
    int TimesFinished = 0;
};

TEST_F(CountdownTest, AllInSightShareOneTickASecondAndNothingTicksOutOfSight) {
    Engine.rootContext()->setContextProperty("inFortyDays", QVariant::fromValue(Time.UtcNow() + std::chrono::days(40)));
    QQuickItem& page = Show(R"(Column {
        Countdown { objectName: "first"; end: inFortyDays }
        Countdown { id: second; objectName: "second"; activeKey: "General.Reason" }
    })");
    auto& second = Follow(*Find<LocalizedTextField>("second").findChild<CountdownTimer*>());
    second.CountTo(Time.UtcNow() + 90s);
    EXPECT_EQ(Shown("first"), "5w 5d");
    EXPECT_EQ(Shown("second"), "Reason:1m 30s");
    EXPECT_EQ(Time.Advance(10s), 10);
    EXPECT_EQ(Shown("first"), "5w 4d 23h");
    EXPECT_EQ(Shown("second"), "Reason:1m 20s");

    page.setVisible(false);
    EXPECT_EQ(Time.Advance(70s), 0);
    EXPECT_EQ(TimesFinished, 0);
    EXPECT_EQ(Time.Advance(std::chrono::days(41)), 2) << "the ends, and nothing else";
    EXPECT_EQ(TimesFinished, 1);
    page.setVisible(true);
    EXPECT_EQ(Shown("second"), "Finished");
    EXPECT_EQ(Time.Advance(10s), 0) << "what is over stays over";
}

TEST_F(CountdownTest, SaysOnceThatItIsOver) {
    Show(R"(Countdown { objectName: "label"; finishedKey: "Generic.Retry" })");
    auto& timer = Follow(*Find<LocalizedTextField>("label").findChild<CountdownTimer*>());
    Milliseconds remaining = 0s;
    timer.SetRemainingProvider([&] { return remaining; });
    EXPECT_EQ(Shown("label"), "");
    EXPECT_EQ(TimesFinished, 0);
    remaining = -1ms;
    Time.Advance(3s);
    EXPECT_EQ(Shown("label"), "Try again");
    EXPECT_EQ(TimesFinished, 1);
    remaining = 5s;
    Time.Advance(1s);
    EXPECT_EQ(Shown("label"), "5s");
    timer.CountTo(Time.UtcNow());
    Time.Advance(3s);
    EXPECT_EQ(TimesFinished, 1);
}

}  // namespace
}  // namespace zorna
