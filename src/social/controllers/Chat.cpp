#include "social/controllers/Chat.h"

#include <algorithm>

#include "core/formatting/AsWritten.h"
#include "core/results/IErrorToast.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/FrameLoop.h"
#include "core/time/ServerDateTime.h"
#include "core/time/TimerWithFocus.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/ConversationController.h"
#include "social/models/ConversationModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// How many messages are loaded around a reference message at once, and how many of them before it.
constexpr std::int32_t kAround = 100;
constexpr std::int32_t kBefore = 50;
constexpr std::int32_t kPage = 10;
constexpr Milliseconds kLookEach = 5s;
constexpr Milliseconds kTellEach = 1s;

/// The text that is being sent, and below it what the player has written since.
std::string Join(const std::string& sent, const std::string& since) {
    return sent + (sent.empty() || since.empty() ? "" : "\n") + since;
}

/// What the player has written since, in a text that was joined so. Nothing when the text does not begin with `sent`.
std::optional<std::string> Since(const std::string& sent, const std::string& text) {
    return text == sent                    ? std::optional(std::string())
           : text.starts_with(sent + '\n') ? std::optional(text.substr(sent.size() + 1))
                                           : std::nullopt;
}

void ShowProblem(const Localizable& problem) {
    if (!problem.Key.empty()) {
        IErrorToast::TellError(problem);
    }
}

}  // namespace

Chat::Chat(ConversationController& conversations, ConversationModel& model, const PlayerModel& player)
    : m_conversations(conversations)
    , m_model(model)
    , m_player(player)
    , m_file(player, "Conversations") {
    Draft
        .Subscribe([this](const std::string& text) {
            m_memories[m_key].Draft = text;
            KeepDrafts();
        })
        .AddTo(m_lifetime);
}

void Chat::Open() {
    Close();
    LoadDrafts();
    m_key = m_model.Shown.Key();
    const Memory& memory = m_memories[m_key];
    Draft = memory.Draft;
    m_isSending = !memory.Sending.empty();
    if (m_isSending.Value() && memory.Unconfirmed) {
        m_history.AddPending(m_player.Name().Value(), memory.Sending, ServerDateTime::UtcNow());
    }
    TimerWithFocus(kLookEach, kLookEach).Subscribe([this](std::int64_t) { LookForMore(); }).AddTo(m_opened);
    Timer(kTellEach, kTellEach)
        .Filter([this](std::int64_t) { return m_told == 0; })
        .Subscribe([this](std::int64_t) { TellWhatWasRead(); })
        .AddTo(m_opened);
}

void Chat::Close() {
    TellWhatWasRead();
    m_opened.Clear();
    m_loading.reset();
    m_loadingOlder = m_loadingNewer = {};
    m_key = {};
    m_inSight = m_seen = m_read = m_told = 0;
    m_isNearStart = false;
    m_history.Clear();
}

Observable<std::optional<Chat::Page>> Chat::Fetch(
    const ConversationKey& conversation, std::int64_t reference, std::int32_t offset, std::int32_t limit) {
    return FirstOrNone(m_conversations.FetchDirectConversationMessages(conversation, reference, offset, limit));
}

Observable<std::optional<Chat::Page>> Chat::FetchAround(const ConversationKey& conversation, std::int64_t reference) {
    return Fetch(conversation, reference, -kBefore, kAround);
}

void Chat::Add(const DirectConversationMessagesResult& page) {
    Memory& memory = m_memories[m_key];
    memory.Latest = std::max(memory.Latest, page.LatestMessageId.value_or(0));
    if (const std::int64_t id = memory.Unconfirmed ? Find(*memory.Unconfirmed, page) : 0; id > 0) {
        const Outgoing message = *std::exchange(memory.Unconfirmed, std::nullopt);
        if (!memory.Sending.empty()) {
            m_history.SetSent(id);
        } else if (const auto since = Since(message.Text, memory.Draft)) {
            // The message that seemed lost has arrived, so its text need not wait in the draft any more.
            Draft = *since;
        }
        KeepDrafts();
    }
    m_history.Add(page, m_player.PlayerId().Value());
}

/// The id of the latest message; 0 as long as nobody has written.
std::int64_t Chat::Latest() const {
    const auto memory = m_memories.find(m_key);
    const auto& listed = m_model.Shown.DirectMessage;
    return std::max(memory == m_memories.end() ? 0 : memory->second.Latest, listed ? listed->Id : 0);
}

Observable<SuccessOrError<>> Chat::Load() {
    const std::int64_t reference = m_model.Shown.FirstUnreadMessageId.value_or(Latest());
    if (reference == 0 || m_history.Newest() > 0) {
        return AtEndOfFrame<SuccessOrError<>>(Success());
    }
    if (!m_loading) {
        m_loading.emplace();
        LoadFirst(reference);
    }
    return *m_loading;
}

void Chat::LoadFirst(std::int64_t reference) {
    FetchAround(m_key, reference)
        .Subscribe([this, reference](const std::optional<Page>& page) {
            if (IsSuccess(page)) {
                const DirectConversationMessagesResult& first = page->Success();
                const std::int64_t place = first.FirstUnreadMessageId.value_or(first.LatestMessageId.value_or(0));
                const bool isThere = std::ranges::count(first.Results, place, &DirectConversationMessage::Id) > 0;
                // New messages have come since the conversation was listed, so it is read where they begin.
                if (place > 0 && place != reference && !isThere) {
                    LoadFirst(place);
                    return;
                }
                Add(first);
                m_seen = m_read = m_history.FirstUnread() ? *m_history.FirstUnread() - 1 : m_history.Newest();
            }
            const auto loading = *std::exchange(m_loading, std::nullopt);
            if (page) {
                loading.OnNext(page->IsSuccess() ? SuccessOrError<>(Success()) : page->Error());
            }
            loading.OnCompleted();
        })
        .AddTo(m_opened);
}

Observable<Unit> Chat::LoadNewest() {
    const Subject<Unit> loaded;
    FetchAround(m_key, Latest())
        .Subscribe([this, loaded](const std::optional<Page>& page) {
            if (IsSuccess(page) && !page->Success().Results.empty()) {
                m_loadingOlder = m_loadingNewer = {};
                m_history.DropPages();
                Add(page->Success());
                loaded.OnNext({});
            } else if (page && !page->IsSuccess()) {
                ShowProblem(page->LocalizedError());
            }
            loaded.OnCompleted();
        })
        .AddTo(m_opened);
    return loaded;
}

void Chat::LoadOlder() {
    if (!m_loadingOlder.IsDisposed() || !m_history.HasOlder()) {
        return;
    }
    m_loadingOlder = Fetch(m_key, m_history.Oldest(), -kPage, kPage).Subscribe([this](const std::optional<Page>& page) {
        if (IsSuccess(page)) {
            Add(page->Success());
            if (page->Success().Results.empty()) {
                m_history.SetFromStart();
            }
        }
    });
}

void Chat::LoadNewer() {
    if (!m_loadingNewer.IsDisposed() || m_history.Newest() == 0) {
        return;
    }
    m_loadingNewer = Fetch(m_key, m_history.Newest(), 1, kPage).Subscribe([this](const std::optional<Page>& page) {
        if (IsSuccess(page)) {
            Add(page->Success());
            if (page->Success().Results.empty()) {
                m_history.SetToEnd();
            }
        }
    });
}

void Chat::LookForMore() {
    if (m_history.Newest() > 0) {
        LoadNewer();
        if (m_isNearStart) {
            LoadOlder();
        }
    } else if (Latest() == 0 && m_model.HasStatistic(m_key)) {
        JoinConversation();
    } else {
        Load();
    }
}

/// The first message makes a conversation, of which only the server knows the rest.
void Chat::JoinConversation() {
    m_conversations.UpdateDirectConversations()
        .SubscribeOnce([this](const SuccessOrError<>&) {
            m_model.Shown = m_model.FindConversation(m_key).value_or(m_model.Shown);
            Load();
        })
        .AddTo(m_opened);
}

void Chat::SetSeen(std::int64_t messageId) {
    m_inSight = messageId;
    // Other messages may be missing above one that the player has just sent, so it does not count as seen.
    if (messageId <= m_history.Newest()) {
        m_seen = std::max(m_seen, messageId);
    }
}

std::int64_t Chat::UnseenCount() const {
    const std::int64_t loaded = m_history.CountAfter(m_seen);
    return m_history.HasNewer() ? std::max(loaded, m_model.UnreadOf(m_key)) : loaded;
}

void Chat::TellWhatWasRead() {
    SetSeen(m_inSight);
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
    const Outgoing message{m_key, Draft.Value(), Latest()};
    if (m_isSending.Value() || message.Text.empty()) {
        return;
    }
    m_memories[m_key].Sending = message.Text;
    m_memories[m_key].Unconfirmed = message;
    // What the player writes from now on is his next message.
    Draft = "";
    // If the app ends now, it has to know at its next start that the message may have arrived.
    m_file.Write();
    m_isSending = true;
    m_history.AddPending(m_player.Name().Value(), message.Text, ServerDateTime::UtcNow());
    using Response = SendDirectConversationMessageResponse;
    FirstOrNone(m_conversations.SendDirectConversationMessage(
                    m_key, message.Text, {m_player.PlayerId().Value(), message.After}))
        .Subscribe([this, message](const std::optional<Response>& response) {
            auto& unconfirmed = m_memories[message.To].Unconfirmed;
            if (unconfirmed != message) {
                // The message was found in the conversation before its answer came.
                EndSending(message);
                return;
            }
            if (IsSuccess(response)) {
                OnSent(message, response->Success().MessageId);
                return;
            }
            if (response && response->Get<General::Error>() == nullptr) {
                unconfirmed.reset();
            }
            OnRefused(message, response ? response->LocalizedError() : Localizable());
        })
        .AddTo(m_lifetime);
}

std::int64_t Chat::Find(const Outgoing& message, const DirectConversationMessagesResult& page) const {
    const auto found = std::ranges::find_if(page.Results, [&](const DirectConversationMessage& each) {
        return each.Id > message.After && each.From.Id == m_player.PlayerId().Value() &&
               IsAsWritten(each.Text, message.Text);
    });
    return found == page.Results.end() ? 0 : found->Id;
}

bool Chat::EndSending(const Outgoing& message) {
    m_memories[message.To].Sending.clear();
    const bool isShown = m_key == message.To;
    if (isShown) {
        m_isSending = false;
    }
    return isShown;
}

void Chat::LoadDrafts() {
    if (std::exchange(m_hasLoadedDrafts, true)) {
        return;
    }
    for (const ChatDraft& draft : m_file.All()) {
        Memory& memory = m_memories[draft.To()];
        memory.Draft = Join(memory.Draft, draft.Text);
        if (draft.SentAfter) {
            memory.Unconfirmed = Outgoing{draft.To(), draft.Text, *draft.SentAfter};
        }
    }
}

void Chat::KeepDrafts() {
    if (!m_hasLoadedDrafts) {
        return;
    }
    std::vector<ChatDraft> drafts;
    for (const auto& [key, memory] : m_memories) {
        const auto& sent = memory.Unconfirmed;
        std::string text = sent ? Join(memory.Sending, memory.Draft) : memory.Draft;
        if (const auto since = sent ? Since(sent->Text, text) : std::nullopt) {
            drafts.push_back({key.Type, key.Id, sent->Text, sent->After});
            text = *since;
        }
        if (!text.empty()) {
            drafts.push_back({key.Type, key.Id, text, std::nullopt});
        }
    }
    m_file.Store(std::move(drafts));
}

void Chat::OnSent(const Outgoing& message, std::int64_t id) {
    const bool isShown = EndSending(message);
    Memory& memory = m_memories[message.To];
    memory.Unconfirmed.reset();
    memory.Latest = std::max(memory.Latest, id);
    KeepDrafts();
    if (!isShown) {
        return;
    }
    m_history.SetSent(id);
    if (m_history.Newest() > 0) {
        LoadNewer();
    } else {
        JoinConversation();
    }
}

void Chat::OnRefused(const Outgoing& message, const Localizable& problem) {
    Memory& memory = m_memories[message.To];
    memory.Draft = Join(message.Text, memory.Draft);
    if (EndSending(message)) {
        m_history.DropPending();
        Draft = memory.Draft;
    }
    KeepDrafts();
    ShowProblem(problem);
}

}  // namespace zorna
