#pragma once

#include <QQuickItem>
#include <functional>
#include <vector>

/// Finds, moves and removes what stands in an item.
namespace zorna::TransformExtensions {

/// Removes what has been made and put into the item.
void DestroyChildren(QQuickItem& item);
/// Moves all children to another item. The last one comes first there, behind those that are there already.
void MoveChildren(const QQuickItem& from, QQuickItem& to, bool worldPositionStays);
int ActiveChildCount(const QQuickItem& item);

/// The nearest one of a type around an item.
template <class T>
T* GetComponentInRealParent(const QQuickItem& item, bool includeInactive = false) {
    for (QQuickItem* parent = item.parentItem(); parent != nullptr; parent = parent->parentItem()) {
        if (auto* found = dynamic_cast<T*>(parent); found != nullptr && (includeInactive || parent->isVisible())) {
            return found;
        }
    }
    return nullptr;
}

template <class T>
std::vector<T*> GetComponentsInDirectChildren(const QQuickItem& item, bool includeInactive = false) {
    std::vector<T*> found;
    for (QQuickItem* child : item.childItems()) {
        if (auto* component = dynamic_cast<T*>(child);
            component != nullptr && (includeInactive || child->isVisible())) {
            found.push_back(component);
        }
    }
    return found;
}

/// All components of a type somewhere inside an item. Parents come before their children.
template <class T>
std::vector<T*> GetComponentsInRealChildren(const QQuickItem& item, bool includeInactive = false) {
    std::vector<T*> found;
    for (QQuickItem* child : item.childItems()) {
        if (!includeInactive && !child->isVisible()) {
            continue;
        }
        if (auto* component = dynamic_cast<T*>(child)) {
            found.push_back(component);
        }
        const auto inner = GetComponentsInRealChildren<T>(*child, includeInactive);
        found.insert(found.end(), inner.begin(), inner.end());
    }
    return found;
}

/// Removes the components of a list from the screen, and empties the list.
template <class T>
void DestroyAndClear(std::vector<T*>& root, const std::function<void(T&)>& onBeforeDestroy = {}) {
    for (T* component : std::exchange(root, {})) {
        if (onBeforeDestroy) {
            onBeforeDestroy(*component);
        }
        component->setParentItem(nullptr);
        component->deleteLater();
    }
}

}  // namespace zorna::TransformExtensions
