#include "account/signin/providers/FacebookAuthenticationProvider.h"

#include "core/localization/ILocalizationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/logging/Log.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

/// The language of a token that the library has just given.
constexpr const char* kLibraryLanguage = "en-GB";

AuthenticationToken TokenOf(const std::string& accessToken, const std::string& displayLanguage) {
    return {AuthType::Facebook, {{"provider", "facebook"}, {"accessToken", accessToken}, {"locale", displayLanguage}}};
}

AuthenticationToken TokenOf(const std::optional<IFacebookLogin::Result>& result, const ILocalizationProvider& texts) {
    const IFacebookLogin::Result answer = result.value_or(IFacebookLogin::Result());
    if (answer.IsCancelled || !answer.Error.empty()) {
        const std::string key = answer.IsCancelled ? "E_FB_CONNECT_CANCELLED" : answer.Error;
        return AuthenticationToken::Failed(AuthType::Facebook, texts.LocalizeKey(key), answer.IsCancelled);
    }
    return TokenOf(answer.AccessToken, kLibraryLanguage);
}

}  // namespace

FacebookGeneral::FacebookGeneral(IFacebookLogin& library)
    : m_library(library) {
    const auto onDone = [this] {
        if (m_library.IsInitialized()) {
            m_library.ActivateApp();
            m_isInitialized = true;
        } else {
            constexpr std::string_view problem = "Failed to Initialize the Facebook SDK";
            LogWarning("[Facebook] " + std::string(problem));
            CrashHandler::CaptureMessage(problem);
        }
    };
    if (m_library.IsInitialized()) {
        onDone();
    } else {
        m_library.Initialize(onDone);
    }
}

Observable<Unit> FacebookGeneral::OnInitialized() const { return m_isInitialized.WhenTrue().Take(1).AsUnit(); }

Observable<AuthenticationToken> FacebookAuthenticationProvider::GetAuthenticationToken(
    const std::string& displayLanguage) {
    const Subject<AuthenticationToken> subject;
    m_facebook.OnInitialized().Connect({[subject, displayLanguage, &facebook = m_facebook, &texts = m_texts](Unit) {
        IFacebookLogin& library = facebook.Library();
        if (library.IsLoggedIn()) {
            OnNextOnce(subject, TokenOf(library.CurrentAccessToken(), displayLanguage));
        } else {
            library.LogIn({"public_profile"},
                [subject, &texts](const auto& result) { OnNextOnce(subject, TokenOf(result, texts)); });
        }
    }});
    return subject;
}

Observable<AuthenticationToken> FacebookAuthenticationProvider::RefreshAuthenticationToken(const std::string&) {
    const Subject<AuthenticationToken> subject;
    m_facebook.OnInitialized().Connect({[subject, &facebook = m_facebook, &texts = m_texts](Unit) {
        IFacebookLogin& library = facebook.Library();
        library.RefreshAccessToken([subject, &library, &texts](const auto& result) {
            OnNextOnce(subject, library.IsLoggedIn() && result ? TokenOf(result->AccessToken, kLibraryLanguage)
                                                               : TokenOf(result, texts));
        });
    }});
    return subject;
}

Observable<Unit> FacebookAuthenticationProvider::DiscardAuthenticationToken() {
    m_facebook.Library().LogOut();
    const Subject<Unit> subject;
    OnNextOnce(subject, Unit());
    return subject;
}

}  // namespace zorna
