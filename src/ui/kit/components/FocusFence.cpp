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
    KeepTabKey(true);
    m_below.Below(m_inside);
    if (m_inside.window() != nullptr) {
        m_focusBefore = m_inside.window()->activeFocusItem();
        m_inside.forceActiveFocus();
        m_readOut.Begin(m_inside);
    }
}

void FocusFence::Close() {
    m_readOut.End();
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
