#include "account/session/DeviceIdProvider.h"

#include "core/collections/Texts.h"
#include "core/storage/ISecretProtection.h"
#include "core/values/Guid.h"

namespace zorna {

DeviceIdProvider::DeviceIdProvider(IPreferences& preferences, ISecretProtection& protection, std::string platformId)
    : m_protection(protection)
    , m_kept(preferences, protection)
    , m_platformId(std::move(platformId)) {}

Task<> DeviceIdProvider::Initialize() {
    co_await m_protection.Load();
    m_deviceId = m_kept.Load(std::string(DeviceIdKey));
    if (IsBlank(m_deviceId)) {
        Reset();
    }
}

bool DeviceIdProvider::IsFromPlatform() const { return !IsBlank(m_platformId) && m_platformId != NoPlatformId; }

void DeviceIdProvider::Reset() {
    m_deviceId = IsFromPlatform() ? m_platformId : NewGuid();
    Store();
}

void DeviceIdProvider::Set(const std::string& deviceId) {
    if (!IsBlank(deviceId) && deviceId != m_deviceId) {
        m_deviceId = deviceId;
        Store();
    }
}

void DeviceIdProvider::Store() {
    if (!m_kept.Store(m_deviceId)) {
        // An id that cannot be protected is kept all the same. Without it the next start would make another guest, and
        // the account would be lost.
        m_kept.StoreInTheClear(m_deviceId);
    }
}

}  // namespace zorna
