#pragma once

#include <QObject>

#include "account/signin/SignInController.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

class FacebookGeneral;
class IAppleSignIn;
class IConfigurationProvider;
class IGoogleSignIn;
class ILocalizationProvider;
class IPanelControl;
class LobbyFailure;
class UserModel;

/// The ways in: at once as a guest, with an outside service, with an account.
class SignInOptions : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SignInOptionsBase)
    Q_PROPERTY(zorna::LocalizedTextField* statusText MEMBER m_statusText)
    Q_PROPERTY(zorna::ButtonSimple* playNowButton MEMBER m_playNowButton)
    Q_PROPERTY(zorna::ButtonSimple* wendmarkButton MEMBER m_wendmarkButton)
    Q_PROPERTY(zorna::ButtonSimple* signUpButton MEMBER m_signUpButton)
    Q_PROPERTY(zorna::ButtonSimple* facebookSignInButton MEMBER m_facebookSignInButton)
    Q_PROPERTY(zorna::ButtonSimple* googleSignInButton MEMBER m_googleSignInButton)
    Q_PROPERTY(zorna::ButtonSimple* appleSignInButton MEMBER m_appleSignInButton)

protected:
    void OnEnabled() override;

private:
    struct Attempt {
        AuthType Type;
        ButtonSimple* Button;
        const char* FailureKey;
        int Retries = 0;
    };
    static void Offer(ButtonSimple& button, bool isOffered);
    void OnPlayNowClicked();
    void ComeBack();
    void PlayAsGuest();
    void SignInWith(Attempt attempt);
    void Await(Attempt attempt, const Observable<SignInResponse>& responses);
    void Handle(Attempt attempt, const SignInResponse& response);
    /// Shows one of our texts by its key in the player's language; any other text as it is.
    void ShowStatus(const std::string& keyOrText);
    void Follow(const ButtonSimple& button, std::function<void()> onClick);

    Service<SignInController> m_signIn{this};
    Service<UserModel> m_userModel{this};
    Service<IPanelControl> m_panels{this};
    Service<IConfigurationProvider> m_configuration{this};
    Service<const FacebookGeneral> m_facebook{this};
    Service<const IGoogleSignIn> m_google{this};
    Service<const IAppleSignIn> m_apple{this};
    Service<ILocalizationProvider> m_texts{this};
    Service<UserController> m_users{this};
    Service<LobbyFailure> m_failure{this};

    LocalizedTextField* m_statusText = nullptr;
    ButtonSimple* m_playNowButton = nullptr;
    ButtonSimple* m_wendmarkButton = nullptr;
    ButtonSimple* m_signUpButton = nullptr;
    ButtonSimple* m_facebookSignInButton = nullptr;
    ButtonSimple* m_googleSignInButton = nullptr;
    ButtonSimple* m_appleSignInButton = nullptr;
};

}  // namespace zorna
