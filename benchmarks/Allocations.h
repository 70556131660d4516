#pragma once

#include <cstdint>

namespace zorna {

/// How often this thread has taken memory from the heap.
std::int64_t AllocationCount();

}  // namespace zorna
