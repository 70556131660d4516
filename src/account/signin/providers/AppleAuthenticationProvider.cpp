#include "account/signin/providers/AppleAuthenticationProvider.h"

#include <array>

#include "account/signin/AuthType.h"
#include "core/collections/Texts.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

constexpr std::int64_t kFirstCode = 1000;
constexpr std::int64_t kCancelled = 1001;

std::string NameOf(std::int64_t code) {
    static constexpr auto kNames =
        std::to_array<const char*>({"Unknown", "Canceled", "InvalidResponse", "NotHandled", "Failed"});
    const auto index = static_cast<std::size_t>(code - kFirstCode);
    return code >= kFirstCode && index < kNames.size() ? kNames.at(index) : std::to_string(code);
}

}  // namespace

Observable<AuthenticationToken> AppleAuthenticationProvider::GetAuthenticationToken(
    const std::string& displayLanguage) {
    const Subject<AuthenticationToken> subject;
    m_apple.LogIn(
        [subject, displayLanguage](const std::string& identityToken) {
            OnNextOnce(subject,
                AuthenticationToken(AuthType::Apple,
                    {{"provider", "apple"}, {"identityToken", identityToken}, {"locale", displayLanguage}}));
        },
        [subject, &texts = m_texts](const IAppleSignIn::Error& error) {
            const bool isCancelled = error.Code == kCancelled;
            if (!isCancelled) {
                CrashHandler::CaptureMessage("Apple login failed with: " + NameOf(error.Code));
            }
            const std::string& reason = error.LocalizedFailureReason;
            OnNextOnce(subject,
                AuthenticationToken::Failed(AuthType::Apple,
                    IsBlank(reason) ? texts.LocalizeKey("AppleSignin." + NameOf(error.Code)) : reason, isCancelled));
        });
    return subject;
}

Observable<Unit> AppleAuthenticationProvider::DiscardAuthenticationToken() { return AtEndOfFrame(Unit()); }

}  // namespace zorna
