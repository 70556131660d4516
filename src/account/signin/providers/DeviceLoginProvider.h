#pragma once

#include "account/signin/IAuthenticationProvider.h"

namespace zorna {

class IConfigurationProvider;
class IDeviceIdProvider;

/// Signs a guest in by the identity of the device.
class DeviceLoginProvider final : public IAuthenticationProvider {
public:
    DeviceLoginProvider(IDeviceIdProvider& deviceId, IConfigurationProvider& configurationProvider)
        : m_deviceId(deviceId)
        , m_configurationProvider(configurationProvider) {}

    Observable<AuthenticationToken> GetAuthenticationToken(const std::string& displayLanguage) override;
    Observable<Unit> DiscardAuthenticationToken() override;

private:
    IDeviceIdProvider& m_deviceId;
    IConfigurationProvider& m_configurationProvider;
};

}  // namespace zorna
