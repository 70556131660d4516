#include "core/logging/CrashHandler.h"

#include <array>

#include "core/configuration/IConfigurationProvider.h"
#include "core/configuration/Pipeline.h"
#include "core/logging/FormatLine.h"
#include "core/logging/ICrashReportService.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/IGameInstallationProvider.h"

namespace zorna {
namespace {

constexpr std::string_view kPrefix = "[CrashHandler] ";
constexpr std::string_view kCrashReportAppPipelineId = "app.pipelineId";
constexpr std::string_view kCrashReportAppEnvironment = "app.environment";
constexpr std::string_view kCrashReportAppAccountGroup = "app.accountGroup";
constexpr std::string_view kCrashReportAppPlayerId = "app.player.id";
constexpr const char* kNoAccountGroup = "None";
constexpr std::array kEnvironmentNames{"production", "qa", "dev"};

void SetGlobalTag(std::string_view name, std::string value) {
    ICrashReportService::Current().SetGlobalTag(std::string(name), std::move(value));
}

}  // namespace

CrashHandler::CrashHandler(SignalBus& signalBus, const IConfigurationProvider& configurationProvider,
    IGameInstallationProvider& gameInstProvider)
    : m_configurationProvider(configurationProvider)
    , m_gameInstProvider(gameInstProvider) {
    SetGlobalTag(kCrashReportAppPipelineId, std::to_string(Pipeline::Id));
    SetGlobalTag(m_gameInstProvider.InstallationIdKey(), m_gameInstProvider.InstallationId());
    SetGlobalTag(kCrashReportAppAccountGroup, kNoAccountGroup);
    TagEnvironment();

    signalBus.Subscribe<ConfigurationChangedSignal>([this](const auto&) { TagEnvironment(); }).AddTo(m_lifetime);
    signalBus
        .Subscribe<SignedIn>(
            [](const SignedIn& signal) { SetGlobalTag(kCrashReportAppAccountGroup, signal.AccountGroup); })
        .AddTo(m_lifetime);
    signalBus.Subscribe<SignedOut>([](const auto&) { SetGlobalTag(kCrashReportAppAccountGroup, kNoAccountGroup); })
        .AddTo(m_lifetime);
    signalBus
        .Subscribe<AllDataLoaded>(
            [](const AllDataLoaded& signal) { SetGlobalTag(kCrashReportAppPlayerId, std::to_string(signal.PlayerId)); })
        .AddTo(m_lifetime);
}

void CrashHandler::CaptureMessage(std::string_view message, Level level) {
    CurrentLogHandler()->Write(LogTypeOf(level), std::string(kPrefix).append(message));
    Capture({.Level = level, .Message = std::string(message)});
}

void CrashHandler::CaptureEvent(
    std::string_view message, TextParameters messageParams, ReportExtras extras, ReportTags tags, Level level) {
    Log(std::string(kPrefix) + FormatLine(message, messageParams));
    Capture({.Level = level,
        .Message = std::string(message),
        .Parameters = std::move(messageParams),
        .Extras = std::move(extras),
        .Tags = std::move(tags)});
}

void CrashHandler::CaptureException(const std::exception_ptr& exception, ReportExtras extras, ReportTags tags) {
    ICrashReportService::Current().Capture(
        {.Level = Level::Error, .Exception = exception, .Extras = std::move(extras), .Tags = std::move(tags)});
    LogException(exception);
}

void CrashHandler::OnConfigurationChanged() {
    if (const auto* handler = FindCurrent()) {
        handler->TagEnvironment();
    }
}

void CrashHandler::Capture(CrashReport report) {
    if (const auto* handler = FindCurrent()) {
        auto& installation = handler->m_gameInstProvider;
        report.SetTag(installation.InstallationIdKey(), installation.InstallationId());
    }
    ICrashReportService::Current().Capture(std::move(report));
}

void CrashHandler::TagEnvironment() const {
    if (const auto* configuration = m_configurationProvider.Config()) {
        SetGlobalTag(kCrashReportAppEnvironment, kEnvironmentNames.at(static_cast<std::size_t>(configuration->Type)));
    }
}

}  // namespace zorna
