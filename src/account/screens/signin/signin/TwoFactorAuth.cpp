#include "account/screens/signin/signin/TwoFactorAuth.h"

#include "account/controllers/UserController.h"
#include "account/screens/signin/form/Failures.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "core/enums/PanelEnum.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

bool HasToken(AuthType type) {
    return type == AuthType::Facebook || type == AuthType::Google || type == AuthType::Apple;
}

}  // namespace

void TwoFactorAuth::OnEnabled() {
    FormPanel::OnEnabled();
    Follow(*m_disableButton, [this] { Panels().GoTo(PanelEnum::WendmarkSignIn_DisableTwoFactorAuth); });
    m_code->ResetError();
    m_code->SetValue("");
    m_code->SetPlaceholderValue("Code");
}

void TwoFactorAuth::Submit() {
    m_code->ResetError();
    if (!InputExtensions::Validate({{m_code, FormField::kCode}})) {
        return;
    }
    const auto signIn = [this, &pending = m_authentication->Credentials, code = m_code->GetValue()] {
        return HasToken(pending.Type) ? m_authentication->SignIn(pending.Token, code)
                                      : m_authentication->SignIn(pending, code);
    };
    Await(signIn, [this](const SuccessOrError<>& result) {
        if (!result.IsSuccess()) {
            m_code->SetError(result.LocalizedError().Key);
            return;
        }
        Await([this] { return m_users->UpdateUser(); },
            [this](const SuccessOrError<UserData>& user) {
                if (user.IsSuccess()) {
                    EnterLobby(Panels());
                } else {
                    m_code->SetError(FirstTypeOf(user.Error()));
                }
            });
    });
}

}  // namespace zorna

#include "moc_TwoFactorAuth.cpp"
