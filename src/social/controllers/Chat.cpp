#include "social/controllers/Chat.h"

#include <algorithm>

#include "core/results/IErrorToast.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/FrameLoop.h"
#include "core/time/ServerDateTime.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/ConversationController.h"
#include "social/models/ConversationModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr std::int32_t kFirstBefore = 50;
constexpr std::int32_t kFirstMessages = 100;
constexpr std::int32_t kPage = 10;
constexpr Milliseconds kLookEach = 5s;
constexpr Milliseconds kTellEach = 1s;

}  // namespace

Chat::Chat(ConversationController& conversations, ConversationModel& model, const PlayerModel& player)
    : m_conversations(conversations)
    , m_model(model)
    , m_player(player) {
    Draft.Subscribe([this](const std::string& text) { m_drafts[m_key] = text; }).AddTo(m_lifetime);
}

void Chat::Open() {
    const DirectConversation& shown = m_model.Shown;
    m_opened.Clear();
    m_key = shown.Key();
    const std::int64_t latest = shown.DirectMessage ? shown.DirectMessage->Id : 0;
    m_reference = shown.FirstUnreadMessageId.value_or(latest);
    m_seen = m_read = m_told = 0;
    m_isNearStart = m_hasNewer = m_isLoadingOlder = m_isLoadingNewer = false;
    m_history.Clear();
    Draft = std::string(m_drafts[m_key]);
    const auto sending = m_sending.find(m_key);
    m_isSending = sending != m_sending.end();
    if (m_isSending.Value()) {
        m_history.AddPending(sending->second, ServerDateTime::UtcNow());
    }
    Timer(kLookEach, kLookEach).Subscribe([this](std::int64_t) { LookForMore(); }).AddTo(m_opened);
    Timer(kTellEach, kTellEach).Subscribe([this](std::int64_t) { TellWhatWasRead(); }).AddTo(m_opened);
    m_model.DirectConversationStatistics()
        .Subscribe([this](const auto&) {
            if (m_reference == 0 && m_model.UnreadOf(m_key) > 0) {
                JoinConversation();
            }
        })
        .AddTo(m_opened);
}

void Chat::Close() {
    TellWhatWasRead();
    m_opened.Clear();
    m_key = {};
    m_history.Clear();
}

template <class F>
void Chat::Fetch(std::int64_t reference, std::int32_t offset, std::int32_t limit, F onEnded) {
    FirstOrNone(m_conversations.FetchDirectConversationMessages(m_key, reference, offset, limit))
        .Subscribe([this, onEnded](const std::optional<Page>& page) {
            if (IsSuccess(page)) {
                m_history.Add(page->Success(), m_player.PlayerId().Value());
            }
            onEnded(page);
        })
        .AddTo(m_opened);
}

Observable<SuccessOrError<>> Chat::Load() {
    const Subject<SuccessOrError<>> loaded;
    if (m_reference == 0 || m_history.Newest() > 0) {
        OnNextOnce(loaded, SuccessOrError<>(Success()));
        return loaded;
    }
    Fetch(m_reference, -kFirstBefore, kFirstMessages, [this, loaded](const std::optional<Page>& page) {
        if (IsSuccess(page)) {
            m_seen = m_read = m_history.FirstUnread() ? *m_history.FirstUnread() - 1 : m_history.Newest();
            m_hasNewer = page->Success().LatestMessageId > m_history.Newest();
            loaded.OnNext(Success());
        } else if (page) {
            loaded.OnNext(page->Error());
        }
        loaded.OnCompleted();
    });
    return loaded;
}

void Chat::SetPlace(bool isNearStart, bool isNearEnd) {
    m_isNearStart = isNearStart;
    if (isNearStart) {
        LoadOlder();
    }
    if (isNearEnd && m_hasNewer) {
        LoadNewer();
    }
}

void Chat::LoadOlder() {
    if (m_isLoadingOlder || !m_history.HasOlder()) {
        return;
    }
    m_isLoadingOlder = true;
    Fetch(m_history.Oldest(), -kPage, kPage, [this](const std::optional<Page>& page) {
        m_isLoadingOlder = false;
        if (IsSuccess(page) && page->Success().Results.empty()) {
            m_history.SetFromStart();
        }
    });
}

void Chat::LoadNewer() {
    if (m_isLoadingNewer || m_history.Newest() == 0) {
        return;
    }
    m_isLoadingNewer = true;
    Fetch(m_history.Newest(), 1, kPage, [this](const std::optional<Page>& page) {
        m_isLoadingNewer = false;
        m_hasNewer =
            IsSuccess(page) && !page->Success().Results.empty() && page->Success().LatestMessageId > m_history.Newest();
    });
}

void Chat::LookForMore() {
    if (m_history.Newest() == 0) {
        Load();
        return;
    }
    LoadNewer();
    if (m_isNearStart) {
        LoadOlder();
    }
}

/// The first message makes a conversation of which only the server knows the rest.
void Chat::JoinConversation() {
    m_conversations.UpdateDirectConversations()
        .SubscribeOnce([this](const SuccessOrError<>&) {
            const auto conversation = m_model.FindConversation(m_key);
            if (conversation && conversation->DirectMessage) {
                m_model.Shown = *conversation;
                m_reference = conversation->FirstUnreadMessageId.value_or(conversation->DirectMessage->Id);
                Load();
            }
        })
        .AddTo(m_opened);
}

void Chat::SetSeen(std::int64_t messageId) { m_seen = std::max(m_seen, messageId); }

void Chat::TellWhatWasRead() {
    const std::int64_t seen = m_seen;
    if (seen <= std::max(m_read, m_told)) {
        return;
    }
    m_told = seen;
    FirstOrNone(m_conversations.MarkDirectMessagesAsReadUntil(m_key, seen))
        .Subscribe([this, seen](const std::optional<DirectConversationsMarkAsReadResponse>& result) {
            m_read = IsSuccess(result) ? std::max(m_read, seen) : m_read;
            m_told = m_told == seen ? 0 : m_told;
        })
        .AddTo(m_opened);
}

void Chat::Send() {
    const Outgoing message{m_key, Draft.Value(), m_history.Newest()};
    if (m_isSending.Value() || message.Text.find_first_not_of(" \t\r\n") == std::string::npos) {
        return;
    }
    m_sending[m_key] = message.Text;
    m_isSending = true;
    m_history.AddPending(message.Text, ServerDateTime::UtcNow());
    using Response = SendDirectConversationMessageResponse;
    FirstOrNone(m_conversations.SendDirectConversationMessage(m_key, message.Text))
        .Subscribe([this, message](const std::optional<Response>& response) {
            if (IsSuccess(response)) {
                OnSent(message, response->Success().MessageId);
            } else if (response && response->Get<General::Error>() == nullptr) {
                OnRefused(message, response->LocalizedError());
            } else {
                AskWhetherItCame(message, response ? response->LocalizedError() : Localizable());
            }
        })
        .AddTo(m_lifetime);
}

/// No refusal in words of its own: the answer may be lost, or a gateway's.
void Chat::AskWhetherItCame(const Outgoing& message, const Localizable& problem) {
    FirstOrNone(m_conversations.FetchDirectConversationMessage(message.To))
        .Subscribe([=, this](const std::optional<SuccessOrError<DirectConversationResult>>& head) {
            const auto latest = IsSuccess(head) ? head->Success().DirectMessage : std::nullopt;
            if (latest && latest->Id > message.After && latest->From.Id == m_player.PlayerId().Value() &&
                latest->Text == message.Text) {
                OnSent(message, latest->Id);
            } else {
                OnRefused(message, problem);
            }
        })
        .AddTo(m_lifetime);
}

bool Chat::EndSending(const Outgoing& message) {
    m_sending.erase(message.To);
    const bool isShown = m_key == message.To;
    if (isShown) {
        m_isSending = false;
    }
    return isShown;
}

void Chat::OnSent(const Outgoing& message, std::int64_t id) {
    const bool isShown = EndSending(message);
    // Unless he has gone on writing.
    if (m_drafts[message.To] == message.Text) {
        m_drafts.erase(message.To);
        if (isShown) {
            Draft = std::string();
        }
    }
    if (!isShown) {
        return;
    }
    m_history.SetSent(id);
    if (m_reference == 0) {
        JoinConversation();
    } else {
        LoadNewer();
    }
}

void Chat::OnRefused(const Outgoing& message, const Localizable& problem) {
    if (EndSending(message)) {
        m_history.DropPending();
    }
    if (auto* toast = IErrorToast::FindCurrent(); toast != nullptr && !problem.Key.empty()) {
        toast->ShowErrorToast(problem);
    }
}

}  // namespace zorna
