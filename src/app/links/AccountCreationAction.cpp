#include "app/links/AccountCreationAction.h"

#include <algorithm>

#include "account/controllers/UserController.h"
#include "account/screens/lobby/entrance/GameEntrance.h"
#include "app/links/DeepLink.h"
#include "core/enums/PanelEnum.h"
#include "core/localization/ILocalizationProvider.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void AccountCreationAction::Execute(const DeepLink& link) {
    const auto join = [this, name = link.Parameter] { return m_userController.JoinServer(ServerOf(name)); };
    const auto leadOn = m_panels.WhileHere([this] { m_panels.GoTo(PanelEnum::Lobby_Overview); });
    m_joining = m_entrance.Enter(join, [leadOn](const SuccessOrError<>&) { leadOn(); }).Subscribe([](Unit) {});
}

const AccountGroup* AccountCreationAction::ServerOf(const std::string& name) const {
    if (name == "preferred") {
        return m_userModel.PreferredServer(m_localization.GetDisplayLanguage());
    }
    if (const auto& servers = m_userModel.AvailableServers().Value()) {
        const auto server = std::ranges::find(*servers, name, &AccountGroup::Group);
        if (server != servers->end()) {
            return &*server;
        }
    }
    // A server that takes no newcomers any more is not in the list, but players who have an account there still get in.
    if (const auto& accounts = m_userModel.GameAccounts().Value()) {
        const auto account = std::ranges::find(*accounts, name, &GameAccount::AccountGroup);
        if (account != accounts->end()) {
            return m_userModel.GetAccountGroup(*account);
        }
    }
    return nullptr;
}

}  // namespace zorna
