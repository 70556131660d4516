#pragma once

#include "core/container/Parameters.h"

namespace zorna {

/// What can still be said of a type that was just bound.
template <class T>
class Bound {
public:
    Bound(detail::Bindings& bindings, detail::Binding& binding)
        : m_bindings(bindings)
        , m_binding(binding) {}

    /// The type also answers to its interfaces.
    template <class... Interface>
        requires(std::derived_from<T, Interface> && ...)
    Bound& As() {
        (m_bindings.AddType(KeyOf<Interface>(), m_binding, &Cast<Interface>), ...);
        return *this;
    }
    /// The object is made at the start and not on first use: the lowest order first, equal ones in the order of their
    /// binding.
    Bound& NonLazy(int order = 0) {
        m_binding.startOrder = order;
        return *this;
    }
    /// Everybody who takes a `std::shared_ptr<T>` gets a new one.
    Bound& Transient() {
        m_binding.isTransient = true;
        return *this;
    }
    /// `onMade` sees each new object first; its other parameters are services.
    template <class F>
    Bound& Transient(F onMade) {
        OnMade(std::move(onMade), decltype(detail::ParametersOf(&F::operator()))());
        return Transient();
    }

private:
    template <class Interface>
    static void* Cast(void* object) {
        return static_cast<Interface*>(static_cast<T*>(object));
    }
    template <class F, class Made, class... P>
    void OnMade(F onMade, detail::Parameters<Made, P...>) {
        using Others = detail::Parameters<P...>;
        const auto needs = Others::AllNeeds();
        m_binding.needs.insert(m_binding.needs.end(), needs.begin(), needs.end());
        m_binding.onMade = [onMade = std::move(onMade)](detail::Bindings& bindings, void* object) {
            Others::Call(bindings, [&](auto&&... services) { onMade(*static_cast<T*>(object), services...); });
        };
    }

    detail::Bindings& m_bindings;
    detail::Binding& m_binding;
};

}  // namespace zorna
