#include "account/signin/AuthenticationController.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/signin/AuthType.h"
#include "core/collections/Texts.h"
#include "core/formatting/Culture.h"

namespace zorna {
namespace {

RequestHeader TwoFactorHeader(const std::string& code) {
    return IsBlank(code) ? RequestHeader() : RequestHeader{{"wm-2fa-code", code}};
}

}  // namespace

Observable<SuccessOrError<>> AuthenticationController::SignIn(
    const AuthenticationToken& token, const std::string& twoFactorCode) {
    return Request<SuccessOrError<>>([this, token, headers = TwoFactorHeader(twoFactorCode)](const std::stop_token&) {
        return m_api.SignInAsync(token, headers, {});
    }).Execute();
}

Observable<SuccessOrError<>> AuthenticationController::SignIn(
    const zorna::Credentials& credentials, const std::string& twoFactorCode) {
    const JsonObject body{{"email", credentials.Email}, {"locale", Culture::Current()},
        {"password", credentials.Password}, {"provider", ToEnumMemberString(AuthType::Wendmark)}};
    return Request<SuccessOrError<>>([this, body, headers = TwoFactorHeader(twoFactorCode)](const std::stop_token&) {
        return m_api.SignInAsync(body, headers, {});
    }).Execute();
}

}  // namespace zorna
