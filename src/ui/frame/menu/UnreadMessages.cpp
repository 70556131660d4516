#include "ui/frame/menu/UnreadMessages.h"

#include "ui/frame/header/IGameNews.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<UnreadMessages> kInjects;
}

void UnreadMessages::OnEnabled() {
    m_news->UnreadChatMessages()
        .Subscribe([this](std::int64_t count) { m_badge->SetBadgeDisplayForValue(count); })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_UnreadMessages.cpp"
