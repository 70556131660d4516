#pragma once

#include "core/container/Bound.h"

namespace zorna {

/// Makes the services of the app, or those of one scene, and hands them to each other. Constructors name what they need
/// by reference and `Bind<ShopController>()` says the rest. Each service is made once, when it is first needed, and
/// they go in the reverse order. Two services of one kind get a type each: that is how others tell them apart.
class Container {
public:
    /// What is not bound here is looked up in the parent.
    explicit Container(Container* parent = nullptr)
        : m_bindings(parent != nullptr ? &parent->m_bindings : nullptr) {
        BindInstance(*this);
    }

    template <class T>
    Bound<T> Bind() {
        using Constructor = detail::Constructor<T>;
        static_assert(
            !requires(T& made) { made.weak_from_this(); }, "only a factory can make objects that share themselves");
        return {
            m_bindings, m_bindings.Add(KeyOf<T>(), Constructor::AllNeeds(), &Constructor::Call, &Constructor::Destroy)};
    }
    /// The factory's parameters are services. It returns a smart pointer, or a reference to an object that others own.
    template <class T, class F>
    Bound<T> Bind(F factory) {
        using Parameters = decltype(detail::ParametersOf(&F::operator()));
        return {m_bindings, m_bindings.Add(KeyOf<T>(), Parameters::AllNeeds(),
                                [factory = std::move(factory)](detail::Bindings& bindings) {
                                    return Shared<T>(Parameters::Call(bindings, factory));
                                })};
    }
    /// Binds an object that others own.
    template <class T>
    Bound<T> BindInstance(T& object) {
        return Bind<T>([&object]() -> T& { return object; });
    }

    /// Checks that everything that anybody needs is bound, then makes those that are not lazy.
    void Start() { m_bindings.Start(); }

    template <class T>
    T& Get() {
        return detail::Fill<T&>(m_bindings);
    }
    /// The same for who names the type only when it runs; `consumer` stands in the failure when nothing is bound to it.
    void* Get(TypeKey type, TypeKey consumer) { return m_bindings.Shared(type, consumer); }
    /// Makes a new object of a type that is not bound, its constructor filled.
    template <class T>
    std::unique_ptr<T> Instantiate() {
        using Constructor = detail::Constructor<T>;
        m_bindings.Check(KeyOf<T>(), Constructor::AllNeeds());
        return std::unique_ptr<T>(static_cast<T*>(Constructor::Call(m_bindings)));
    }

private:
    template <class T>
    static std::shared_ptr<T> Shared(std::shared_ptr<T> object) {
        return object;
    }
    template <class T>
    static std::shared_ptr<T> Shared(T& object) {
        return {std::shared_ptr<void>(), &object};
    }

    detail::Bindings m_bindings;
};

}  // namespace zorna
