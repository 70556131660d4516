#pragma once

#include "account/session/IDeviceIdProvider.h"
#include "account/session/KeptSecret.h"
#include "core/tasks/Task.h"

namespace zorna {

/// Keeps the device's identity. Who knows it can sign in as the guest, so it is protected like a session.
class DeviceIdProvider final : public IDeviceIdProvider {
public:
    static constexpr std::string_view DeviceIdKey = "DeviceId";
    static constexpr std::string_view NoPlatformId = "n/a";

    /// `platformId` is what the platform calls the device; `NoPlatformId` or nothing where it has no name for it.
    DeviceIdProvider(IPreferences& preferences, ISecretProtection& protection, std::string platformId);

    Task<> Initialize();

    const std::string& GetDeviceId() const override { return m_deviceId; }
    void Reset() override;
    void Set(const std::string& deviceId) override;
    bool IsFromPlatform() const override;

private:
    void Store();

    ISecretProtection& m_protection;
    KeptSecret m_kept;
    const std::string m_platformId;
    std::string m_deviceId;
};

}  // namespace zorna
