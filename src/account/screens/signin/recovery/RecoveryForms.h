#pragma once

#include "account/screens/signin/form/NewPasswordForm.h"

namespace zorna {

struct EnteredForms;

// The steps to a new password: the address, the code from the mail, the password. Each goes on with what was typed
// before.

class PasswordRecoveryEmail : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoveryEmailForm)

protected:
    const char* TitleKey() const override { return "PasswordRecoveryEmailComponent.PasswordRecoveryHeaderText"; }
    void OnEnabled() override;
    void OnDisabled() override;
    void Submit() override;
};

class PasswordRecoveryCode : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoveryCodeForm)
    Q_PROPERTY(zorna::Pressable* resendButton MEMBER m_resendButton)
    Q_PROPERTY(zorna::Pressable* backToSignInButton MEMBER m_backToSignInButton)

protected:
    const char* TitleKey() const override { return "PasswordRecoveryCodeComponent.PasswordRecoveryHeaderText"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Pressable* m_resendButton = nullptr;
    Pressable* m_backToSignInButton = nullptr;
};

class PasswordRecoveryNewPassword : public NewPasswordForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoveryNewPasswordForm)

protected:
    const char* TitleKey() const override { return "PasswordRecoveryNewPasswordComponent.PasswordRecoveryHeaderText"; }
    void Submit() override;
};

/// The end of the recovery, which leads on to the sign-in.
class PasswordRecoverySuccess : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoverySuccessForm)

protected:
    const char* TitleKey() const override { return nullptr; }
    bool HasBackButton() const override { return false; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<EnteredForms> m_forms{this};
};

}  // namespace zorna
