#pragma once

#include <chrono>

namespace zorna {

/// How long anything may take on a machine that is busy with much else.
inline constexpr std::chrono::minutes kPatience{2};

}  // namespace zorna
