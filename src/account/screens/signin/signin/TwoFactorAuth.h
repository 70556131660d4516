#pragma once

#include "account/screens/signin/form/LobbyForm.h"

namespace zorna {

class AuthenticationController;
class UserController;

/// Asks for the second factor and repeats the attempt to sign in with it.
class TwoFactorAuth : public LobbyForm {
    Q_OBJECT
    QML_NAMED_ELEMENT(TwoFactorAuthForm)
    Q_PROPERTY(zorna::Pressable* disableButton MEMBER m_disableButton)

protected:
    const char* TitleKey() const override { return "TwoFactorAuthComponents.TwoFactorHeaderText"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<AuthenticationController> m_authentication{this};
    Service<UserController> m_users{this};
    Pressable* m_disableButton = nullptr;
};

}  // namespace zorna
