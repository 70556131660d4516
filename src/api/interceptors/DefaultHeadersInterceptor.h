#pragma once

#include "api/interceptors/IInterceptor.h"

namespace zorna {

class IConfigurationProvider;
class IGameInstallationProvider;

/// Tells the server which app asks: its identifier, version, platform and installation.
class DefaultHeadersInterceptor final : public IInterceptor {
public:
    DefaultHeadersInterceptor(
        IConfigurationProvider& configurationProvider, IGameInstallationProvider& gameInstallationProvider);
    Task<Answer> Intercept(std::shared_ptr<RequestMessage> request, Next next) override;

private:
    IConfigurationProvider& m_configurationProvider;
    IGameInstallationProvider& m_gameInstallationProvider;
};

}  // namespace zorna
