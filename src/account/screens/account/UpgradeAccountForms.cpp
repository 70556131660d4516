#include "account/screens/account/UpgradeAccountForms.h"

#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "account/screens/signin/form/Failures.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/formatting/Markup.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

bool Names(const ApiResponse& answer, std::string_view error) {
    const auto& errors = answer.GetApiError();
    return errors && errors->Has(error);
}

}  // namespace

void UpgradeAccountEmail::OnEnabled() { Input().SetValue(Forms().UpgradeEmail); }

void UpgradeAccountEmail::OnDisabled() { Forms().UpgradeEmail = Input().GetValue(); }

void UpgradeAccountEmail::Submit() {
    if (!IsValid(FormField::kEmail)) {
        return;
    }
    const std::string email = Input().GetValue();
    // The lobby never agrees to this request: in its refusal it says what it needs next.
    const auto ask = [=, this] { return Api().DoesWendmarkUserExistAsync(email, {}, {}); };
    Send(
        ask, [this] { Input().SetError("LOCA_UNKNOWN_ERROR"); },
        [=, this](const ApiResponse& answer) {
            const bool isNew = Names(answer, "PASSWORD_REQUIRED");
            if (answer.Code() != 409 || (!isNew && !Names(answer, "USER_EXISTS"))) {
                return answer.ResolveError();
            }
            GoOnWith(email, isNew ? Lobby_UpgradeAccountPassword : Lobby_UpgradeAccountMerge);
            return std::string();
        });
}

void UpgradeForm::OnBaseEnabled() {
    LobbyForm::OnBaseEnabled();
    if (m_slogan != nullptr) {
        m_slogan->Localize(SloganKey(), {NameInText(Forms().UpgradeEmail)});
    }
}

void UpgradeForm::Upgrade(
    const std::string& password, RequestHeader headers, std::function<std::string(const ApiResponse&)> onRefused) {
    const auto upgrade = [this, password, headers = std::move(headers)] {
        return Api().UpgradeWendmarkUserAsync(Forms().UpgradeEmail, password, headers, {});
    };
    const auto succeed = [this] {
        Input().Reset();
        Panels().GoOn({Lobby_UpgradeAccountEmail, Lobby_UpgradeAccountPassword, Lobby_UpgradeAccountMerge,
                          Lobby_UpgradeAccountTwoFactor},
            Lobby_UpgradeAccountSuccess);
    };
    Send(upgrade, succeed, std::move(onRefused));
}

void UpgradeAccountPassword::Submit() {
    if (IsValid(FormField::kNewPassword)) {
        Upgrade(Input().GetValue(), {}, &ReasonOfNewPassword);
    }
}

void UpgradeAccountMerge::Submit() {
    if (!IsValid(FormField::kPasswordOfOtherAccount)) {
        return;
    }
    Forms().MergePassword = Input().GetValue();
    Upgrade(Forms().MergePassword, {}, [this](const ApiResponse& answer) {
        if (!Names(answer, "OTP_REQUIRED")) {
            return answer.ResolveError();
        }
        Panels().GoTo(Lobby_UpgradeAccountTwoFactor);
        return std::string();
    });
}

void UpgradeAccountTwoFactorAuth::OnEnabled() { Input().SetPlaceholderValue("Code"); }

void UpgradeAccountTwoFactorAuth::Submit() {
    if (!IsValid(FormField::kCode)) {
        return;
    }
    Upgrade(Forms().MergePassword, {{"wm-2fa-code", Input().GetValue()}},
        [](const ApiResponse& answer) { return Names(answer, "OTP_INVALID") ? "OTP_INVALID" : answer.ResolveError(); });
}

void UpgradeAccountSuccess::OnEnabled() {
    m_forms->UpgradeEmail.clear();
    m_forms->MergePassword.clear();
    // The user is read now, for even a player who steps back from here is no guest any more.
    m_users->UpdateUser();
}

void UpgradeAccountSuccess::Submit() {
    Await([this] { return m_users->Reload(); },
        [this](const SuccessOrError<UserData>& user) {
            if (user.IsSuccess()) {
                Panels().GoOn({Lobby_UpgradeAccountSuccess}, Lobby_AccountSettings);
            } else {
                OpenFromWelcome(PanelEnum::Welcome);
            }
        });
}

}  // namespace zorna

#include "moc_UpgradeAccountForms.cpp"
