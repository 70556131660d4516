#pragma once

#include <cstdint>
#include <optional>

namespace zorna {

/// How many there are of something: ships of a type, a resource. The amount may not be known.
template <class T>
struct Amountable {
    std::optional<std::int64_t> Amount;
    T Type{};
    bool operator==(const Amountable&) const = default;
};

}  // namespace zorna
