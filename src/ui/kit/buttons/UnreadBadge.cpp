#include "ui/kit/buttons/UnreadBadge.h"

#include "core/formatting/Numbers.h"

namespace zorna {

UnreadBadge::UnreadBadge(QQuickItem* parent)
    : Component(parent) {
    Hide();
}

void UnreadBadge::SetBadgeDisplayForValue(std::int64_t newUnreadCount) {
    if (newUnreadCount > 0 && m_unreadCount != nullptr) {
        m_unreadCount->SetText(GetMessageUnreadCountAbbreviated(newUnreadCount));
    }
    setVisible(newUnreadCount > 0);
    UnreadCount = newUnreadCount;
}

}  // namespace zorna

#include "moc_UnreadBadge.cpp"
