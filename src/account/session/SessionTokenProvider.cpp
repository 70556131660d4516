#include "account/session/SessionTokenProvider.h"

#include "core/collections/Texts.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/IPreferences.h"
#include "core/storage/ISecretProtection.h"

namespace zorna {

SessionTokenProvider::SessionTokenProvider(IConfigurationProvider& configurationProvider, SignalBus& signalBus,
    IPreferences& preferences, ISecretProtection& protection)
    : m_configurationProvider(configurationProvider)
    , m_signalBus(signalBus)
    , m_preferences(preferences)
    , m_protection(protection) {}

Task<> SessionTokenProvider::Initialize() {
    co_await m_protection.Load();
    m_signalBus.Subscribe<ConfigurationChangedSignal>([this](const auto&) { LoadLastSignedInSession(); })
        .AddTo(m_lifetime);
    LoadLastSignedInSession();
    m_loaded = true;
}

const std::string& SessionTokenProvider::Token() const {
    static const std::string none;
    return m_token ? *m_token : none;
}

void SessionTokenProvider::AddToRequest(RequestMessage& request) {
    if (m_token) {
        request.Headers.Add(std::string(ApiSessionTokenKey), *m_token);
    }
}

void SessionTokenProvider::UpdateFromResponse(const ResponseMessage& response) {
    const std::string* token = response.Headers.Find(ApiSessionTokenKey);
    if (token != nullptr && m_token != *token) {
        Log("Received new session from the server");
        m_token = *token;
        Persist();
    }
}

void SessionTokenProvider::Clear() {
    m_token.reset();
    Persist();
}

std::string SessionTokenProvider::StorageKey() const {
    const Configuration* config = m_configurationProvider.Config();
    return config != nullptr ? config->CurrentSessionKey : "";
}

void SessionTokenProvider::LoadLastSignedInSession() {
    m_token.reset();
    const auto stored = m_preferences.Get<std::string>(StorageKey());
    if (IsBlank(stored)) {
        return;
    }
    if (auto token = m_protection.Reveal(stored); token && !IsBlank(*token)) {
        m_token = std::move(token);
        Log("Loaded persisted session");
        if (!m_protection.IsProtected(stored)) {
            Persist();
        }
    }
}

void SessionTokenProvider::Persist() {
    const std::string key = StorageKey();
    if (!IsBlank(Token())) {
        m_preferences.Set(key, m_protection.Protect(Token()));
    } else if (m_preferences.Has(key)) {
        m_preferences.Remove(key);
        Log("Deleted persisted session");
    }
}

}  // namespace zorna
