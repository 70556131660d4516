#pragma once

#include <string>
#include <type_traits>

namespace zorna {

namespace detail {
template <class T>
constexpr const char* Signature() {
    return __PRETTY_FUNCTION__;
}
template <class T>
inline constexpr const char* kSignature = Signature<T>();
}  // namespace detail

/// Tells types apart at run time, also those that are only declared.
using TypeKey = const char* const*;

template <class T>
constexpr TypeKey KeyOf() {
    return &detail::kSignature<std::remove_cv_t<T>>;
}

/// The type's name as one writes it in this project.
std::string NameOf(TypeKey type);

}  // namespace zorna
