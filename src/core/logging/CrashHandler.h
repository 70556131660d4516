#pragma once

#include <string_view>

#include "core/container/AppWide.h"
#include "core/logging/CrashReport.h"
#include "core/streams/Subscription.h"

namespace zorna {

class IConfigurationProvider;
class IGameInstallationProvider;
class SignalBus;

/// The one door to the log and the crash reports together. Anybody may capture at any time; while the handler lives, it
/// also keeps the tags that tell which build, installation, environment and player a report comes from.
class CrashHandler : public AppWide<CrashHandler> {
public:
    using Level = ReportLevel;

    CrashHandler(SignalBus& signalBus, const IConfigurationProvider& configurationProvider,
        IGameInstallationProvider& gameInstProvider);

    static void CaptureMessage(std::string_view message, Level level = Level::Debug);
    /// The text has placeholders "{0}" for its parameters. The line in the log is a plain one whatever the level.
    static void CaptureEvent(std::string_view message, TextParameters messageParams = {}, ReportExtras extras = {},
        ReportTags tags = {}, Level level = Level::Info);
    static void CaptureException(const std::exception_ptr& exception, ReportExtras extras = {}, ReportTags tags = {});

    /// Tags the reports with the environment that is now in force.
    static void OnConfigurationChanged();

private:
    static void Capture(CrashReport report);
    void TagEnvironment() const;

    const IConfigurationProvider& m_configurationProvider;
    IGameInstallationProvider& m_gameInstProvider;
    Lifetime m_lifetime;
};

}  // namespace zorna
