#pragma once

#include <string>

namespace zorna {

/// What the phone calls itself to this app. On Android it stays the same when that is installed anew. Empty on other
/// devices.
std::string DeviceId();

}  // namespace zorna
