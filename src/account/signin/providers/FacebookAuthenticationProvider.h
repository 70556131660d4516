#pragma once

#include "account/signin/IAuthenticationProvider.h"
#include "account/signin/services/IFacebookLogin.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

class ILocalizationProvider;

/// Brings the Facebook library up once for the lobby. Requests that come earlier wait for it.
class FacebookGeneral {
public:
    explicit FacebookGeneral(IFacebookLogin& library);

    bool IsInitialized() const { return m_library.IsInitialized(); }
    /// Signals once the library is up; at once when it already is.
    Observable<Unit> OnInitialized() const;
    IFacebookLogin& Library() { return m_library; }

private:
    IFacebookLogin& m_library;
    ReactiveProperty<bool> m_isInitialized;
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
    FacebookGeneral& m_facebook;
    ILocalizationProvider& m_texts;
};

}  // namespace zorna
