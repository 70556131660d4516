#pragma once

#include <string>

namespace zorna {

/// Who has called, a line each; "unknown" on platforms that cannot tell.
std::string CallStack();

}  // namespace zorna
