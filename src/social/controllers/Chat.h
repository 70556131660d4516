#pragma once

#include <map>

#include "core/streams/ReactiveProperty.h"
#include "player/models/DraftFile.h"
#include "social/controllers/ConversationResponses.h"
#include "social/models/ChatHistory.h"
#include "social/records/ChatDraft.h"

namespace zorna {

class ConversationController;
class ConversationModel;

/// The conversation that the player looks at: it brings the messages around him, tells the server what he has read and
/// sends what he writes. Sending goes on when he leaves, and what was refused is still there when he comes back.
class Chat final {
public:
    Chat(ConversationController& conversations, ConversationModel& model, const PlayerModel& player);

    /// Begins anew with the conversation that the model shows.
    void Open();
    void Close();

    /// Loads the first messages, around the first unread one. Later ones come by themselves.
    Observable<SuccessOrError<>> Load();
    /// While the player is near the first of the loaded messages, each look brings older ones, too.
    void SetNearStart(bool isNearStart) { m_isNearStart = isNearStart; }
    /// Replaces the loaded messages by the latest ones, and tells when they have come.
    Observable<Unit> LoadNewest();

    /// The lowest message in sight.
    void SetSeen(std::int64_t messageId);
    bool HasSeen(std::int64_t messageId) const { return messageId <= m_seen; }
    /// How many messages of others stand below the last that the player has seen, also those that are not loaded yet.
    std::int64_t UnseenCount() const;

    /// What the player has written and not sent yet. Each conversation has its own, which outlives the app.
    ReactiveProperty<std::string> Draft;
    void Send();
    const ReactiveProperty<bool>& IsSending() const { return m_isSending; }

    const ChatHistory& History() const { return m_history; }

private:
    struct Outgoing {
        ConversationKey To;
        std::string Text;
        /// The latest message that was known when this one was sent.
        std::int64_t After;
        bool operator==(const Outgoing&) const = default;
    };
    /// What is kept of a conversation when the player leaves it.
    struct Memory {
        std::string Draft;
        /// The text that is being sent, until its answer comes.
        std::string Sending;
        /// The last message that was sent, until it is known whether it came.
        std::optional<Outgoing> Unconfirmed;
        std::int64_t Latest = 0;
    };
    using Page = SuccessOrError<DirectConversationMessagesResult>;

    Observable<std::optional<Page>> Fetch(
        const ConversationKey& conversation, std::int64_t reference, std::int32_t offset, std::int32_t limit);
    Observable<std::optional<Page>> FetchAround(const ConversationKey& conversation, std::int64_t reference);
    void Add(const DirectConversationMessagesResult& page);
    std::int64_t Latest() const;
    void LoadFirst(std::int64_t reference);
    void LoadOlder();
    void LoadNewer();
    void LookForMore();
    void JoinConversation();
    void TellWhatWasRead();

    /// The id that the message has on this page; 0 when it is not there.
    std::int64_t Find(const Outgoing& message, const DirectConversationMessagesResult& page) const;
    void OnSent(const Outgoing& message, std::int64_t id);
    void OnRefused(const Outgoing& message, const Localizable& problem);
    /// False when the player has left the conversation meanwhile.
    bool EndSending(const Outgoing& message);
    /// Reads the drafts of this player from the device, once he is known.
    void LoadDrafts();
    void KeepDrafts();

    ConversationController& m_conversations;
    ConversationModel& m_model;
    const PlayerModel& m_player;

    ChatHistory m_history;
    ConversationKey m_key;
    std::int64_t m_inSight = 0;
    std::int64_t m_seen = 0;
    /// The last message that the server knows to be read, and the one that it is being told of.
    std::int64_t m_read = 0;
    std::int64_t m_told = 0;
    bool m_isNearStart = false;

    std::map<ConversationKey, Memory> m_memories;
    DraftFile<ChatDraft> m_file;
    bool m_hasLoadedDrafts = false;
    ReactiveProperty<bool> m_isSending;
    /// While the first messages are being loaded.
    std::optional<Subject<SuccessOrError<>>> m_loading;
    Subscription m_loadingOlder;
    Subscription m_loadingNewer;
    /// What goes on only while the conversation is open.
    Lifetime m_opened;
    Lifetime m_lifetime;
};

}  // namespace zorna
