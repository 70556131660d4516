#pragma once

#include <optional>

#include "account/session/ISessionTokenProvider.h"
#include "account/session/KeptSecret.h"
#include "core/streams/Subscription.h"
#include "core/tasks/Task.h"

namespace zorna {

class IConfigurationProvider;
class SignalBus;

/// Keeps the lobby session from one run to the next, protected, one for each environment.
class SessionTokenProvider final : public ISessionTokenProvider {
public:
    static constexpr std::string_view ApiSessionTokenKey = "wm-session";

    SessionTokenProvider(IConfigurationProvider& configurationProvider, SignalBus& signalBus, IPreferences& preferences,
        ISecretProtection& protection);

    /// Looks for the session of the last run. Lobby requests wait until this has ended.
    Task<> Initialize();

    void UpdateFromResponse(const ResponseMessage& response) override;
    void AddToRequest(RequestMessage& request) override;
    void Clear() override;
    const std::string& Token() const override;
    bool IsLoaded() const override { return m_loaded; }
    int Era() const override { return m_era; }

private:
    void LoadLastSignedInSession();

    IConfigurationProvider& m_configurationProvider;
    SignalBus& m_signalBus;
    ISecretProtection& m_protection;
    KeptSecret m_kept;
    std::optional<std::string> m_token;
    bool m_loaded = false;
    int m_era = 0;
    Lifetime m_lifetime;
};

}  // namespace zorna
