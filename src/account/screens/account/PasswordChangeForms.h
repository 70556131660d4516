#pragma once

#include "account/screens/signin/form/NewPasswordForm.h"

namespace zorna {

class CameraShake;
class LocalizedTextField;
class SignalBus;
class UserModel;

// A signed-in user changes his password: a code by mail, the code, the new password, and in again with it.

class PasswordChange : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeForm)
    Q_PROPERTY(zorna::LocalizedTextField* error MEMBER m_errorLabel)
    Q_PROPERTY(zorna::CameraShake* shake MEMBER m_shake)

protected:
    const char* TitleKey() const override { return "PasswordChange.Header"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<VadApiServiceProvider> m_api{this};
    Service<const UserModel> m_users{this};
    LocalizedTextField* m_errorLabel = nullptr;
    CameraShake* m_shake = nullptr;
};

class PasswordChangeCode : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeCodeForm)

protected:
    const char* TitleKey() const override { return "PasswordChange.Header"; }
    void Submit() override;
    std::string ReasonOfCode(const ApiResponse& refusal) const override;

private:
    Service<const UserModel> m_users{this};
};

class PasswordChangeNewPassword : public NewPasswordForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeNewPasswordForm)

protected:
    const char* TitleKey() const override { return "PasswordRecoveryNewPasswordComponent.PasswordRecoveryHeaderText"; }
    void Submit() override;

private:
    Service<const UserModel> m_users{this};
};

class PasswordChangeSuccess : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeSuccessForm)

protected:
    const char* TitleKey() const override { return "PasswordChangeSuccess.Header"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<EnteredForms> m_forms{this};
    Service<const SignalBus> m_signalBus{this};
};

}  // namespace zorna
