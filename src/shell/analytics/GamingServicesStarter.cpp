#include "shell/analytics/GamingServicesStarter.h"

#include "core/logging/CrashHandler.h"

namespace zorna {

Task<> GamingServicesStarter::InitializeAsync() {
    if (m_services.State() != IGamingServices::Status::Uninitialized) {
        co_return;
    }
    Log("Starting the gaming services");
    try {
        co_await m_services.Initialize("production");
    } catch (const std::exception& error) {
        CrashHandler::CaptureMessage(error.what(), CrashHandler::Level::Error);
    }
}

}  // namespace zorna
