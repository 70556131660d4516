#include "ui/kit/components/Injects.h"

#include <QObject>
#include <unordered_map>

namespace zorna {
namespace {

using Inject = void (*)(Container&, QObject&);

std::unordered_map<const QMetaObject*, Inject>& Injections() {
    static std::unordered_map<const QMetaObject*, Inject> injections;
    return injections;
}

void InjectInto(const QMetaObject* type, Container& container, QObject& component) {
    if (type == nullptr) {
        return;
    }
    InjectInto(type->superClass(), container, component);
    if (const auto injection = Injections().find(type); injection != Injections().end()) {
        injection->second(container, component);
    }
}

}  // namespace

void SceneServices::Inject(QObject& component) {
    if (SceneServices* scene = FindCurrent()) {
        InjectInto(component.metaObject(), scene->m_container, component);
    }
}

void detail::RegisterInjection(const QMetaObject& type, void (*inject)(Container&, QObject&)) {
    Injections()[&type] = inject;
}

}  // namespace zorna
