#include "account/session/KeptSecret.h"

#include "core/collections/Texts.h"
#include "core/storage/IPreferences.h"
#include "core/storage/ISecretProtection.h"

namespace zorna {

std::string KeptSecret::Load(const std::string& key) {
    for (const std::string& name : {key, key + ".StandIn"}) {
        m_storedAs = name;
        const auto stored = m_preferences.Get<std::string>(name);
        if (const auto secret = m_protection.Reveal(stored)) {
            const bool isInTheClear = !IsBlank(*secret) && !m_protection.IsProtected(stored);
            if (const std::string kept = isInTheClear ? m_protection.Protect(*secret) : ""; !kept.empty()) {
                m_preferences.Set(name, kept);
            }
            return *secret;
        }
    }
    return "";
}

bool KeptSecret::Store(const std::string& secret) {
    const std::string kept = IsBlank(secret) ? "" : m_protection.Protect(secret);
    if (!kept.empty()) {
        m_preferences.Set(m_storedAs, kept);
    } else if (m_preferences.Has(m_storedAs)) {
        m_preferences.Remove(m_storedAs);
    }
    return !kept.empty() || IsBlank(secret);
}

void KeptSecret::StoreInTheClear(const std::string& text) { m_preferences.Set(m_storedAs, text); }

}  // namespace zorna
