#include "account/screens/signin/signin/SignIn.h"

#include "account/controllers/UserController.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "account/screens/signin/form/Failures.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "core/enums/panels/LobbyPanels.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void SignIn::OnEnabled() {
    Follow(*m_passwordForgottenButton, [this] { Panels().GoTo(WendmarkSignIn_PasswordRecoveryEmail); });
    m_password->ResetError();
    m_password->SetValue("");
    // An address that another screen has brought along, such as the one of an account that was there already.
    Credentials& pending = m_authentication->Credentials;
    if (!pending.Email.empty()) {
        m_email->SetValue(pending.Email);
        pending = {};
    } else {
        m_email->SetValue(m_forms->SignInEmail);
    }
}

void SignIn::OnDisabled() {
    m_forms->SignInEmail = m_email->GetValue();
    m_forms->SignInPassword = m_password->GetValue();
}

void SignIn::Submit() {
    m_email->ResetError();
    m_password->ResetError();
    if (!InputExtensions::Validate({{m_email, FormField::kEmail}, {m_password, FormField::kPassword}})) {
        return;
    }
    Credentials& pending = m_authentication->Credentials;
    pending = {.Email = m_email->GetValue(), .Password = m_password->GetValue(), .Type = AuthType::Wendmark};
    Await([this, &pending] { return m_authentication->SignIn(pending); },
        [this, &pending](const SuccessOrError<>& result) {
            if (!result.IsSuccess() && HasType(result.Error(), "OTP_REQUIRED")) {
                Panels().GoTo(WendmarkSignIn_TwoFactorAuth);
                return;
            }
            pending = {};
            if (result.IsSuccess()) {
                EnterAsUser(
                    *m_users, [this](const General::Error& error) { m_password->SetError(FirstTypeOf(error)); });
            } else {
                m_password->SetError(result.LocalizedError().Key);
            }
        });
}

}  // namespace zorna

#include "moc_SignIn.cpp"
