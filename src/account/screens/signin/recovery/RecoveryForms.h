#pragma once

#include "account/screens/signin/form/FormPanel.h"
#include "api/transport/IAsyncClient.h"

namespace zorna {

class PlainInput;
class VadApiServiceProvider;
struct EnteredForms;

/// The steps to a new password: the address, the code from the mail, the password. Each goes on with what was typed
/// before.
class RecoveryForm : public FormPanel {
    Q_OBJECT
    Q_PROPERTY(zorna::PlainInput* input MEMBER m_input)

public:
    using FormPanel::FormPanel;
    void InjectDependencies(VadApiServiceProvider& api, EnteredForms& forms);

protected:
    /// Goes on when the lobby agrees, else shows why not. `onDone` runs before the next screen opens.
    void Send(const std::function<ApiTask()>& request, std::function<void()> onDone);

    VadApiServiceProvider& Api() const { return *m_api; }
    EnteredForms& Forms() const { return *m_forms; }
    PlainInput& Input() const { return *m_input; }

private:
    VadApiServiceProvider* m_api = nullptr;
    EnteredForms* m_forms = nullptr;
    PlainInput* m_input = nullptr;
};

class PasswordRecoveryEmail : public RecoveryForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoveryEmailForm)

public:
    using RecoveryForm::RecoveryForm;

protected:
    const char* TitleKey() const override { return "PasswordRecoveryEmailComponent.PasswordRecoveryHeaderText"; }
    void OnEnabled() override;
    void OnDisabled() override;
    void Submit() override;
};

class PasswordRecoveryCode : public RecoveryForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoveryCodeForm)
    Q_PROPERTY(zorna::Pressable* resendButton MEMBER m_resendButton)
    Q_PROPERTY(zorna::Pressable* backToSignInButton MEMBER m_backToSignInButton)

public:
    using RecoveryForm::RecoveryForm;

protected:
    const char* TitleKey() const override { return "PasswordRecoveryCodeComponent.PasswordRecoveryHeaderText"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Pressable* m_resendButton = nullptr;
    Pressable* m_backToSignInButton = nullptr;
};

class PasswordRecoveryNewPassword : public RecoveryForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoveryNewPasswordForm)

public:
    using RecoveryForm::RecoveryForm;

protected:
    const char* TitleKey() const override { return "PasswordRecoveryNewPasswordComponent.PasswordRecoveryHeaderText"; }
    void OnEnabled() override;
    void Submit() override;
};

/// The end of the recovery: on to the sign-in.
class PasswordRecoverySuccess : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(PasswordRecoverySuccessForm)

public:
    using FormPanel::FormPanel;
    void InjectDependencies(EnteredForms& forms) { m_forms = &forms; }

protected:
    const char* TitleKey() const override { return nullptr; }
    bool HasBackButton() const override { return false; }
    void OnEnabled() override;
    void Submit() override;

private:
    EnteredForms* m_forms = nullptr;
};

}  // namespace zorna
