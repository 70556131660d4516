#pragma once

#include "core/enums/Unknown.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Where the player is in the message centre. It stays when its screens are left.
struct MessageViewArguments {
    static constexpr std::int64_t kNoMessage = -1;

    zorna::NewsFeedType NewsFeedType = kUnknown<zorna::NewsFeedType>;
    ReactiveProperty<MessageCategoryType> CategoryType{kUnknown<MessageCategoryType>};
    /// The id of the open message.
    ReactiveProperty<std::int64_t> MessageId{kNoMessage};
    /// The category in which it was opened.
    MessageCategoryType CategoryOfMessage = kUnknown<MessageCategoryType>;
    ReactiveProperty<std::int32_t> CurrentPage{1};
    std::int32_t Pages = 1;
    ReactiveProperty<bool> ShowTrashed;
};

}  // namespace zorna
