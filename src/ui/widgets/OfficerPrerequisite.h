#pragma once

#include <algorithm>

#include "core/time/ServerDateTime.h"
#include "player/models/PlayerModel.h"

/// What a widget can ask for: an officer on duty.
namespace zorna::OfficerPrerequisite {

/// Also when none is asked for.
inline bool IsFulfilled(const PlayerModel& player, StaticOfficerType type) {
    const auto& record = player.Player().Value();
    const TimePoint now = ServerDateTime::UtcNow();
    return type == StaticOfficerType::None ||
           (record && std::ranges::any_of(record->Officers,
                          [&](const Officer& officer) { return officer.Type == type && officer.Expires > now; }));
}

}  // namespace zorna::OfficerPrerequisite
