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
