#pragma once

#include "account/screens/signin/form/FormPanel.h"

namespace zorna {

class AuthenticationController;
class PlainInput;
class UserController;
struct EnteredForms;

/// Signs a player in by his e-mail address and password.
class SignIn : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(SignInForm)
    Q_PROPERTY(zorna::PlainInput* email MEMBER m_email)
    Q_PROPERTY(zorna::PlainInput* password MEMBER m_password)
    Q_PROPERTY(zorna::Pressable* passwordForgottenButton MEMBER m_passwordForgottenButton)

protected:
    const char* TitleKey() const override { return "SignInPanel.Submit"; }
    void OnEnabled() override;
    void OnDisabled() override;
    void Submit() override;

private:
    Service<AuthenticationController> m_authentication{this};
    Service<UserController> m_users{this};
    Service<EnteredForms> m_forms{this};
    PlainInput* m_email = nullptr;
    PlainInput* m_password = nullptr;
    Pressable* m_passwordForgottenButton = nullptr;
};

}  // namespace zorna
