#include "ui/kit/components/Component.h"

#include <QMetaProperty>
#include <QQmlInfo>
#include <cstring>

#include "ui/kit/components/SceneServices.h"

namespace zorna {
namespace {

/// Whether the class says that a look may leave it out: Q_CLASSINFO("Optional", "console debugScreen").
bool IsOptional(const QMetaObject& type, const char* part) {
    for (int i = 0; i < type.classInfoCount(); ++i) {
        const QMetaClassInfo info = type.classInfo(i);
        if (qstrcmp(info.name(), "Optional") == 0 && QByteArray(info.value()).split(' ').contains(part)) {
            return true;
        }
    }
    return false;
}

/// Whether a look has given its class all the items that this needs. Names those that are missing.
bool IsWhole(const QObject& component) {
    const QMetaObject* type = component.metaObject();
    while (std::strstr(type->className(), "_QML") != nullptr) {
        type = type->superClass();
    }
    bool isWhole = true;
    for (int i = QQuickItem::staticMetaObject.propertyCount(); i < type->propertyCount(); ++i) {
        const QMetaProperty part = type->property(i);
        const bool isHandedOver = part.isWritable() && !part.hasNotifySignal() &&
                                  part.metaType().flags().testFlag(QMetaType::PointerToQObject);
        if (isHandedOver && part.read(&component).value<QObject*>() == nullptr && !IsOptional(*type, part.name())) {
            qmlWarning(&component) << type->className() << " lacks its " << part.name();
            isWhole = false;
        }
    }
    return isWhole;
}

}  // namespace

#ifndef NDEBUG
Component::~Component() {
    if (m_isShown) {
        qmlWarning(this) << "destroyed while it is shown";
    }
}
#endif

void Component::componentComplete() {
    QQuickItem::componentComplete();
    TakeServices();
    if (!IsWhole(*this)) {
        StandStill();
    }
    if (m_standsStill) {
        return;
    }
    m_isCreated = true;
    OnBaseCreated();
    OnCreated();
    SetShown(isVisible());
}

void Component::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && m_isCreated) {
        // While a tree of items is destroyed, its parts count as visible for a moment.
        const bool isLeftOver = window() == nullptr;
        SetShown(data.boolValue && !isLeftOver);
    } else if (change == ItemSceneChange && m_isCreated) {
        // The look may have made this visible before there was a window, and rows that are dropped are never hidden.
        SetShown(data.window != nullptr && isVisible());
    }
}

void Component::TakeServices() {
    SceneServices* scene = SceneServices::FindCurrent();
    for (detail::AnyService* each = m_services; scene != nullptr && each != nullptr; each = each->m_next) {
        each->m_service = scene->Services().Get(each->m_type, each->m_consumer);
    }
}

void Component::StandStill() {
    for (QQuickItem* around = this; around != nullptr; around = around->parentItem()) {
        if (auto* component = qobject_cast<Component*>(around)) {
            component->m_standsStill = true;
        }
    }
}

void Component::SetShown(bool isShown) {
    if (m_isShown == isShown) {
        return;
    }
    m_isShown = isShown;
    if (isShown) {
        OnBaseEnabled();
        OnEnabled();
    } else {
        OnDisabled();
        Disable();
    }
}

}  // namespace zorna

#include "moc_Component.cpp"
