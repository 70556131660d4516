#pragma once

#include <string>

namespace zorna {

class IPreferences;
class ISecretProtection;

/// A secret among the preferences. A key store that stays silent today may answer tomorrow: what cannot be read stays,
/// and another secret serves in its place meanwhile, under a name of its own.
class KeptSecret {
public:
    KeptSecret(IPreferences& preferences, ISecretProtection& protection)
        : m_preferences(preferences)
        , m_protection(protection) {}

    /// The secret of that name, empty when there is none. `Store` replaces this one from now on.
    std::string Load(const std::string& key);
    /// Keeps the secret; an empty one is removed. False when there is no key to protect it with: then nothing is kept.
    bool Store(const std::string& secret);
    void StoreInTheClear(const std::string& text);

private:
    IPreferences& m_preferences;
    ISecretProtection& m_protection;
    std::string m_storedAs;
};

}  // namespace zorna
