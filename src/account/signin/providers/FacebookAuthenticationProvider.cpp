#include "account/signin/providers/FacebookAuthenticationProvider.h"

#include "account/signin/AuthType.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/logging/Log.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

/// The language of a token that the library has just given.
constexpr const char* kLibraryLanguage = "en-GB";

AuthenticationToken TokenOf(const std::string& accessToken, const std::string& displayLanguage) {
    const JsonAny known = accessToken.empty() ? JsonAny(nullptr) : JsonAny(accessToken);
    return {AuthType::Facebook, {{"provider", "facebook"}, {"accessToken", known}, {"locale", displayLanguage}}};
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
    const auto onDone = [this, alive = std::weak_ptr(m_alive)] {
        if (alive.expired()) {
            return;
        }
        if (m_library.IsInitialized()) {
            m_library.ActivateApp();
        } else {
            constexpr std::string_view problem = "Failed to Initialize the Facebook SDK";
            LogWarning("[Facebook] " + std::string(problem));
            CrashHandler::CaptureMessage(problem);
        }
        m_isUp = m_library.IsInitialized();
    };
    if (m_library.IsInitialized()) {
        onDone();
    } else {
        m_library.Initialize(onDone);
    }
}

Observable<Unit> FacebookGeneral::OnInitialized() const {
    return OnStarted().Filter([](bool isUp) { return isUp; }).AsUnit();
}

Observable<bool> FacebookGeneral::OnStarted() const {
    return m_isUp.Filter([](std::optional<bool> isUp) { return isUp.has_value(); })
        .Take(1)
        .Map([](std::optional<bool> isUp) { return *isUp; });
}

Observable<AuthenticationToken> FacebookAuthenticationProvider::Ask(
    std::function<void(IFacebookLogin& library, const Subject<AuthenticationToken>& answer)> request) {
    const Subject<AuthenticationToken> answer;
    m_facebook.OnStarted().Connect({[answer, request = std::move(request), &library = m_facebook.Library()](bool isUp) {
        if (isUp) {
            request(library, answer);
        } else {
            OnNextOnce(answer, AuthenticationToken::Failed(AuthType::Facebook, ""));
        }
    }});
    return answer;
}

Observable<AuthenticationToken> FacebookAuthenticationProvider::GetAuthenticationToken(
    const std::string& displayLanguage) {
    return Ask([displayLanguage, &texts = m_texts](IFacebookLogin& library, const auto& answer) {
        if (library.IsLoggedIn()) {
            OnNextOnce(answer, TokenOf(library.CurrentAccessToken(), displayLanguage));
        } else {
            library.LogIn({"public_profile"},
                [answer, &texts](const auto& result) { OnNextOnce(answer, TokenOf(result, texts)); });
        }
    });
}

Observable<AuthenticationToken> FacebookAuthenticationProvider::RefreshAuthenticationToken(const std::string&) {
    return Ask([&texts = m_texts](IFacebookLogin& library, const auto& answer) {
        library.RefreshAccessToken([answer, &library, &texts](const auto& result) {
            OnNextOnce(answer, library.IsLoggedIn() && result ? TokenOf(result->AccessToken, kLibraryLanguage)
                                                              : TokenOf(result, texts));
        });
    });
}

Observable<Unit> FacebookAuthenticationProvider::DiscardAuthenticationToken() {
    m_facebook.Library().LogOut();
    return AtEndOfFrame(Unit());
}

}  // namespace zorna
