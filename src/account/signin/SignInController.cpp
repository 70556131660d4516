#include "account/signin/SignInController.h"

#include <algorithm>

#include "account/controllers/UserController.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "account/signin/AuthenticationProviderFactory.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/streams/FirstOrNone.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {
namespace {

using Status = enum SignInResponse::Status;

Status StatusOf(const General::Error& error) {
    const auto types = error.ErrorTypes();
    const auto has = [&types](std::string_view type) { return std::ranges::find(types, type) != types.end(); };
    if (has("GOOGLE_ID_TOKEN_UNKNOWN_KID")) {
        return Status::ValidationFailed;
    }
    return has("INVALID_FACEBOOK_ACCESS_TOKEN") || has("GOOGLE_ID_TOKEN_EXPIRED")
               ? Status::TokenExpired
               : Status::WendMarkSignInFailed;
}

}  // namespace

struct SignInController::Attempt {
    AuthType type;
    std::shared_ptr<IAuthenticationProvider> provider;
    /// Leads to the screen for the second factor from the screen where the player has begun.
    std::function<void()> askForCode;
    Subject<SignInResponse> subject;

    void Answer(Status status, std::string error = {}) const {
        OnNextOnce(subject, SignInResponse{status, std::move(error)});
    }
    void Fail(Status status, std::string error = {}) const {
        provider->AuthenticationFailed();
        Answer(status, std::move(error));
    }
};

SignInController::SignInController(UserController& users, AuthenticationController& authentication,
    AuthenticationProviderFactory& providers, INavigation& navigation)
    : m_users(users)
    , m_authentication(authentication)
    , m_providers(providers)
    , m_navigation(navigation) {}

Observable<SignInResponse> SignInController::SignIn(AuthType type, const std::string& displayLanguage) {
    return Authenticate(type, m_providers.Create(type)->GetAuthenticationToken(displayLanguage));
}

Observable<SignInResponse> SignInController::RefreshAuthentication(AuthType type, const std::string& displayLanguage) {
    return Authenticate(type, m_providers.Create(type)->RefreshAuthenticationToken(displayLanguage));
}

Observable<SignInResponse> SignInController::ReAuthentication(AuthType type, const std::string& displayLanguage) {
    const Subject<SignInResponse> subject;
    const auto provider = m_providers.Create(type);
    FirstOrNone(provider->DiscardAuthenticationToken())
        .Subscribe([this, type, displayLanguage, provider, subject](const auto&) {
            Authenticate(type, provider->GetAuthenticationToken(displayLanguage))
                .Subscribe([subject](const SignInResponse& response) { subject.OnNext(response); },
                    [subject] { subject.OnCompleted(); })
                .AddTo(m_lifetime);
        })
        .AddTo(m_lifetime);
    return subject;
}

Observable<SignInResponse> SignInController::Authenticate(
    AuthType type, const Observable<AuthenticationToken>& tokens) {
    const auto attempt = std::make_shared<Attempt>(Attempt{type, m_providers.Create(type),
        m_navigation.WhileHere([this] { m_navigation.GoTo(WendmarkSignIn_TwoFactorAuth); }), {}});
    FirstOrNone(tokens)
        .Subscribe([this, attempt](const std::optional<AuthenticationToken>& token) {
            if (token) {
                OnToken(attempt, *token);
            } else {
                attempt->subject.OnCompleted();
            }
        })
        .AddTo(m_lifetime);
    return attempt->subject;
}

void SignInController::OnToken(const std::shared_ptr<Attempt>& attempt, const AuthenticationToken& token) {
    if (token.IsCancelled) {
        attempt->Fail(Status::Cancelled, token.Error);
        return;
    }
    if (!token.IsValid) {
        attempt->Fail(Status::InvalidToken);
        return;
    }
    m_authentication.Credentials = {.Type = attempt->type, .Token = token};
    FirstOrNone(m_authentication.SignIn(token))
        .Subscribe([this, attempt](const std::optional<SuccessOrError<>>& result) {
            if (result) {
                OnSignedIn(attempt, *result);
            } else {
                attempt->subject.OnCompleted();
            }
        })
        .AddTo(m_lifetime);
}

void SignInController::OnSignedIn(const std::shared_ptr<Attempt>& attempt, const SuccessOrError<>& result) {
    if (result.IsSuccess()) {
        FirstOrNone(m_users.UpdateUser())
            .Subscribe([attempt](const std::optional<SuccessOrError<UserData>>& user) {
                if (!user) {
                    attempt->subject.OnCompleted();
                } else if (user->IsSuccess()) {
                    attempt->Answer(Status::Success);
                } else {
                    attempt->Fail(Status::WendMarkSignInFailed, user->LocalizedError().Key);
                }
            })
            .AddTo(m_lifetime);
        return;
    }
    const General::Error& error = result.Error();
    const auto types = error.ErrorTypes();
    if (std::ranges::find(types, "OTP_REQUIRED") != types.end()) {
        attempt->askForCode();
        attempt->subject.OnCompleted();
    } else if (const Status status = StatusOf(error); status == Status::TokenExpired) {
        attempt->Answer(status, result.LocalizedError().Key);
    } else {
        attempt->Fail(status, result.LocalizedError().Key);
    }
}

}  // namespace zorna
