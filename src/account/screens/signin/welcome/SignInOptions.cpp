#include "account/screens/signin/welcome/SignInOptions.h"

#include "account/controllers/UserController.h"
#include "account/screens/signin/form/FormPanel.h"
#include "account/signin/AuthType.h"
#include "account/signin/providers/FacebookAuthenticationProvider.h"
#include "account/signin/services/IAppleSignIn.h"
#include "account/signin/services/IGoogleSignIn.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/streams/FirstOrNone.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/notices/LobbyFailure.h"

namespace zorna {
namespace {

using Status = enum SignInResponse::Status;
constexpr int kMostRetries = 3;

const char* NameOf(Status status) {
    switch (status) {
        case Status::Success:
            return "Success";
        case Status::InvalidToken:
            return "InvalidToken";
        case Status::WendMarkSignInFailed:
            return "WendMarkSignInFailed";
        case Status::TokenExpired:
            return "TokenExpired";
        case Status::Cancelled:
            return "Cancelled";
        case Status::ValidationFailed:
            break;
    }
    return "ValidationFailed";
}

}  // namespace

void SignInOptions::OnEnabled() {
    m_statusText->setVisible(false);
    m_userModel->UserDataResponse
        .Subscribe([this](const auto& user) {
            if (user && !user->IsSuccess() && user->Error().Message() == UserModel::kEndedSession) {
                ShowStatus(UserModel::kEndedSession);
            }
        })
        .WhileEnabled(this);
    Offer(*m_playNowButton, true);
    Offer(*m_facebookSignInButton, m_facebook->IsInitialized());
    m_facebook->OnInitialized().Subscribe([this](Unit) { Offer(*m_facebookSignInButton, true); }).WhileEnabled(this);
    Offer(*m_appleSignInButton, m_apple->IsCurrentPlatformSupported());
    Offer(*m_googleSignInButton, m_google->IsCurrentPlatformSupported());

    Follow(*m_playNowButton, [this] { OnPlayNowClicked(); });
    Follow(*m_wendmarkButton, [this] { m_panels->GoTo(WendmarkSignIn_SignIn); });
    Follow(*m_signUpButton, [this] { m_panels->GoTo(PanelEnum::SignUp); });
    for (const Attempt& attempt : {
             Attempt{AuthType::Facebook, m_facebookSignInButton, "SignInOptions.Facebook.SignInFailed"},
             Attempt{AuthType::Google, m_googleSignInButton, "SignInOptions.Google.SignInFailed"},
             Attempt{AuthType::Apple, m_appleSignInButton, "SignInOptions.Apple.SignInFailed"},
         }) {
        Follow(*attempt.Button, [this, attempt] { SignInWith(attempt); });
    }
}

void SignInOptions::Offer(ButtonSimple& button, bool isOffered) {
    // An attempt that was dropped may have left the button busy.
    button.ResetButton();
    button.ToggleVisibility(isOffered);
}

void SignInOptions::Follow(const ButtonSimple& button, std::function<void()> onClick) {
    button.OnClickAsObservable()
        .Subscribe([this, onClick = std::move(onClick)](Unit) {
            m_statusText->setVisible(false);
            onClick();
        })
        .WhileEnabled(this);
}

void SignInOptions::OnPlayNowClicked() {
    if (m_userModel->IsSignedIn()) {
        EnterLobby(*m_panels);
    } else if (m_users->HasLobbySession()) {
        ComeBack();
    } else {
        PlayAsGuest();
    }
}

/// Signs the player in whom the device remembers. Nobody becomes a guest because the lobby is disturbed, but only when
/// it has refused him itself.
void SignInOptions::ComeBack() {
    m_playNowButton->SetBusy();
    FirstOrNone(m_users->UpdateUser())
        .Subscribe([this](const std::optional<SuccessOrError<UserData>>& user) {
            m_playNowButton->ResetButton();
            if (!user) {
                m_failure->OfferRetry([this] { ComeBack(); }).WhileEnabled(this);
            } else if (user->IsSuccess()) {
                EnterLobby(*m_panels);
            } else if (user->Error().IsRefusal() && !user->Error().ErrorTypes().empty()) {
                PlayAsGuest();
            } else {
                ShowStatus(user->LocalizedError().Key);
            }
        })
        .WhileEnabled(this);
}

void SignInOptions::PlayAsGuest() {
    if (m_configuration->Config()->AllowDeviceIdModification) {
        m_panels->GoTo(WendmarkSignIn_DeviceSignIn);
    } else {
        SignInWith({AuthType::Device, m_playNowButton, "SignInOptions.DeviceId.SignInFailed"});
    }
}

void SignInOptions::SignInWith(Attempt attempt) {
    Await(attempt, m_signIn->SignIn(attempt.Type, m_texts->GetDisplayLanguage()));
}

void SignInOptions::Await(Attempt attempt, const Observable<SignInResponse>& responses) {
    attempt.Button->SetBusy();
    FirstOrNone(responses)
        .Subscribe([this, attempt](const std::optional<SignInResponse>& response) {
            attempt.Button->ResetButton();
            if (response) {
                Handle(attempt, *response);
            } else {
                // The device may be signed in by now, and only its player could not be read. So the retry looks for him
                // first.
                const auto retry = [this, attempt] {
                    attempt.Type == AuthType::Device ? OnPlayNowClicked() : SignInWith(attempt);
                };
                m_failure->OfferRetry(retry).WhileEnabled(this);
            }
        })
        .WhileEnabled(this);
}

void SignInOptions::Handle(Attempt attempt, const SignInResponse& response) {
    if (response.Status == Status::Success) {
        EnterLobby(*m_panels);
        return;
    }
    if (attempt.Retries >= kMostRetries) {
        CrashHandler::CaptureEvent("Sign in failed after {0} tries with status {1} and error {2}",
            {std::to_string(attempt.Retries), NameOf(response.Status), response.Error}, {{"error", "sign_in_options"}});
        ShowStatus(attempt.FailureKey);
        return;
    }
    ++attempt.Retries;
    const std::string language = m_texts->GetDisplayLanguage();
    switch (response.Status) {
        case Status::TokenExpired:
            Await(attempt, m_signIn->RefreshAuthentication(attempt.Type, language));
            break;
        case Status::ValidationFailed:
            Await(attempt, m_signIn->ReAuthentication(attempt.Type, language));
            break;
        case Status::InvalidToken:
            ShowStatus(attempt.FailureKey);
            break;
        default:
            ShowStatus(response.Error);
    }
}

void SignInOptions::ShowStatus(const std::string& keyOrText) {
    m_statusText->Localize(keyOrText);
    m_statusText->setVisible(true);
    SayAtOnce(*m_statusText);
}

}  // namespace zorna

#include "moc_SignInOptions.cpp"
