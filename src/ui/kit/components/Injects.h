#pragma once

#include "core/container/AppWide.h"
#include "core/container/Container.h"

class QObject;
struct QMetaObject;

namespace zorna {

/// The container of the scene that is up. Components that appear in it take their services from there.
class SceneServices : public AppWide<SceneServices> {
public:
    explicit SceneServices(Container& container)
        : m_container(container) {}
    Container& Services() { return m_container; }
    /// Hands a component the services of all its classes, the base's first.
    static void Inject(QObject& component);

private:
    Container& m_container;
};

namespace detail {
void RegisterInjection(const QMetaObject& type, void (*inject)(Container&, QObject&));
}

/// A component that takes services says so with one line in its .cpp: `const Injects<ScrapMerchantPanel> kInjects;`
/// Its `InjectDependencies` then runs before any of its hooks.
template <class T>
struct Injects {
    Injects() {
        detail::RegisterInjection(T::staticMetaObject,
            [](Container& container, QObject& component) { container.Inject(static_cast<T&>(component)); });
    }
};

}  // namespace zorna
