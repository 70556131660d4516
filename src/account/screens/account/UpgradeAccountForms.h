#pragma once

#include "account/screens/signin/form/LobbyForm.h"

namespace zorna {

class LocalizedTextField;
class UserController;

// A guest gives his e-mail address and becomes a full user. Where the address has an account already, he joins that one
// with its password, and with its second factor.

class UpgradeAccountEmail : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(UpgradeAccountEmailForm)

protected:
    const char* TitleKey() const override { return "UpgradeAccountEmail.Header"; }
    void OnEnabled() override;
    void OnDisabled() override;
    void Submit() override;
};

/// Sends the address with a password, new or that of the account to join.
class UpgradeForm : public LobbyForm {
    Q_OBJECT
    Q_CLASSINFO("Optional", "slogan")
    Q_PROPERTY(zorna::LocalizedTextField* slogan MEMBER m_slogan)

protected:
    virtual const char* SloganKey() const { return nullptr; }
    void OnBaseEnabled() override;
    void Upgrade(
        const std::string& password, RequestHeader headers, std::function<std::string(const ApiResponse&)> onRefused);

private:
    LocalizedTextField* m_slogan = nullptr;
};

class UpgradeAccountPassword : public UpgradeForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(UpgradeAccountPasswordForm)

protected:
    const char* TitleKey() const override { return "UpgradeAccountPassword.Header"; }
    const char* SloganKey() const override { return "UpgradeAccountPassword.Slogan"; }
    void Submit() override;
};

class UpgradeAccountMerge : public UpgradeForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(UpgradeAccountMergeForm)

protected:
    const char* TitleKey() const override { return "UpgradeAccountMerge.Header"; }
    const char* SloganKey() const override { return "UpgradeAccountMerge.Slogan"; }
    void Submit() override;
};

class UpgradeAccountTwoFactorAuth : public UpgradeForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(UpgradeAccountTwoFactorAuthForm)

protected:
    const char* TitleKey() const override { return "UpgradeAccountTwoFactorAuth.Header"; }
    void OnEnabled() override;
    void Submit() override;
};

class UpgradeAccountSuccess : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(UpgradeAccountSuccessForm)

protected:
    const char* TitleKey() const override { return "UpgradeAccountSuccess.Header"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<EnteredForms> m_forms{this};
    Service<UserController> m_users{this};
};

}  // namespace zorna
