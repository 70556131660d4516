#pragma once

#include <string>

namespace zorna {

class UserModel;

/// The name of the universe that the player is in. "…" while the lobby has not told it.
std::string NameOfJoinedUniverse(const UserModel& users);

}  // namespace zorna
