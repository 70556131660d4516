#include "api/interceptors/DefaultHeadersInterceptor.h"

#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/GameInstallationProvider.h"

namespace zorna {
namespace {

/// The names that the servers know the platforms by.
#ifdef __APPLE__
constexpr const char* kPlatform = "IPhonePlayer";
#else
constexpr const char* kPlatform = "Android";
#endif

}  // namespace

DefaultHeadersInterceptor::DefaultHeadersInterceptor(
    IConfigurationProvider& configurationProvider, IGameInstallationProvider& gameInstallationProvider)
    : m_configurationProvider(configurationProvider)
    , m_gameInstallationProvider(gameInstallationProvider) {}

Task<Answer> DefaultHeadersInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    HttpHeaders& headers = request->Headers;
    headers.Add("accept", "application/json");
    if (const auto* configuration = m_configurationProvider.Config()) {
        headers.Add("wm-app-id", configuration->AppIdentifier);
        headers.Add("wm-app-version", configuration->AppVersion);
    }
    headers.Add("wm-app-platform", kPlatform);
    headers.Add(
        std::string(m_gameInstallationProvider.InstallationIdKey()), m_gameInstallationProvider.InstallationId());
    return next(std::move(request));
}

}  // namespace zorna
