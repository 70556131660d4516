#pragma once

namespace zorna {

/// Optionals and pointers: what may be absent, and is true when it is not.
template <class T>
concept Nullable = requires(const T& value) {
    static_cast<bool>(value);
    *value;
};

}  // namespace zorna
