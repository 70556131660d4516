#pragma once

#include "core/json/TextOrForm.h"

namespace zorna {

/// How much of a category of messages, or of a conversation, is new.
struct UnreadCount {
    std::int64_t Id = 0;
    std::int64_t Unread = 0;
    bool operator==(const UnreadCount&) const = default;
};
template <>
const RecordTable& Wire<UnreadCount>();

}  // namespace zorna
