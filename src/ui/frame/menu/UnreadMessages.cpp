#include "ui/frame/menu/UnreadMessages.h"

#include "ui/frame/header/IGameNews.h"

namespace zorna {

void UnreadMessages::OnEnabled() {
    m_news->UnreadChatMessages()
        .Subscribe([this](std::int64_t count) { m_badge->SetBadgeDisplayForValue(count); })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_UnreadMessages.cpp"
