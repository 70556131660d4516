#include "account/screens/account/AccountSettings.h"

#include <fmt/format.h>

#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "api/requests/AnswerOf.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/configuration/Pipeline.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/links/OpenLink.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void AccountSettings::OnCreated() {
    m_user->UserId().Subscribe([this](const auto&) { m_unanswered = {}; }).AddTo(m_lifetime);
    m_versionLabel->Localize(
        "Lobby.Version", {fmt::format("{} - {}", m_configuration->Config()->AppVersion, Pipeline::Id)});
}

void AccountSettings::OnEnabled() {
    m_signOutButton->ResetButton();
    // When the user could not be read, the last one stays in sight.
    m_user->UserData().NotNull().Subscribe([this](const auto& user) { ShowAccount(*user); }).WhileEnabled(this);
}

void AccountSettings::ShowAccount(const UserData& user) {
    m_isGuest = m_user->IsGhostUser();
    m_accountName = QString::fromStdString(m_isGuest ? user.Id : user.Email);
    emit Changed();
}

void AccountSettings::Submit() {
    if (!IsValid(FormField::kCode)) {
        return;
    }
    const std::string code = Input().GetValue();
    const auto redeem = [this, code] {
        m_unanswered.Send(code);
        return AnswerOf(Api().RedeemCouponAsync(code, {}, {}));
    };
    Await(redeem, [this, code](const std::shared_ptr<ApiResponse>& answer) {
        const bool mayBeRedeemed = m_unanswered.Settle(code, *answer);
        if (answer->Code() == 201) {
            EnterWithGift();
        } else {
            // An earlier try without an answer may have redeemed the code. Only the game shows what it has brought.
            ShowRefusal(code, mayBeRedeemed ? "AccountSettings.CodeMaybeRedeemed" : answer->ResolveError());
        }
    });
}

void AccountSettings::EnterWithGift() {
    Await([this] { return m_users->Reload(); },
        [this](const SuccessOrError<UserData>& user) {
            if (user.IsSuccess()) {
                Panels().GoOn({GetPanelType()}, PanelEnum::Lobby_Overview);
            } else {
                Input().SetError(user.Error().Message());
            }
        });
}

void AccountSettings::OnSignOutClicked() {
    m_signOutButton->SetBusy();
    // The lobby has to answer first; then the scene forgets the user.
    m_signalBus->Fire(SignOutRequestedSignal{Place().Type});
}

void AccountSettings::OnChangeEmailClicked() { OpenLink(m_configuration->Config()->ChangeEmailLink); }
void AccountSettings::OnChangePasswordClicked() { Panels().GoTo(Lobby_ChangePassword); }
void AccountSettings::OnUpgradeAccountClicked() { Panels().GoTo(Lobby_UpgradeAccountEmail); }
void AccountSettings::OnChangeLanguageClicked() { Panels().GoTo(Lobby_Settings_General); }

}  // namespace zorna

#include "moc_AccountSettings.cpp"
