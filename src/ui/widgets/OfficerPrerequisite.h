#pragma once

#include "core/enums/Officers.h"
#include "player/models/PlayerModel.h"

/// What a widget can require: an officer on duty.
namespace zorna::OfficerPrerequisite {

/// Whether the officer is on duty; true also when none is required.
inline bool IsFulfilled(const PlayerModel& player, StaticOfficerType type) {
    const auto& record = player.Player().Value();
    return type == StaticOfficerType::None || (record && HasOfficer(record->Officers, type));
}

}  // namespace zorna::OfficerPrerequisite
