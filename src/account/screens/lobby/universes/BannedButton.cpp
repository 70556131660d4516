#include "account/screens/lobby/universes/BannedButton.h"

#include <algorithm>

#include "account/models/UserModel.h"
#include "account/screens/lobby/entrance/Bans.h"

namespace zorna {

void BannedButton::Init(const UserModel& userModel, const AccountGroup& accountGroup) {
    static const GameAccounts none;
    const auto& response = userModel.GameAccounts().Value();
    const GameAccounts& accounts = response ? *response : none;
    const auto banned = std::ranges::find_if(accounts,
        [&](const GameAccount& account) { return account.AccountGroup == accountGroup.Group && account.IsBanned(); });
    Init(banned != accounts.end() ? &*banned : nullptr);
}

void BannedButton::Init(const GameAccount* gameAccount) {
    const bool isBanned = gameAccount != nullptr && gameAccount->IsBanned();
    m_account = isBanned ? std::optional(*gameAccount) : std::nullopt;
    m_label->Localize("BannedButton.AccountBanned");
    ToggleVisibility(isBanned);
}

void BannedButton::OnButtonClicked() { ShowBan(*m_modals, *m_account); }

}  // namespace zorna

#include "moc_BannedButton.cpp"
