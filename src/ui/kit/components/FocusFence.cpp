#include "ui/kit/components/FocusFence.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QQuickWindow>
#include <algorithm>
#include <vector>

namespace zorna {
namespace {

std::vector<FocusFence*> s_open;

/// Whether what had the focus is gone, such as the list of a dropdown.
bool IsFocusNowhere(const QQuickWindow* window) {
    return window != nullptr &&
           (window->activeFocusItem() == nullptr || window->activeFocusItem() == window->contentItem());
}

}  // namespace

FocusFence::FocusFence(QQuickItem& inside)
    : m_inside(inside) {
    // As a focus scope, the item remembers which of its children has the focus when it opens.
    m_inside.setFlag(QQuickItem::ItemIsFocusScope);
}

FocusFence::~FocusFence() { std::erase(s_open, this); }

void FocusFence::Open(QQuickItem* beginning) {
    s_open.push_back(this);
    KeepTabKey(true);
    m_below.Below(m_inside);
    if (m_inside.window() != nullptr) {
        m_focusBefore = m_inside.window()->activeFocusItem();
        m_usesBefore = m_focusBefore != nullptr ? Foothold::CountUses(*m_focusBefore) : 0;
        m_inside.forceActiveFocus();
        m_readOut.Begin(beginning != nullptr ? *beginning : m_inside);
    }
}

void FocusFence::Close() {
    std::erase(s_open, this);
    // What was opened from in here and stays, such as a dialog of a sheet, leads back to where this came from.
    const auto next = std::ranges::find_if(s_open, [this](const FocusFence* other) {
        return other->m_focusBefore != nullptr && m_inside.isAncestorOf(other->m_focusBefore);
    });
    if (next != s_open.end()) {
        (*next)->m_focusBefore = m_focusBefore;
        (*next)->m_usesBefore = m_usesBefore;
    }
    m_readOut.End();
    // Screen readers hear where the focus goes only if they find that.
    m_below.End();
    if (m_inside.hasActiveFocus() || IsFocusNowhere(m_inside.window())) {
        m_inside.setFocus(false);
        const bool isStillThere = m_focusBefore != nullptr && Foothold::CountUses(*m_focusBefore) == m_usesBefore;
        if (isStillThere) {
            m_focusBefore->forceActiveFocus();
        }
        if (!isStillThere || !Foothold::IsOn(*m_focusBefore)) {
            // The reader has come from what takes no focus, such as a row.
            Foothold::GoBack();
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
