#pragma once

#include <type_traits>

namespace zorna {

template <class E>
    requires std::is_enum_v<E>
constexpr E SetFlag(E flags, E flag, bool value) {
    using Number = std::underlying_type_t<E>;
    const auto all = static_cast<Number>(flags);
    const auto one = static_cast<Number>(flag);
    return static_cast<E>(value ? all | one : all & ~one);
}

}  // namespace zorna
