#pragma once

#include "core/results/Report.h"
#include "messages/records/Messages.h"
#include "messages/records/ShareErrors.h"

namespace zorna {

struct PlayerMessagesResponse : Report<Messages, Messages::GameplayError, General::Error> {
    using Report::Report;
};

struct TrashMessagesResponse : Report<Success, Messages::GameplayError, General::Error> {
    using Report::Report;
};

struct ShareMessageResponse : Report<Success, General::ForbiddenError, Share::ResourceNotFoundError,
                                  Share::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
