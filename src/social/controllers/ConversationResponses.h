#pragma once

#include "core/results/Report.h"
#include "social/records/ConversationErrors.h"
#include "social/records/Conversations.h"

namespace zorna {

using SendDirectConversationMessageResponse =
    Report<SendDirectMessageResult, General::ForbiddenError, Conversations::ResourceNotFoundError,
        Conversations::GameplayError, RequiredLockError, Conversations::TooManyRequestsError, General::Error>;

using DirectConversationsMarkAsReadResponse = Report<Success, Conversations::GameplayError, General::Error>;

}  // namespace zorna
