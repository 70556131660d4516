#pragma once

#include <array>
#include <concepts>
#include <utility>

#include "core/container/Bindings.h"

/// How the container learns what constructors and functions ask for, and hands it over.
namespace zorna::detail {

template <class T>
inline constexpr bool kIsSharedPtr = false;
template <class T>
inline constexpr bool kIsSharedPtr<std::shared_ptr<T>> = true;

/// What a parameter of type `T&` or `std::shared_ptr<T>` asks for.
template <class P>
constexpr Need NeedOf() {
    using Plain = std::remove_cvref_t<P>;
    if constexpr (kIsSharedPtr<Plain>) {
        return {KeyOf<typename Plain::element_type>(), true};
    } else {
        static_assert(std::is_lvalue_reference_v<P>, "services are taken by reference or by std::shared_ptr");
        return {KeyOf<Plain>(), false};
    }
}

template <class P>
decltype(auto) Fill(Bindings& bindings) {
    using Plain = std::remove_cvref_t<P>;
    if constexpr (kIsSharedPtr<Plain>) {
        return std::static_pointer_cast<typename Plain::element_type>(bindings.Own(NeedOf<P>().type));
    } else {
        return static_cast<P>(*static_cast<Plain*>(bindings.Shared(NeedOf<P>().type)));
    }
}

/// The parameters of a function that the container calls.
template <class... P>
struct Parameters {
    static Needs AllNeeds() { return {NeedOf<P>()...}; }
    template <class F>
    static decltype(auto) Call(Bindings& bindings, F&& function) {
        return function(Fill<P>(bindings)...);
    }
};
template <class R, class C, class... P>
Parameters<P...> ParametersOf(R (C::*)(P...));
template <class R, class C, class... P>
Parameters<P...> ParametersOf(R (C::*)(P...) const);

inline constexpr std::size_t kMostParameters = 32;

/// Each parameter of a constructor notes its own need here, before `main` begins.
template <class T>
inline std::array<Need, kMostParameters> s_constructorNeeds{};
template <class T, std::size_t I, class P>
inline const bool kIsNoted = Note(s_constructorNeeds<T>[I], NeedOf<P>());

/// Stands in for parameter number `I` of the constructor of `T` and becomes whatever that parameter is. A parameter by
/// value is no service: the deleted conversion makes it ambiguous, so that only its default can serve.
template <class T, std::size_t I>
struct Argument {
    template <class U>
    static constexpr bool kIsService =
        !std::same_as<std::remove_const_t<U>, T> && !kIsSharedPtr<std::remove_const_t<U>>;

    template <class U>
        requires kIsService<U>
    operator U&() const {
        static_cast<void>(kIsNoted<T, I, U&>);
        return Fill<U&>(bindings);
    }
    template <class U>
    operator std::shared_ptr<U>() const {
        static_cast<void>(kIsNoted<T, I, std::shared_ptr<U>>);
        return Fill<std::shared_ptr<U>>(bindings);
    }
    template <class U>
        requires kIsService<U>
    operator U() const = delete;

    Bindings& bindings;
};

/// The constructor with the most parameters that the container can fill.
template <class T>
class Constructor {
public:
    static Needs AllNeeds() {
        const auto& needs = s_constructorNeeds<T>;
        return {needs.begin(), needs.begin() + kCount};
    }
    static void* Call(Bindings& bindings) { return Call(bindings, std::make_index_sequence<kCount>()); }
    static void Destroy(void* object) { delete static_cast<T*>(object); }

private:
    template <std::size_t... I>
    static T* Call(Bindings& bindings, std::index_sequence<I...>) {
        return new T{Argument<T, I>{bindings}...};
    }
    template <std::size_t... I>
    static constexpr bool Takes(std::index_sequence<I...>) {
        return requires(Bindings& bindings) { T{Argument<T, I>{bindings}...}; };
    }
    template <std::size_t Count>
    static constexpr std::size_t CountParameters() {
        if constexpr (Takes(std::make_index_sequence<Count>())) {
            return Count;
        } else {
            static_assert(Count > 0, "no constructor takes services only: bind this type with a factory");
            return CountParameters<Count - 1>();
        }
    }
    static constexpr std::size_t kCount = CountParameters<kMostParameters>();
};

}  // namespace zorna::detail
