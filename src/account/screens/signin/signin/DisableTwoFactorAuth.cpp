#include "account/screens/signin/signin/DisableTwoFactorAuth.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "account/screens/support/SupportController.h"
#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationController.h"
#include "api/requests/AnswerOf.h"
#include "core/enums/panels/LobbyPanels.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void DisableTwoFactorAuth::OnEnabled() {
    Follow(*m_backToSignInButton, [this] { OpenFromWelcome(WendmarkSignIn_SignIn); });
    Follow(*m_supportButton, [this] { m_support->OpenSupport(); });
    Input().SetPlaceholderValue("Recovery Code");
}

void DisableTwoFactorAuth::Submit() {
    if (!IsValid(FormField::kCode)) {
        return;
    }
    // Address and password may come from the sign-up, if that has asked for a code: then nothing was typed on the
    // sign-in screen.
    const Credentials& pending = m_authentication->Credentials;
    const bool isPending = !pending.Email.empty() && !pending.Password.empty();
    const Credentials credentials{.Email = isPending ? pending.Email : Forms().SignInEmail,
        .Password = isPending ? pending.Password : Forms().SignInPassword,
        .Type = AuthType::Wendmark};
    const std::string code = Input().GetValue();
    const auto remove = [this, code, credentials] {
        m_unanswered.Send(code);
        return AnswerOf(Api().DeleteTwoFactorDeviceAsync(code, credentials.Email, credentials.Password, {}, {}));
    };
    Await(remove, [this, code, credentials](const std::shared_ptr<ApiResponse>& answer) {
        const bool mayBeDone = m_unanswered.Settle(code, *answer);
        if (answer->Code() == 204) {
            OpenFromWelcome(WendmarkSignIn_SignIn);
        } else if (mayBeDone) {
            LookWhetherGone(credentials, code, answer->ResolveError());
        } else {
            ShowRefusal(code, answer->ResolveError());
        }
    });
}

void DisableTwoFactorAuth::LookWhetherGone(
    const Credentials& credentials, const std::string& code, const std::string& refusal) {
    Await([this, credentials] { return m_authentication->SignIn(credentials); },
        [=, this](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                OpenFromWelcome(WendmarkSignIn_SignIn);
            } else {
                ShowRefusal(code, refusal);
            }
        });
}

}  // namespace zorna

#include "moc_DisableTwoFactorAuth.cpp"
