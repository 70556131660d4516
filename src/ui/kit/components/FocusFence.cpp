#include "ui/kit/components/FocusFence.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QAccessible>
#include <QQuickWindow>

namespace zorna {
namespace {

/// The first thing in a place that screen readers tell.
QQuickItem* FirstTold(const QQuickItem& place) {
    for (QQuickItem* child : place.childItems()) {
        const QAccessibleInterface* told =
            QQuickItemPrivate::get(child)->isAccessible ? QAccessible::queryAccessibleInterface(child) : nullptr;
        if (told != nullptr && !told->state().invisible && !told->text(QAccessible::Name).isEmpty()) {
            return child;
        }
        if (QQuickItem* inside = child->isVisible() ? FirstTold(*child) : nullptr) {
            return inside;
        }
    }
    return nullptr;
}

}  // namespace

FocusFence::FocusFence(QQuickItem& inside)
    : m_inside(inside) {
    // As a focus scope, the item remembers which of its children has the focus when it opens.
    m_inside.setFlag(QQuickItem::ItemIsFocusScope);
}

void FocusFence::Open() {
    KeepTabKey(true);
    m_below.Below(m_inside);
    if (m_inside.window() != nullptr) {
        m_focusBefore = m_inside.window()->activeFocusItem();
        m_inside.forceActiveFocus();
        m_frames = QObject::connect(m_inside.window(), &QQuickWindow::afterAnimating, &m_inside, [this] { ReadOut(); });
    }
}

/// Phones tell of what has opened only where something in it gets the focus.
void FocusFence::ReadOut() {
    QQuickItem* first = QAccessible::isActive() ? FirstTold(m_inside) : nullptr;
    if (first != nullptr) {
        QAccessibleEvent begin(first, QAccessible::Focus);
        QAccessible::updateAccessibility(&begin);
    }
    if (first != nullptr || !QAccessible::isActive()) {
        QObject::disconnect(m_frames);
    }
}

void FocusFence::Close() {
    QObject::disconnect(m_frames);
    // Screen readers hear where the focus goes only if they find that.
    m_below.End();
    if (m_inside.hasActiveFocus()) {
        m_inside.setFocus(false);
        if (m_focusBefore != nullptr) {
            m_focusBefore->forceActiveFocus();
        }
    }
    m_focusBefore.clear();
    KeepTabKey(false);
}

void FocusFence::KeepTabKey(bool isKept) {
    m_inside.setActiveFocusOnTab(isKept);
    QQuickItemPrivate::get(&m_inside)->isTabFence = isKept;
}

}  // namespace zorna
