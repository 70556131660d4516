#pragma once

#include "core/enums/Unknown.h"
#include "social/records/Alliance.h"

namespace zorna {

enum class OccupierStatusType : std::uint8_t;
enum class OccupierType : std::uint8_t;

/// Whose position it is.
struct Occupier {
    zorna::OccupierType OccupierType{};
    std::int64_t OccupierId = 0;
    /// The player's id in the lobby; may be empty.
    std::string OccupierPlatformUserId;
    std::string OccupierName;
    std::vector<std::string> OccupierActions;
    std::optional<Alliance> OccupierAlliance;
    HPRankType OccupierRank = kUnknown<HPRankType>;
    std::int64_t OccupierHighscorePosition = 0;
    std::vector<OccupierStatusType> OccupierStatus;

    bool Is(OccupierStatusType status) const;
    bool operator==(const Occupier&) const = default;
};
template <>
const RecordTable& Wire<Occupier>();

}  // namespace zorna
