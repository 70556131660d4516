#pragma once

namespace zorna {

/// Names whatever changes a research tree, for `Purchases`: one at a time.
inline constexpr const char* kTreeChange = "research tree";

}  // namespace zorna
