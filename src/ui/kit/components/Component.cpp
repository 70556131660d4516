#include "ui/kit/components/Component.h"

#include "ui/kit/components/Injects.h"

namespace zorna {

void Component::componentComplete() {
    QQuickItem::componentComplete();
    SceneServices::Inject(*this);
    m_isCreated = true;
    OnCreated();
    SetShown(isVisible());
}

void Component::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && m_isCreated) {
        // A tree that is taken down lets go of its branches one by one, and each counts as visible by itself.
        const bool isLeftOver = parentItem() == nullptr && parent() != nullptr;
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
