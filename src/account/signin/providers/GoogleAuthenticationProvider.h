#pragma once

#include "account/signin/IAuthenticationProvider.h"
#include "account/signin/services/IGoogleSignIn.h"

namespace zorna {

class ILocalizationProvider;

class GoogleAuthenticationProvider final : public IAuthenticationProvider {
public:
    GoogleAuthenticationProvider(std::string webClientId, IGoogleSignIn& google, ILocalizationProvider& texts)
        : m_webClientId(std::move(webClientId))
        , m_google(google)
        , m_texts(texts) {}

    Observable<AuthenticationToken> GetAuthenticationToken(const std::string& displayLanguage) override;
    Observable<Unit> DiscardAuthenticationToken() override;
    void AuthenticationFailed() override { m_google.SignOut(); }

private:
    const std::string m_webClientId;
    IGoogleSignIn& m_google;
    ILocalizationProvider& m_texts;
};

}  // namespace zorna
