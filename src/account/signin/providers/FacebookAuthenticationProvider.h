#pragma once

#include "account/signin/IAuthenticationProvider.h"
#include "account/signin/services/IFacebookLogin.h"
#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"

namespace zorna {

class ILocalizationProvider;

/// Brings the Facebook library up once for the lobby.
class FacebookGeneral {
public:
    explicit FacebookGeneral(IFacebookLogin& library);

    bool IsInitialized() const { return m_library.IsInitialized(); }
    /// Signals once the library is up; at once when it already is.
    Observable<Unit> OnInitialized() const;
    /// Gives one value once the library has come up or has failed to: whether it can be asked.
    Observable<bool> OnStarted() const;
    IFacebookLogin& Library() { return m_library; }

private:
    IFacebookLogin& m_library;
    /// Whether the library is up; nothing while it is starting.
    ReactiveProperty<std::optional<bool>> m_isUp;
    /// Expires with the lobby, as the library may answer later.
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

class FacebookAuthenticationProvider final : public IAuthenticationProvider {
public:
    FacebookAuthenticationProvider(FacebookGeneral& facebook, ILocalizationProvider& texts)
        : m_facebook(facebook)
        , m_texts(texts) {}

    Observable<AuthenticationToken> GetAuthenticationToken(const std::string& displayLanguage) override;
    Observable<AuthenticationToken> RefreshAuthenticationToken(const std::string& displayLanguage) override;
    Observable<Unit> DiscardAuthenticationToken() override;
    void AuthenticationFailed() override { m_facebook.Library().LogOut(); }

private:
    /// Requests that come early wait for the library; without one there is no token.
    Observable<AuthenticationToken> Ask(
        std::function<void(IFacebookLogin& library, const Subject<AuthenticationToken>& answer)> request);

    FacebookGeneral& m_facebook;
    ILocalizationProvider& m_texts;
};

}  // namespace zorna
