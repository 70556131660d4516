/*
 * Takes the id from the member, then from the preferences; only when both are empty is a new one
 * made and stored.
 */
#include "core/storage/GameInstallationProvider.h"

#include "core/storage/IPreferences.h"
#include "core/values/Guid.h"

namespace zorna {
const std::string& GameInstallationProvider::InstallationId() {
    if (m_instId.empty()) {
        m_instId = m_preferences.Get<std::string>(InstallationIdKey());
    }
    if (m_instId.empty()) {
        m_instId = NewGuid();
        m_preferences.Set(InstallationIdKey(), m_instId);
    }
    return m_instId;
}

}  // namespace zorna
