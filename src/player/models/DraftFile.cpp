#include "player/models/DraftFile.h"

#include "player/models/PlayerModel.h"

namespace zorna {

std::string AccountOf(const PlayerModel& player) {
    const auto& known = player.Player().Value();
    return known ? known->PlatformAccountId : std::string();
}

}  // namespace zorna
