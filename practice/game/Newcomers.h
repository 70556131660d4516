#pragma once

#include <cstdint>
#include <string>

namespace zorna::practice {

struct World;

/// Gives a new player a planet of his own, with next to nothing on it. Gives his id.
std::int64_t SettleNewcomer(World& world, const std::string& name);

}  // namespace zorna::practice
