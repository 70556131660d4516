#pragma once

#include "core/collections/ValueList.h"
#include "core/results/Report.h"
#include "social/records/Buddies.h"
#include "social/records/BuddyErrors.h"

namespace zorna {

struct BuddiesResponse
    : Report<ValueList<Buddy>, Buddies::ForbiddenError, Buddies::ListNotFoundError, RequiredLockError, General::Error> {
    using Report::Report;
};

struct BuddyRequestsResponse
    : Report<ValueList<BuddyRequest>, Buddies::ForbiddenError, RequiredLockError, General::Error> {
    using Report::Report;
};

/// How a request, an answer to one, or the wish not to hear somebody went.
struct BuddyRequestResponse : Report<Success, Buddies::ForbiddenError, Buddies::ResourceNotFoundError,
                                  Buddies::GamePlayError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
