#pragma once

#include "core/collections/ValueList.h"
#include "core/results/Report.h"
#include "social/records/Buddies.h"
#include "social/records/BuddyErrors.h"

namespace zorna {

using BuddiesResponse =
    Report<ValueList<Buddy>, Buddies::ForbiddenError, Buddies::ListNotFoundError, RequiredLockError, General::Error>;

using BuddyRequestsResponse =
    Report<ValueList<BuddyRequest>, Buddies::ForbiddenError, RequiredLockError, General::Error>;

/// The result of sending or answering a buddy request, and of ignoring a player.
using BuddyRequestResponse = Report<Success, Buddies::ForbiddenError, Buddies::ResourceNotFoundError,
    Buddies::GamePlayError, RequiredLockError, General::Error>;

}  // namespace zorna
