#include <algorithm>

#include <gtest/gtest.h>

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/CancellationTokenFactory.h"
#include "core/time/ManualClock.h"
#include "core/time/NextEnd.h"
#include "core/time/ServerTimeProvider.h"
#include "core/time/TimerWithFocus.h"
#include "core/time/Uptime.h"

namespace zorna {
namespace {

using std::chrono::hours;
using std::chrono::seconds;

TEST(CancellationTokenFactoryTest, EveryTurnOfTheAppCancelsWhatRunsAndNothingLater) {
    SignalBus bus;
    ApplicationEvent app;
    CancellationTokenFactory factory(bus, app);
    const std::vector<std::pair<std::string, std::function<void()>>> turns{
        {"pause", [&] { app.SetFocus(false); }},
        {"sign-out", [&] { bus.Fire(SigningOut{}); }},
        {"scene", [&] { bus.Fire(OnSceneLoading{}); }},
        {"quit", [&] { app.Quit(); }},
    };
    for (const auto& [name, happen] : turns) {
        const auto running = factory.Token();
        std::stop_token next;
        const std::stop_callback onCancel(running, [&] { next = factory.Token(); });
        EXPECT_FALSE(running.stop_requested()) << name;
        happen();
        EXPECT_TRUE(running.stop_requested()) << name;
        EXPECT_FALSE(next.stop_requested()) << name << ": what starts in answer to the cancellation goes on";
        EXPECT_EQ(next, factory.Token()) << name;
    }
    const auto last = factory.Token();
    factory.Dispose();
    bus.Fire(SigningOut{});
    EXPECT_TRUE(last.stop_requested());
    EXPECT_TRUE(factory.Token().stop_requested());
}

TEST(ClockTest, RunsWhatSomebodyStillWaitsForHoweverLate) {
    ManualClock clock;
    std::string ran;
    const auto add = [&](char name, Milliseconds delay) { return clock.After(delay, [&ran, name] { ran += name; }); };
    const auto year = add('y', std::chrono::days(365));
    const auto never = add('n', Milliseconds::max());
    {
        const auto dropped = add('d', seconds(1));
    }
    add('2', seconds(2)).UntilItEnds();
    add('1', seconds(1)).UntilItEnds();
    clock.After(seconds(1), [] { throw std::runtime_error("broken"); }).UntilItEnds();
    clock.Advance(std::chrono::days(364));
    EXPECT_EQ(ran, "12");
    clock.Advance(std::chrono::days(1));
    EXPECT_EQ(ran, "12y");
    EXPECT_TRUE(year.IsDisposed());
    EXPECT_FALSE(never.IsDisposed());
}

TEST(TimerWithFocusTest, RestsInAPauseAndGoesOnAfterIt) {
    ManualClock clock;
    ApplicationEvent app;
    int signals = 0;
    const auto following = TimerWithFocus(seconds(3), seconds(3)).Subscribe([&](std::int64_t) { ++signals; });
    for (const auto& [hasFocus, expected] : {std::pair(true, 2), {false, 2}, {true, 4}}) {
        app.SetFocus(hasFocus);
        clock.Advance(seconds(6));
        EXPECT_EQ(signals, expected);
    }
}

TEST(NextEndTest, AsksEverMoreRarelyForWhatStillHasNotEnded) {
    ManualClock clock;
    const TimePoint end = clock.UtcNow() + seconds(10);
    int asked = 0;
    NextEnd next([&] {
        ++asked;
        next.WaitFor(end);
    });
    next.WaitFor(end);
    clock.Advance(seconds(9));
    EXPECT_EQ(asked, 0);
    clock.Advance(std::chrono::minutes(10));
    EXPECT_EQ(asked, 15);
}

TEST(NextEndTest, WhatIsOverdueHidesNobodyElse) {
    ManualClock clock;
    const TimePoint start = clock.UtcNow();
    std::vector<Milliseconds> asked;
    NextEnd next([&] {
        asked.push_back(clock.UtcNow() - start);
        next.WaitForEach({start + seconds(100), start - hours(1), start + seconds(200)});
    });
    next.WaitForEach({start + seconds(100), start - hours(1), start + seconds(200)});
    clock.Advance(seconds(99));
    EXPECT_LT(asked.size(), 10U);
    for (const Milliseconds end : {seconds(100), seconds(200)}) {
        clock.Advance(seconds(100));
        EXPECT_EQ(std::ranges::count(asked, end), 1);
    }
}

TEST(NextEndTest, WhatEndsWhileTheDeviceSleepsIsToldWhenThePlayerIsBack) {
    ManualClock clock;
    ApplicationEvent app;
    ServerDateTime server;
    int told = 0;
    NextEnd next([&] {
        ++told;
        next.WaitFor({});
    });
    next.WaitFor(clock.UtcNow() + hours(2));
    app.SetFocus(false);
    // While the app is paused the time goes on, but the timers do not.
    server.SetServerTime(clock.UtcNow() + hours(3));
    app.SetFocus(true);
    clock.Advance(seconds(1));
    EXPECT_EQ(told, 1);
}

TEST(UptimeTest, CountsFromTheReturnOfTheApp) {
    ManualClock clock;
    SignalBus bus;
    const Uptime uptime(bus);
    bus.Fire(ApplicationResumedSignal{});
    EXPECT_GT(uptime.SinceBackground(), Uptime::GracePeriod) << "a new scene is no return";
    bus.Fire(ApplicationHaltSignal{});
    bus.Fire(ApplicationResumedSignal{});
    clock.Advance(seconds(99));
    EXPECT_EQ(uptime.SinceBackground(), seconds(99));
    bus.Fire(ApplicationHaltSignal{});
    EXPECT_GT(uptime.SinceBackground(), Uptime::GracePeriod);
}

TEST(ServerDateTimeTest, RunsAheadByWhatTheServerSaid) {
    ManualClock clock;
    ServerDateTime server;
    EXPECT_EQ(ServerDateTime::UtcNow(), clock.UtcNow());
    server.SetServerTime(clock.UtcNow() + hours(1));
    clock.Advance(seconds(5));
    EXPECT_EQ(ServerTimeProvider().UtcNow(), clock.UtcNow() + hours(1));
}

}  // namespace
}  // namespace zorna
