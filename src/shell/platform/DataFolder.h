#pragma once

#include <string>
#include <string_view>

namespace zorna {

/// Where the app keeps a file or a folder of this name on the device.
std::string InDataFolder(std::string_view name);
/// The same for what the app can make again, which iPhones would back up otherwise.
std::string InCacheFolder(std::string_view name);

}  // namespace zorna
