#include "ui/kit/components/Component.h"

#include <QMetaProperty>

#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {

/// Names the first thing that a look should have handed to its class. Without it the app would end in a crash, and later.
void LookForWhatIsMissing(const QObject& component) {
    const QMetaObject* type = component.metaObject();
    while (QByteArray(type->className()).contains("_QML")) {
        type = type->superClass();
    }
    for (int i = QQuickItem::staticMetaObject.propertyCount(); i < type->propertyCount(); ++i) {
        const QMetaProperty part = type->property(i);
        const bool isHandedOver = part.isWritable() && !part.hasNotifySignal() &&
                                  part.metaType().flags().testFlag(QMetaType::PointerToQObject);
        if (isHandedOver && part.read(&component).value<QObject*>() == nullptr) {
            fprintf(stderr, "LACKS %s of %s\n", part.name(), type->className());
        }
    }
}

}  // namespace

void Component::componentComplete() {
    QQuickItem::componentComplete();
    LookForWhatIsMissing(*this);
    SceneServices::Inject(*this);
    m_isCreated = true;
    OnCreated();
    SetShown(isVisible());
}

void Component::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && m_isCreated) {
        // A tree that is taken down lets go of its branches, and what stands on them counts as visible then.
        const bool isLeftOver = window() == nullptr;
        SetShown(data.boolValue && !isLeftOver);
    }
}

void Component::SetShown(bool isShown) {
    if (m_isShown == isShown) {
        return;
    }
    m_isShown = isShown;
    if (isShown) {
        OnEnabled();
    } else {
        OnDisabled();
        Disable();
    }
}

}  // namespace zorna

#include "moc_Component.cpp"
