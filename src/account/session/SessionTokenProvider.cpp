#include "account/session/SessionTokenProvider.h"

#include "core/collections/Texts.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/ISecretProtection.h"

namespace zorna {

SessionTokenProvider::SessionTokenProvider(IConfigurationProvider& configurationProvider, SignalBus& signalBus,
    IPreferences& preferences, ISecretProtection& protection)
    : m_configurationProvider(configurationProvider)
    , m_signalBus(signalBus)
    , m_protection(protection)
    , m_kept(preferences, protection) {}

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
        m_kept.Store(*token);
    }
}

void SessionTokenProvider::Clear() {
    ++m_era;
    m_token.reset();
    m_kept.Store("");
    Log("Deleted persisted session");
}

void SessionTokenProvider::LoadLastSignedInSession() {
    m_token.reset();
    const Configuration* config = m_configurationProvider.Config();
    if (const std::string token = m_kept.Load(config != nullptr ? config->CurrentSessionKey : ""); !IsBlank(token)) {
        m_token = token;
        Log("Loaded persisted session");
    }
}

}  // namespace zorna
