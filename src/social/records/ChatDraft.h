#pragma once

#include "social/records/Conversations.h"

namespace zorna {

/// What the player has begun to write in a conversation, or a message of his that may still be on its way.
struct ChatDraft {
    ConversationType Type{};
    std::int64_t Id = 0;
    std::string Text;
    /// Set while nobody knows whether the text was sent: the latest message that was known before.
    std::optional<std::int64_t> SentAfter;

    ConversationKey To() const { return {Type, Id}; }
    bool operator==(const ChatDraft&) const = default;
};
template <>
const RecordTable& Wire<ChatDraft>();

}  // namespace zorna
