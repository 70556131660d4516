#include "ui/kit/effects/CallToActionFactory.h"

#include <QQmlComponent>

#include "ui/kit/effects/CallToActionOverlay.h"

namespace zorna {

CallToActionOverlay* CallToActionFactory::Create(QQuickItem& parent, int siblingIndex) {
    if (const auto known = m_callToActions.find(&parent); known != m_callToActions.end()) {
        return known->second;
    }
    QQmlComponent look(qmlEngine(&parent), QUrl("qrc:/qt/qml/Zorna/Kit/CallToActionOverlay.qml"));
    auto* overlay = qobject_cast<CallToActionOverlay*>(look.beginCreate(qmlContext(&parent)));
    const QList<QQuickItem*> siblings = parent.childItems();
    overlay->setParent(&parent);
    overlay->setParentItem(&parent);
    if (siblingIndex >= 0 && siblingIndex < siblings.size()) {
        overlay->stackBefore(siblings.at(siblingIndex));
    }
    look.completeCreate();
    // The overlay is destroyed together with the control, and forgotten here.
    connect(overlay, &QObject::destroyed, this, [this, key = &parent] { m_callToActions.erase(key); });
    m_callToActions.emplace(&parent, overlay);
    return overlay;
}

void CallToActionFactory::Destroy(const QQuickItem& parent) {
    if (const auto known = m_callToActions.find(&parent); known != m_callToActions.end()) {
        known->second->setVisible(false);
        delete known->second;
    }
}

}  // namespace zorna
