#include "account/screens/lobby/universes/MyGameAccountListEntry.h"

#include "account/controllers/UserController.h"
#include "account/screens/lobby/entrance/GameEntrance.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"

namespace zorna {

void MyGameAccountListEntry::Init(int newIndex) {
    const GameAccount* account = m_userModel->GetGameAccount(static_cast<std::size_t>(newIndex));
    if (account == nullptr) {
        return;
    }
    m_account = *account;
    Banned().Init(account);
    m_accountName->SetText(EscapeMarkup(account->Name));
    m_rank->Localize("GameAccountPanel.Rank", {ToStringWithCulture(account->Rank())});
    m_vacationMode->setVisible(account->IsVacationModeActive());
    ShowServer(m_userModel->GetAccountGroup(*account));
}

void MyGameAccountListEntry::OnSelectAccountClicked() {
    Enter([this] {
        return Panel().Entrance().Enter(
            [&users = *m_users, account = m_account] { return users.CreateGameSession(account); });
    });
}

}  // namespace zorna

#include "moc_MyGameAccountListEntry.cpp"
