#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "api/transport/ITransport.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerTimeProvider.h"
#include "shell/analytics/AttributionEventProvider.h"
#include "shell/analytics/CrashReportService.h"
#include "shell/analytics/UiSettingTracker.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using namespace std::chrono_literals;

struct AnalyticsTest : testing::Test, IAttributionClient, IConfigurationProvider {
    const Configuration* Config() const override { return &Settings; }
    void Launch(std::string, bool) override {}
    void Track(std::string eventToken, const std::optional<PaymentEvent>&) override {
        Tracked.push_back(std::move(eventToken));
    }
    std::vector<std::string> TakeTracked() { return std::exchange(Tracked, {}); }

    ManualClock Time;
    Configuration Settings{.InitialStartKey = "firstStart"};
    MemoryPreferences Preferences;
    std::vector<std::string> Tracked;
    AttributionEventProvider Events{*this, Preferences, *this};
};

TEST_F(AnalyticsTest, ReportsThatThePlayerCameBackOnExactlyThatDay) {
    const auto start = [&] {
        EXPECT_TRUE(Events.Initialize().IsFinished());
        return TakeTracked();
    };
    EXPECT_THAT(start(), IsEmpty());
    EXPECT_EQ(Preferences.Get<std::string>("firstStart"), "5250714242427387904") << "2026-01-01 in binary form";
    Time.Advance(3 * 24h);
    EXPECT_THAT(start(), ElementsAre("Day3"));
    EXPECT_THAT(start(), IsEmpty());
    Time.Advance(5 * 24h);
    EXPECT_THAT(start(), IsEmpty()) << "the seventh day has gone by";
    Preferences.Set("firstStart", "yesterday");
    EXPECT_THAT(start(), IsEmpty());
}

TEST_F(AnalyticsTest, ReportsTheMenuOnceADayAndOnEveryChange) {
    const ServerTimeProvider now;
    ReactiveProperty<bool> showLinearMenu;
    const auto enterGame = [&] { return std::make_unique<UiSettingTracker>(Events, Preferences, now, showLinearMenu); };
    auto tracker = enterGame();
    showLinearMenu = true;
    showLinearMenu = false;
    EXPECT_THAT(TakeTracked(), ElementsAre("UiSettingRadialMenu", "UiSettingLinearMenu", "UiSettingRadialMenu"));
    tracker = enterGame();
    EXPECT_THAT(TakeTracked(), IsEmpty());
    Time.Advance(24h);
    tracker = enterGame();
    EXPECT_THAT(TakeTracked(), ElementsAre("UiSettingRadialMenu"));
}

TEST(CrashReportServiceTest, WhatRepeatsIsReportedOnceInARun) {
    struct : ITransport {
        Task<std::shared_ptr<TransportAnswer>> Send(
            std::shared_ptr<const RequestMessage> request, std::string, std::stop_token) override {
            Sent.push_back(*request->Content);
            return FromSync(std::make_shared<TransportAnswer>());
        }
        std::vector<std::string> Sent;
    } network;
    ManualClock time;
    CrashReportService service({network, "https://reports", ""});
    for (const std::int64_t id : {1, 2, 1, 2}) {
        service.Capture({.Message = "an id names no record", .Extras = {{"value", id}}});
        time.Advance(1min);
    }
    EXPECT_THAT(network.Sent, ElementsAre(HasSubstr("\"value\":1"), HasSubstr("\"value\":2")));
}

}  // namespace
}  // namespace zorna
