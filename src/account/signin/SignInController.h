#pragma once

#include "account/signin/IAuthenticationProvider.h"
#include "core/results/Report.h"

namespace zorna {

enum class AuthType;

class AuthenticationController;
class AuthenticationProviderFactory;
class INavigation;
class UserController;

/// How an attempt to sign in with a provider ended.
struct SignInResponse {
    enum class Status { Success, InvalidToken, WendMarkSignInFailed, TokenExpired, Cancelled, ValidationFailed };

    SignInResponse::Status Status = Status::Success;
    /// A key or a text for the player.
    std::string Error;
    bool operator==(const SignInResponse&) const = default;
};

/// Signs in with a provider from end to end: its token, the lobby's session, the lobby user. A stream that ends without
/// a response means that the player is being led elsewhere, to the second factor for example.
class SignInController {
public:
    SignInController(UserController& users, AuthenticationController& authentication,
        AuthenticationProviderFactory& providers, INavigation& navigation);

    Observable<SignInResponse> SignIn(AuthType type, const std::string& displayLanguage);
    Observable<SignInResponse> RefreshAuthentication(AuthType type, const std::string& displayLanguage);
    /// Signs in from the beginning, without the provider's old sign-in.
    Observable<SignInResponse> ReAuthentication(AuthType type, const std::string& displayLanguage);
    Observable<SignInResponse> Authenticate(AuthType type, const Observable<AuthenticationToken>& tokens);

private:
    struct Attempt;
    void OnToken(const std::shared_ptr<Attempt>& attempt, const AuthenticationToken& token);
    void OnSignedIn(const std::shared_ptr<Attempt>& attempt, const SuccessOrError<>& result);

    UserController& m_users;
    AuthenticationController& m_authentication;
    AuthenticationProviderFactory& m_providers;
    INavigation& m_navigation;
    Lifetime m_lifetime;
};

}  // namespace zorna
