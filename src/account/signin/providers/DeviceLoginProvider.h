#pragma once

#include "account/signin/IAuthenticationProvider.h"

namespace zorna {

class IDeviceIdProvider;

/// Signs a guest in by the identity of the device.
class DeviceLoginProvider final : public IAuthenticationProvider {
public:
    explicit DeviceLoginProvider(IDeviceIdProvider& deviceId)
        : m_deviceId(deviceId) {}

    Observable<AuthenticationToken> GetAuthenticationToken(const std::string& displayLanguage) override;
    Observable<Unit> DiscardAuthenticationToken() override;

private:
    IDeviceIdProvider& m_deviceId;
};

}  // namespace zorna
