#pragma once

#include "core/enums/Officers.h"
#include "player/models/PlayerModel.h"

/// What a widget can ask for: an officer on duty.
namespace zorna::OfficerPrerequisite {

/// Also when none is asked for.
inline bool IsFulfilled(const PlayerModel& player, StaticOfficerType type) {
    const auto& record = player.Player().Value();
    return type == StaticOfficerType::None || (record && HasOfficer(record->Officers, type));
}

}  // namespace zorna::OfficerPrerequisite
