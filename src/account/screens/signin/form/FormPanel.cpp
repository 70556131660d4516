#include "account/screens/signin/form/FormPanel.h"

#include "account/controllers/UserController.h"
#include "core/enums/PanelEnum.h"
#include "ui/inputs/fields/FormInput.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/notices/LobbyFailure.h"

namespace zorna {

void EnterLobby(IPanelControl& panels) {
    panels.GoTo(PanelEnum::Lobby_Overview);
    panels.ClearGoBackTargets();
}

void FormPanel::OnBaseCreated() {
    // The return key in the last field is a press of the button.
    for (const auto* input : findChildren<FormInput*>()) {
        connect(input, &FormInput::Submitted, m_submitButton, &Pressable::Click);
    }
}

void FormPanel::OnBaseEnabled() {
    LobbyBaseSubPanel::OnBaseEnabled();
    m_submitButton->ResetButton();
    Follow(*m_submitButton, [this] { Submit(); });
}

void FormPanel::OpenFromWelcome(PanelEnum panel) {
    Panels().ClearGoBackTargets();
    Panels().GoTo(panel, PanelEnum::Welcome);
}

void FormPanel::EnterAsUser(UserController& users, std::function<void(const General::Error&)> onFailure) {
    Await([&users] { return users.UpdateUser(); },
        [this, onFailure = std::move(onFailure)](const SuccessOrError<UserData>& user) {
            if (user.IsSuccess()) {
                EnterLobby(Panels());
            } else {
                onFailure(user.Error());
            }
        });
}

void FormPanel::Follow(const Pressable& button, std::function<void()> onClick) {
    button.OnClickAsObservable().Subscribe([onClick = std::move(onClick)](Unit) { onClick(); }).WhileEnabled(this);
}

void FormPanel::OfferRetry(std::function<void()> retry) { m_failure->OfferRetry(std::move(retry)).WhileEnabled(this); }

void FormPanel::UpdateHeader(BaseHeader& /*header*/) {
    auto* header = LobbyHeader();
    if (header == nullptr) {
        return;
    }
    header->ToggleTitle(TitleKey() != nullptr);
    if (TitleKey() != nullptr) {
        header->TitleTextField()->Localize(TitleKey());
    }
    header->ToggleBackButton(HasBackButton());
    header->ToggleMainMenuNavigation(false);
    header->ToggleBackground(true);
    header->setVisible(true);
}

}  // namespace zorna

#include "moc_FormPanel.cpp"
