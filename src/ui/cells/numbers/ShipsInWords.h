#pragma once

#include <cstdint>
#include <string>

namespace zorna {

/// "1 ship", "5,119 ships"
std::string ShipsInWords(std::int64_t count);

}  // namespace zorna
