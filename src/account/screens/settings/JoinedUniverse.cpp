#include "account/screens/settings/JoinedUniverse.h"

#include "account/models/UserModel.h"

namespace zorna {

std::string NameOfJoinedUniverse(const UserModel& users) {
    const auto& account = users.SelectedAccount().Value();
    const AccountGroup* server = account ? users.GetAccountGroup(*account) : nullptr;
    return server != nullptr ? server->Name : "…";
}

}  // namespace zorna
