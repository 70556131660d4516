#pragma once

#include "api/records/PlayerName.h"
#include "core/time/Clock.h"
#include "player/records/Highscore.h"
#include "social/records/AllianceDetailed.h"

namespace zorna {

enum class AllianceClass : std::uint8_t;

/// The alliance of a player, as every answer names it.
struct Alliance {
    std::int64_t Id = 0;
    std::string Tag;
    AllianceClass ClassId{};
    PlayerName Name;
    bool operator==(const Alliance&) const = default;
};
template <>
const RecordTable& Wire<Alliance>();

/// The alliance that a player has applied to.
struct MinimalAlliance : AllianceDetailed {
    std::optional<ShortResult> Highscore;
    std::string ExternalUrl;
    bool operator==(const MinimalAlliance&) const = default;
};

/// The player's own application that no alliance has answered yet.
struct Application {
    TimePoint CreationDate;
    std::string Text;
    MinimalAlliance Alliance;
    bool operator==(const Application&) const = default;
};
template <>
const RecordTable& Wire<Application>();

}  // namespace zorna
