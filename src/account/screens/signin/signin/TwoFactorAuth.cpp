#include "account/screens/signin/signin/TwoFactorAuth.h"

#include "account/controllers/UserController.h"
#include "account/screens/signin/form/Failures.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "core/enums/panels/LobbyPanels.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

bool HasToken(AuthType type) {
    return type == AuthType::Facebook || type == AuthType::Google || type == AuthType::Apple;
}

}  // namespace

void TwoFactorAuth::OnEnabled() {
    Follow(*m_disableButton, [this] { Panels().GoTo(WendmarkSignIn_DisableTwoFactorAuth); });
    Input().SetPlaceholderValue("Code");
}

void TwoFactorAuth::Submit() {
    if (!IsValid(FormField::kCode)) {
        return;
    }
    const std::string code = Input().GetValue();
    const auto signIn = [this, &pending = m_authentication->Credentials, code] {
        return HasToken(pending.Type) ? m_authentication->SignIn(pending.Token, code)
                                      : m_authentication->SignIn(pending, code);
    };
    Await(signIn, [this, code](const SuccessOrError<>& result) {
        if (result.IsSuccess()) {
            EnterAsUser(*m_users, [this](const General::Error& error) { Input().SetError(FirstTypeOf(error)); });
        } else {
            ShowRefusal(code, result.LocalizedError().Key);
        }
    });
}

}  // namespace zorna

#include "moc_TwoFactorAuth.cpp"
