#include "ui/kit/components/FocusFence.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QAccessible>
#include <QQuickWindow>

namespace zorna {

FocusFence::FocusFence(QQuickItem& inside)
    : m_inside(inside) {
    // As a focus scope, the item remembers which of its children has the focus when it opens.
    m_inside.setFlag(QQuickItem::ItemIsFocusScope);
}

FocusFence::~FocusFence() {
    QObject::disconnect(m_frames);
    Uncover();
}

void FocusFence::Open() {
    Fence(true);
    if (m_inside.window() != nullptr) {
        m_focusBefore = m_inside.window()->activeFocusItem();
        m_inside.forceActiveFocus();
    }
}

void FocusFence::Close() {
    if (m_inside.hasActiveFocus()) {
        m_inside.setFocus(false);
        if (m_focusBefore != nullptr) {
            m_focusBefore->forceActiveFocus();
        }
    }
    m_focusBefore.clear();
    Fence(false);
}

void FocusFence::Fence(bool isOpen) {
    m_inside.setActiveFocusOnTab(isOpen);
    QQuickItemPrivate::get(&m_inside)->isTabFence = isOpen;
    Uncover();
    QObject::disconnect(m_frames);
    if (isOpen) {
        Cover();
    }
    if (isOpen && m_inside.window() != nullptr) {
        // What appears below meanwhile is covered, too.
        m_frames = QObject::connect(m_inside.window(), &QQuickWindow::afterAnimating, &m_inside, [this] {
            if (QAccessible::isActive()) {
                Cover();
            }
        });
    }
}

void FocusFence::Cover() {
    for (const QQuickItem* above = &m_inside; above->parentItem() != nullptr; above = above->parentItem()) {
        for (QQuickItem* item : QQuickItemPrivate::get(above->parentItem())->paintOrderChildItems()) {
            if (item == above) {
                break;
            }
            Cover(*item);
        }
    }
}

void FocusFence::Cover(QQuickItem& item) {
    if (auto* own = QQuickItemPrivate::get(&item); own->isAccessible) {
        own->isAccessible = false;
        m_covered.emplace_back(&item);
    }
    for (QQuickItem* child : item.childItems()) {
        Cover(*child);
    }
}

void FocusFence::Uncover() {
    for (const auto& item : std::exchange(m_covered, {})) {
        if (item != nullptr) {
            QQuickItemPrivate::get(item)->isAccessible = true;
        }
    }
}

}  // namespace zorna
