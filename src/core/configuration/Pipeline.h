#pragma once

#include <cstdint>

namespace zorna {

/// The build that this program comes from.
struct Pipeline {
    static const std::int64_t Id;
};

}  // namespace zorna
