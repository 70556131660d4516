#pragma once

#include "core/results/Report.h"
#include "social/records/ConversationErrors.h"
#include "social/records/Conversations.h"

namespace zorna {

struct SendDirectConversationMessageResponse
    : Report<SendDirectMessageResult, General::ForbiddenError, Conversations::ResourceNotFoundError,
          Conversations::GameplayError, RequiredLockError, Conversations::TooManyRequestsError, General::Error> {
    using Report::Report;
};

struct DirectConversationsMarkAsReadResponse : Report<Success, Conversations::GameplayError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
