#pragma once

#include <string>

namespace zorna {

class UserModel;

/// The name of the universe that the player is in, for a text with markup. "…" while the lobby has not told it.
std::string NameOfJoinedUniverse(const UserModel& users);

}  // namespace zorna
