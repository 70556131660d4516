#pragma once

#include "core/results/Report.h"
#include "player/records/PlayerErrors.h"
#include "player/records/PlayerProfile.h"

namespace zorna {

using PlayerProfileResponse = Report<PlayerProfile, Profile::GameplayError, General::Error>;
using PlayerTitleSaveResponse = Report<Success, Profile::GameplayError, General::Error>;
using PlayerUpdateResponse = Report<Success, PlayerError::GameplayError, General::Error>;

}  // namespace zorna
