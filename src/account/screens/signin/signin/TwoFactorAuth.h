#pragma once

#include "account/screens/signin/form/FormPanel.h"

namespace zorna {

class AuthenticationController;
class PlainInput;
class UserController;

/// Asks for the second factor and repeats the attempt to sign in with it.
class TwoFactorAuth : public FormPanel {
    Q_OBJECT
    QML_NAMED_ELEMENT(TwoFactorAuthForm)
    Q_PROPERTY(zorna::PlainInput* code MEMBER m_code)
    Q_PROPERTY(zorna::Pressable* disableButton MEMBER m_disableButton)

public:
    using FormPanel::FormPanel;

protected:
    const char* TitleKey() const override { return "TwoFactorAuthComponents.TwoFactorHeaderText"; }
    void OnEnabled() override;
    void Submit() override;

private:
    Service<AuthenticationController> m_authentication{this};
    Service<UserController> m_users{this};
    PlainInput* m_code = nullptr;
    Pressable* m_disableButton = nullptr;
};

}  // namespace zorna
