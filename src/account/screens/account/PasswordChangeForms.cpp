#include "account/screens/account/PasswordChangeForms.h"

#include "account/lobby/VadApiServiceProvider.h"
#include "account/models/UserModel.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "api/requests/AnswerOf.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/motion/CameraShake.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

std::string EmailOf(const UserModel& users) { return users.IsSignedIn() ? users.UserData().Value()->Email : ""; }

}  // namespace

void PasswordChange::OnEnabled() { m_errorLabel->ClearText(); }

void PasswordChange::Submit() {
    m_errorLabel->ClearText();
    Await([this] { return AnswerOf(m_api->RequestPasswordForgottenEmailAsync(EmailOf(*m_users), {}, {})); },
        [this](const std::shared_ptr<ApiResponse>& answer) {
            if (answer->Code() == 204) {
                Panels().GoTo(Lobby_ChangePasswordCode);
            } else {
                m_errorLabel->Localize(answer->ResolveError());
                SayAtOnce(*m_errorLabel);
                m_shake->ShakeDefault();
            }
        });
}

void PasswordChangeCode::Submit() {
    if (!IsValid(FormField::kCode)) {
        return;
    }
    Forms().ChangeCode = Input().GetValue();
    CheckCode(EmailOf(*m_users), Forms().ChangeCode, Lobby_ChangePasswordNewPassword);
}

std::string PasswordChangeCode::ReasonOfCode(const ApiResponse& refusal) const {
    constexpr int kUnknown = 404;
    return refusal.Code() == kUnknown ? "INVALID_COUPON" : LobbyForm::ReasonOfCode(refusal);
}

void PasswordChangeNewPassword::Submit() {
    if (!IsValid(FormField::kNewPassword)) {
        return;
    }
    if (Forms().ChangeCode.empty()) {
        Input().SetError("General.CouldNotFindChangeCode");
        return;
    }
    SetPassword(EmailOf(*m_users), Forms().ChangeCode, [this] {
        Input().Reset();
        Panels().GoOn({Lobby_ChangePassword, Lobby_ChangePasswordCode, Lobby_ChangePasswordNewPassword},
            Lobby_ChangePasswordSuccess);
    });
}

void PasswordChangeSuccess::OnEnabled() { m_forms->ChangeCode.clear(); }

void PasswordChangeSuccess::Submit() {
    ShowBusy();
    m_signalBus->Fire(SignOutRequestedSignal{Place().Type});
}

}  // namespace zorna

#include "moc_PasswordChangeForms.cpp"
