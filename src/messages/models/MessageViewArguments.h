#pragma once

#include "core/enums/Messages.h"
#include "core/enums/NewsFeedType.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Where the player is in the message centre. It stays when its screens are left.
struct MessageViewArguments {
    static constexpr std::int64_t kNoMessage = -1;

    zorna::NewsFeedType NewsFeedType = zorna::NewsFeedType::Unknown;
    ReactiveProperty<MessageCategoryType> CategoryType{MessageCategoryType::Unknown};
    /// The one that is open.
    ReactiveProperty<std::int64_t> MessageId{kNoMessage};
    ReactiveProperty<std::int32_t> CurrentPage{1};
    std::int32_t Pages = 1;
    ReactiveProperty<bool> ShowTrashed;
};

}  // namespace zorna
