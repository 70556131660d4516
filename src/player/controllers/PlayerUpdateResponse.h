#pragma once

#include "core/results/Report.h"
#include "player/records/PlayerErrors.h"

namespace zorna {

/// How a change of the player's own record went.
struct PlayerUpdateResponse : Report<Success, PlayerError::GameplayError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
