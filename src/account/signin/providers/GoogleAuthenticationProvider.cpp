#include "account/signin/providers/GoogleAuthenticationProvider.h"

#include "account/signin/AuthType.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/logging/Log.h"
#include "core/time/FrameLoop.h"

namespace zorna {

Observable<AuthenticationToken> GoogleAuthenticationProvider::GetAuthenticationToken(
    const std::string& displayLanguage) {
    const Subject<AuthenticationToken> subject;
    const auto fail = [subject, &texts = m_texts](const std::string& error) {
        LogWarning("GoogleSignIn: signin error: " + error);
        OnNextOnce(subject, AuthenticationToken::Failed(AuthType::Google, texts.LocalizeKey(error)));
    };
    const auto succeed = [subject, displayLanguage, fail](const std::string& idToken) {
        if (idToken.empty()) {
            fail("LOCA_UNKNOWN_ERROR");
            return;
        }
        OnNextOnce(subject, AuthenticationToken(AuthType::Google,
                                {{"provider", "google"}, {"idToken", idToken}, {"locale", displayLanguage}}));
    };
    m_google.SignIn(m_webClientId, succeed, fail);
    return subject;
}

Observable<Unit> GoogleAuthenticationProvider::DiscardAuthenticationToken() {
    m_google.SignOut();
    return AtEndOfFrame(Unit());
}

}  // namespace zorna
