#include "social/screens/chats/DirectMessagesOverview.h"

#include <algorithm>

#include "core/enums/Messages.h"
#include "core/enums/panels/GalaxyPanels.h"
#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"
#include "core/time/TimerWithFocus.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/ConversationController.h"
#include "social/models/BuddiesModel.h"
#include "social/models/ConversationModel.h"
#include "social/screens/chats/ChatFace.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/people/PeopleActions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kLookEach = 5s;

}  // namespace

void DirectMessagesOverview::UpdateHeader(BaseHeader& header) {
    FullGameHeaderSubPanel::UpdateHeader(header);
    header.TitleTextField()->Localize("BottomPanel.Chat");
}

void DirectMessagesOverview::OnCreated() {
    m_chatList->LoadWith([this] {
        return m_conversations->UpdateDirectConversations().Map(
            [this](const SuccessOrError<>&) { return *m_model->DirectConversationsResponse.Value(); });
    });
    m_contactList->LoadWith([this] { return m_buddies->UpdateBuddies(); });
}

void DirectMessagesOverview::OnEnabled() {
    m_tabs->Select(m_tab);
    WhenAny(m_model->DirectConversations(), m_model->DirectConversationStatistics())
        .Subscribe([this](Unit) { ShowChats(); })
        .WhileEnabled(this);
    m_buddiesModel->Buddies().Subscribe([this](const auto&) { ShowContacts(); }).WhileEnabled(this);
    // The list of contacts asks for them by itself.
    if (m_tab == 0) {
        ShowTooltipOnError(m_buddies->UpdateBuddies()).WhileEnabled(this);
    }
    TimerWithFocus(kLookEach, kLookEach)
        .Subscribe([this](std::int64_t) {
            m_conversations->UpdateDirectConversationStats()
                .Subscribe([this](const SuccessOrError<>&) { LookForNews(); })
                .WhileEnabled(this);
        })
        .WhileEnabled(this);
}

/// Reads the list only when the numbers of unread messages, which are asked for regularly, differ from it.
void DirectMessagesOverview::LookForNews() {
    const auto hasNews = [this](const DirectConversationStatistic& now) {
        const auto known = m_model->FindConversation(now.Key());
        return now.Unread != (known ? known->Unread : 0);
    };
    if (std::ranges::any_of(m_model->DirectConversationStatistics().Value(), hasNews)) {
        m_conversations->UpdateDirectConversations();
    }
}

void DirectMessagesOverview::ChooseTab(int tab) {
    m_tab = tab;
    m_tabs->Select(tab);
    emit TabChanged();
}

void DirectMessagesOverview::ShowChats() { m_chatRows.Show(m_model->DirectConversations().Value()); }

QVariant DirectMessagesOverview::FaceOfChat(const DirectConversation& chat) const {
    return QVariant::fromValue(ChatFace(chat, m_model->UnreadOf(chat.Key()), m_player->PlayerId().Value()));
}

void DirectMessagesOverview::ShowContacts() {
    std::vector<Buddy> contacts = m_buddiesModel->Buddies().Value();
    contacts.emplace(contacts.begin());
    m_contactRows.Show(std::move(contacts));
}

void DirectMessagesOverview::OpenChat(int position) {
    m_chatRows.With(position, [this](const DirectConversation& chat) { m_conversations->ShowConversation(chat); });
}

void DirectMessagesOverview::OpenContact(int position) {
    if (position == 0) {
        Panels().GoTo(Game_SearchUniverse);
        return;
    }
    m_contactRows.With(position, [this](const Buddy& buddy) {
        // This screen keeps the list of conversations fresh, so a buddy who is not in it has no conversation yet.
        if (const auto known = m_model->FindConversation({ConversationType::Direct, buddy.Id})) {
            m_conversations->ShowConversation(*known);
        } else {
            m_people->Write(buddy.Id, buddy.Name);
        }
    });
}

void DirectMessagesOverview::Ignore(int position) {
    m_contactRows.With(position, [this](const Buddy& buddy) { m_people->Ignore(buddy.Id); });
}

void DirectMessagesOverview::Remove(int position) {
    m_contactRows.With(position, [this](const Buddy& buddy) { m_people->RemoveBuddy(buddy.Id, buddy.Name); });
}

}  // namespace zorna

#include "moc_DirectMessagesOverview.cpp"
