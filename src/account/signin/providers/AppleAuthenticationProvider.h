#pragma once

#include "account/signin/IAuthenticationProvider.h"
#include "account/signin/services/IAppleSignIn.h"

namespace zorna {

class ILocalizationProvider;

class AppleAuthenticationProvider final : public IAuthenticationProvider {
public:
    AppleAuthenticationProvider(IAppleSignIn& apple, ILocalizationProvider& texts)
        : m_apple(apple)
        , m_texts(texts) {}

    Observable<AuthenticationToken> GetAuthenticationToken(const std::string& displayLanguage) override;
    Observable<Unit> DiscardAuthenticationToken() override;

private:
    IAppleSignIn& m_apple;
    ILocalizationProvider& m_texts;
};

}  // namespace zorna
