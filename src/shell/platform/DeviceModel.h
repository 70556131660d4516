#pragma once

#include <string>

namespace zorna {

/// What the player holds in the hand, as the platform calls it.
std::string DeviceModel();

}  // namespace zorna
