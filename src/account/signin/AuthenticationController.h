#pragma once

#include "account/signin/AuthenticationToken.h"
#include "api/requests/Controller.h"

namespace zorna {

class VadApiServiceProvider;

/// Sends one proof of identity to the lobby. The answer to a good one carries the new session. Once sent it is not
/// cancelled: a look at the mail app for the code must not end it.
class AuthenticationController final : public Controller {
public:
    AuthenticationController(ICancellationTokenFactory& tokens, VadApiServiceProvider& api)
        : Controller(tokens)
        , m_api(api) {}

    /// The attempt that a second factor would repeat.
    zorna::Credentials Credentials;

    Observable<SuccessOrError<>> SignIn(const AuthenticationToken& token, const std::string& twoFactorCode = {});
    /// Signs in by e-mail address and password.
    Observable<SuccessOrError<>> SignIn(const zorna::Credentials& credentials, const std::string& twoFactorCode = {});

private:
    VadApiServiceProvider& m_api;
};

}  // namespace zorna
