#pragma once

#include "account/screens/signin/form/FormPanel.h"
#include "account/screens/signin/form/Unanswered.h"
#include "core/results/Error.h"

namespace zorna {

class ApiResponse;
class AuthenticationController;
class CameraShake;
class LocalizedTextField;
class PlainInput;
class ToolTipController;
class UserController;
class VadApiServiceProvider;
struct Credentials;

/// Makes a new account and signs in with it.
class SignUp : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(SignUpForm)
    Q_PROPERTY(zorna::PlainInput* email MEMBER m_email)
    Q_PROPERTY(zorna::PlainInput* password MEMBER m_password)
    /// Shakes the text that says what a password needs.
    Q_PROPERTY(zorna::CameraShake* passwordInfo MEMBER m_passwordInfo)
    Q_PROPERTY(zorna::LocalizedTextField* passwordRule MEMBER m_passwordRule)
    Q_PROPERTY(bool isPasswordWeak MEMBER m_isPasswordWeak NOTIFY IsPasswordWeakChanged)

signals:
    void IsPasswordWeakChanged();

protected:
    const char* TitleKey() const override { return "SignUp.Submit"; }
    void OnEnabled() override;
    void Submit() override;

private:
    bool Validate();
    void MarkPassword(bool isWeak);
    void SignInWith(const Credentials& credentials);
    /// `mayBeMade` when the account may be one that was made just now.
    void ShowRefusal(const std::shared_ptr<ApiResponse>& answer, const Credentials& credentials, bool mayBeMade);
    void ShowFailure(const General::Error& error, const Credentials& credentials);
    /// The account is there already: leads to the sign-in, with its address.
    void OfferSignIn(const Credentials& credentials);
    void ShowInternalError(const std::string& reason);

    Service<VadApiServiceProvider> m_api{this};
    Service<AuthenticationController> m_authentication{this};
    Service<UserController> m_users{this};
    Service<ToolTipController> m_toolTips{this};
    PlainInput* m_email = nullptr;
    PlainInput* m_password = nullptr;
    CameraShake* m_passwordInfo = nullptr;
    LocalizedTextField* m_passwordRule = nullptr;
    /// The addresses that may have an account by now.
    Unanswered m_unanswered;
    bool m_isPasswordWeak = false;
};

}  // namespace zorna
