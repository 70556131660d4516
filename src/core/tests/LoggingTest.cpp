#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/configuration/IConfigurationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/logging/CrashReportRuntimeConfiguration.h"
#include "core/logging/LogHandler.h"
#include "core/logging/Logger.h"
#include "core/platform/INetworkReachability.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/storage/MemoryPreferences.h"
#include "core/tests/RecordingReports.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

struct RecordingLog final : ILogHandler {
    void Write(LogType type, std::string_view line) override {
        const char* mark = type == LogType::Log ? "" : type == LogType::Warning ? "warning: " : "error: ";
        lines.push_back(std::string(mark).append(line));
    }
    void LogException(const std::exception_ptr& exception) override {
        lines.push_back("exception: " + MessageOf(exception));
    }
    std::vector<std::string> lines;
};

struct Configurations final : IConfigurationProvider {
    const Configuration* Config() const override { return isLoaded ? &values : nullptr; }
    Configuration values{.Type = ConfigurationType::Qa};
    bool isLoaded = false;
};

struct LoggingTest : testing::Test {
    LoggingTest() { SetLogHandler(log); }
    ~LoggingTest() override { SetLogHandler(before); }

    std::shared_ptr<ILogHandler> before = CurrentLogHandler();
    std::shared_ptr<RecordingLog> log = std::make_shared<RecordingLog>();
    RecordingReports service;
    SignalBus bus;
    Configurations configurations;
    MemoryPreferences preferences{{{"wm-installation-id", "installation"}}};
    GameInstallationProvider installation{preferences};
    std::optional<CrashHandler> handler{std::in_place, bus, configurations, installation};
};

TEST_F(LoggingTest, AMessageIsLoggedAndReportedAtItsLevel) {
    using Level = CrashHandler::Level;
    CrashHandler::CaptureMessage("debug");
    CrashHandler::CaptureMessage("warning", Level::Warning);
    CrashHandler::CaptureMessage("fatal", Level::Fatal);
    CrashHandler::CaptureMessage("odd", Level{9});
    EXPECT_THAT(log->lines, ElementsAre("[CrashHandler] debug", "warning: [CrashHandler] warning",
                                "error: [CrashHandler] fatal", "error: [CrashHandler] odd"));
    ASSERT_EQ(service.reports.size(), 4);
    EXPECT_EQ(service.reports[2].Level, Level::Fatal);
    EXPECT_EQ(service.reports[2].Message, "fatal");
}

TEST_F(LoggingTest, ALoggerWarningIsLoggedFilledAndReportedWithItsParameters) {
    Logger logger;
    ILogger& injected = logger;
    injected.Debug("only {0}", {"here"});
    injected.Warning("call {0} took {1} s", {"a", 1.5}, {{"code", 404}}, {{"wm-installation-id", "mine"}, {"x", "y"}});
    EXPECT_THAT(log->lines, ElementsAre("only here", "warning: call a took 1.5 s", "[CrashHandler] call a took 1.5 s"));
    ASSERT_EQ(service.reports.size(), 1);
    const auto& report = service.reports.front();
    EXPECT_EQ(report.Message, "call {0} took {1} s");
    EXPECT_EQ(report.Parameters, (TextParameters{"a", 1.5}));
    EXPECT_EQ(report.Extras, (ReportExtras{{"code", 404}}));
    EXPECT_EQ(report.Level, ReportLevel::Warning);
    EXPECT_THAT(report.Tags, ElementsAre(Pair("wm-installation-id", "installation"), Pair("x", "y")));
}

TEST_F(LoggingTest, ATextThatFitsNoParametersIsLoggedAsItIs) {
    for (const std::string text : {R"({"a": 1})", "{1}", "}", "{0:N0}"}) {
        CrashHandler::CaptureEvent(text, {"one"});
        EXPECT_EQ(log->lines.back(), "[CrashHandler] " + text);
    }
}

TEST_F(LoggingTest, AnExceptionIsReportedOnce) {
    Logger().Exception(std::make_exception_ptr(std::runtime_error("broken")), {{"a", "b"}}, {});
    EXPECT_THAT(log->lines, ElementsAre("exception: broken", "exception: broken"));
    ASSERT_EQ(service.reports.size(), 1);
    EXPECT_EQ(MessageOf(service.reports.front().Exception), "broken");
    EXPECT_THAT(service.reports.front().Tags, IsEmpty());
}

TEST_F(LoggingTest, ReportsWithoutAHandlerLackOnlyTheInstallation) {
    handler.reset();
    CrashHandler::CaptureEvent("late");
    EXPECT_THAT(log->lines, ElementsAre("[CrashHandler] late"));
    ASSERT_EQ(service.reports.size(), 1);
    EXPECT_THAT(service.reports.front().Tags, IsEmpty());
}

TEST_F(LoggingTest, TheTagsFollowThePlayer) {
    const auto tagged = [&](const std::string& name) { return service.tags.contains(name) ? service.tags[name] : "-"; };
    EXPECT_EQ(tagged("wm-installation-id"), "installation");
    EXPECT_EQ(tagged("app.accountGroup"), "None");
    EXPECT_EQ(tagged("app.environment"), "-");
    configurations.isLoaded = true;
    bus.Fire(ConfigurationChangedSignal{});
    bus.Fire(SignedIn{"s7-en"});
    bus.Fire(AllDataLoaded{123456789012});
    EXPECT_EQ(tagged("app.environment"), "qa");
    EXPECT_EQ(tagged("app.accountGroup"), "s7-en");
    bus.Fire(SignedOut{});
    EXPECT_EQ(tagged("app.accountGroup"), "None");
    EXPECT_EQ(tagged("app.player.id"), "123456789012");
}

TEST_F(LoggingTest, EveryReportTellsHowTheDeviceIsConnected) {
    struct Offline final : INetworkReachability {
        NetworkReachability State() const override { return NetworkReachability::NotReachable; }
    } offline;
    CrashReportRuntimeConfiguration::Configure(service);
    CrashHandler::CaptureMessage("x");
    ASSERT_EQ(service.reports.size(), 1);
    EXPECT_THAT(service.reports.front().Tags, testing::Contains(Pair("NetworkReachability", "NotReachable")));
}

TEST_F(LoggingTest, TheLogHandlerStandsBetweenAndLeavesNoTrace) {
    {
        const LogHandler between;
        EXPECT_NE(CurrentLogHandler(), log);
        LogWarning("through");
    }
    LogWarning("past");
    EXPECT_THAT(log->lines, ElementsAre("warning: through", "warning: past"));
}

}  // namespace
}  // namespace zorna
