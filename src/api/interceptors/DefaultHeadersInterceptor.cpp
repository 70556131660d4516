#include "api/interceptors/DefaultHeadersInterceptor.h"

#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/GameInstallationProvider.h"

namespace zorna {

DefaultHeadersInterceptor::DefaultHeadersInterceptor(
    IConfigurationProvider& configurationProvider, IGameInstallationProvider& gameInstallationProvider)
    : m_configurationProvider(configurationProvider)
    , m_gameInstallationProvider(gameInstallationProvider) {}

Task<Answer> DefaultHeadersInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    HttpHeaders& headers = request->Headers;
    headers.Add("accept", "application/json");
    headers.Add("wm-app-id", m_configurationProvider.AppIdentifier());
    headers.Add("wm-app-version", m_configurationProvider.AppVersion());
    headers.Add("wm-app-platform", "Android");
    headers.Add(m_gameInstallationProvider.InstallationIdKey(), m_gameInstallationProvider.InstallationId());
    return next(std::move(request));
}

}  // namespace zorna
