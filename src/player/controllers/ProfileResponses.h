#pragma once

#include "player/controllers/PlayerUpdateResponse.h"
#include "player/records/PlayerProfile.h"

namespace zorna {

using PlayerProfileResponse = Report<PlayerProfile, Profile::GameplayError, General::Error>;
using PlayerTitleSaveResponse = Report<Success, Profile::GameplayError, General::Error>;

}  // namespace zorna
