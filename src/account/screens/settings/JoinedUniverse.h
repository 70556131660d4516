#pragma once

#include <string>

namespace zorna {

class UserModel;

/// The name of the universe that the player is in, as markup. "…" while the lobby has not told it.
std::string JoinedUniverseInText(const UserModel& users);

}  // namespace zorna
