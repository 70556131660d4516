#include "account/screens/settings/JoinedUniverse.h"

#include "account/models/UserModel.h"
#include "core/formatting/Markup.h"

namespace zorna {

std::string JoinedUniverseInText(const UserModel& users) {
    const auto& account = users.SelectedAccount().Value();
    const AccountGroup* server = account ? users.GetAccountGroup(*account) : nullptr;
    return server != nullptr ? NameInText(server->Name) : "…";
}

}  // namespace zorna
