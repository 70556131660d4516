#pragma once

#include <string>

namespace zorna {

/// The functions that have led here, a line each; "unknown" on platforms that cannot tell.
std::string CallStack();

}  // namespace zorna
