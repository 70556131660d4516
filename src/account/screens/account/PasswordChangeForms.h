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

public:
    using FormPanel::FormPanel;
    void InjectDependencies(VadApiServiceProvider& api, const UserModel& users) {
        m_api = &api;
        m_users = &users;
    }

protected:
    const char* TitleKey() const override { return "PasswordChange.Header"; }
    void OnEnabled() override;
    void Submit() override;

private:
    VadApiServiceProvider* m_api = nullptr;
    const UserModel* m_users = nullptr;
    LocalizedTextField* m_errorLabel = nullptr;
    CameraShake* m_shake = nullptr;
};

class PasswordChangeCode : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeCodeForm)

public:
    using LobbyForm::LobbyForm;
    void InjectDependencies(const UserModel& users) { m_users = &users; }

protected:
    const char* TitleKey() const override { return "PasswordChange.Header"; }
    void OnEnabled() override;
    void Submit() override;

private:
    const UserModel* m_users = nullptr;
};

class PasswordChangeNewPassword : public NewPasswordForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeNewPasswordForm)

public:
    using NewPasswordForm::NewPasswordForm;
    void InjectDependencies(const UserModel& users) { m_users = &users; }

protected:
    const char* TitleKey() const override { return "PasswordRecoveryNewPasswordComponent.PasswordRecoveryHeaderText"; }
    void OnEnabled() override;
    void Submit() override;

private:
    const UserModel* m_users = nullptr;
};

class PasswordChangeSuccess : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordChangeSuccessForm)

public:
    using FormPanel::FormPanel;
    void InjectDependencies(EnteredForms& forms, const SignalBus& signalBus) {
        m_forms = &forms;
        m_signalBus = &signalBus;
    }

protected:
    const char* TitleKey() const override { return "PasswordChangeSuccess.Header"; }
    void OnEnabled() override;
    void Submit() override;

private:
    EnteredForms* m_forms = nullptr;
    const SignalBus* m_signalBus = nullptr;
};

}  // namespace zorna
