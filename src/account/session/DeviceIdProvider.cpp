#include "account/session/DeviceIdProvider.h"

#include "core/collections/Texts.h"
#include "core/storage/IPreferences.h"
#include "core/storage/ISecretProtection.h"
#include "core/values/Guid.h"

namespace zorna {

DeviceIdProvider::DeviceIdProvider(IPreferences& preferences, ISecretProtection& protection, std::string platformId)
    : m_preferences(preferences)
    , m_protection(protection)
    , m_platformId(std::move(platformId)) {}

Task<> DeviceIdProvider::Initialize() {
    co_await m_protection.Load();
    std::string stored;
    for (const std::string_view key : {DeviceIdKey, StandInKey}) {
        m_storedAs = key;
        stored = m_preferences.Get<std::string>(key);
        const auto id = m_protection.Reveal(stored);
        m_deviceId = id.value_or("");
        if (id) {
            break;
        }
    }
    if (IsBlank(m_deviceId)) {
        Reset();
    } else if (!m_protection.IsProtected(stored)) {
        Store();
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

void DeviceIdProvider::Store() { m_preferences.Set(m_storedAs, m_protection.Protect(m_deviceId)); }

}  // namespace zorna
