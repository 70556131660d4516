#include "account/screens/signin/recovery/RecoveryForms.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "core/collections/Texts.h"
#include "core/enums/panels/LobbyPanels.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void PasswordRecoveryEmail::OnEnabled() {
    Input().SetValue(IsBlank(Forms().RecoveryEmail) ? Forms().SignInEmail : Forms().RecoveryEmail);
}

void PasswordRecoveryEmail::OnDisabled() { Forms().RecoveryEmail = Input().GetValue(); }

void PasswordRecoveryEmail::Submit() {
    if (!IsValid(FormField::kAnyEmail)) {
        return;
    }
    const std::string email = Input().GetValue();
    Send([=, this] { return Api().RequestPasswordForgottenEmailAsync(email, {}, {}); },
        [=, this] {
            Forms().CodeEmail = email;
            GoOnWith(email, WendmarkSignIn_PasswordRecoveryCode);
        });
}

void PasswordRecoveryCode::OnEnabled() {
    Follow(*m_resendButton, [this] {
        Input().ResetError();
        Send([this] { return Api().RequestPasswordForgottenEmailAsync(Forms().CodeEmail, {}, {}); }, [] {});
    });
    Follow(*m_backToSignInButton, [this] { Panels().GoTo(WendmarkSignIn_SignIn); });
}

void PasswordRecoveryCode::Submit() {
    if (!IsValid(FormField::kCode)) {
        return;
    }
    Forms().RecoveryCode = Input().GetValue();
    CheckCode(Forms().CodeEmail, Forms().RecoveryCode, WendmarkSignIn_PasswordRecoveryNewPassword);
}

void PasswordRecoveryNewPassword::Submit() {
    if (!IsValid(FormField::kNewPassword)) {
        return;
    }
    SetPassword(Forms().CodeEmail, Forms().RecoveryCode, [this] {
        Forms().SignInEmail = Forms().CodeEmail;
        Input().SetValue("");
        OpenFromWelcome(WendmarkSignIn_PasswordRecoverySuccess);
    });
}

void PasswordRecoverySuccess::OnEnabled() {
    m_forms->RecoveryEmail.clear();
    m_forms->RecoveryCode.clear();
}

void PasswordRecoverySuccess::Submit() { OpenFromWelcome(WendmarkSignIn_SignIn); }

}  // namespace zorna

#include "moc_RecoveryForms.cpp"
