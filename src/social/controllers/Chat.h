#pragma once

#include <map>

#include "core/streams/ReactiveProperty.h"
#include "social/controllers/ConversationResponses.h"
#include "social/models/ChatHistory.h"

namespace zorna {

class ConversationController;
class ConversationModel;
class PlayerModel;

/// The conversation that the player looks at: it brings the messages around him, tells the server what he has read and
/// sends what he writes. Sending goes on when he leaves, and what was refused is still there when he comes back.
class Chat final {
public:
    Chat(ConversationController& conversations, ConversationModel& model, const PlayerModel& player);

    /// Begins anew with the conversation that the model shows.
    void Open();
    void Close();

    /// The first messages, around the first that is new. Later ones come by themselves.
    Observable<SuccessOrError<>> Load();
    /// Where there is more beyond an end that the player comes near, it is loaded.
    void SetPlace(bool isNearStart, bool isNearEnd);
    /// Whether newer messages are there that have not come yet.
    bool HasNewer() const { return m_hasNewer; }

    /// The player has seen all messages up to this one.
    void SetSeen(std::int64_t messageId);
    std::int64_t UnseenCount() const { return m_history.CountAfter(m_seen); }

    /// What the player has written and not sent yet. Each conversation has its own.
    ReactiveProperty<std::string> Draft;
    void Send();
    const ReactiveProperty<bool>& IsSending() const { return m_isSending; }

    const ChatHistory& History() const { return m_history; }

private:
    struct Outgoing {
        ConversationKey To;
        std::string Text;
        /// The newest message before it.
        std::int64_t After;
    };
    using Page = SuccessOrError<DirectConversationMessagesResult>;

    template <class F>
    void Fetch(std::int64_t reference, std::int32_t offset, std::int32_t limit, F onEnded);
    void LoadOlder();
    void LoadNewer();
    void LookForMore();
    void JoinConversation();
    void TellWhatWasRead();

    void AskWhetherItCame(const Outgoing& message, const Localizable& problem);
    void OnSent(const Outgoing& message, std::int64_t id);
    void OnRefused(const Outgoing& message, const Localizable& problem);
    /// Whether the player still looks at the conversation.
    bool EndSending(const Outgoing& message);

    ConversationController& m_conversations;
    ConversationModel& m_model;
    const PlayerModel& m_player;

    ChatHistory m_history;
    ConversationKey m_key;
    /// The message around which the first ones are loaded; 0 as long as nobody has written.
    std::int64_t m_reference = 0;
    std::int64_t m_seen = 0;
    /// What the server knows of that, and what it is being told.
    std::int64_t m_read = 0;
    std::int64_t m_told = 0;
    bool m_isNearStart = false;
    bool m_hasNewer = false;
    bool m_isLoadingOlder = false;
    bool m_isLoadingNewer = false;

    std::map<ConversationKey, std::string> m_drafts;
    std::map<ConversationKey, std::string> m_sending;
    ReactiveProperty<bool> m_isSending;
    /// While the conversation is open.
    Lifetime m_opened;
    Lifetime m_lifetime;
};

}  // namespace zorna
