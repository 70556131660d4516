#include "ui/kit/components/FocusFence.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QQuickWindow>

namespace zorna {

FocusFence::FocusFence(QQuickItem& inside)
    : m_inside(inside) {
    // As a focus scope, the item remembers which of its children has the focus when it opens.
    m_inside.setFlag(QQuickItem::ItemIsFocusScope);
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
    if (isOpen) {
        m_below.Below(m_inside);
    } else {
        m_below.End();
    }
}

}  // namespace zorna
