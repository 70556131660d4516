#pragma once

#include "api/records/PlayerName.h"
#include "player/records/Highscore.h"
#include "social/records/AllianceDetailed.h"

namespace zorna {

enum class OccupierStatusType : std::uint8_t;

enum class PlayerType { Unknown, Player, Npc };
template <>
const EnumTable& TableOf<PlayerType>();

/// Another player with all that marks him, as messages and member lists have it.
struct StatusPlayer {
    PlayerType Type = PlayerType::Unknown;
    std::int64_t Id = 0;
    std::int64_t ClassId = 0;
    std::optional<zorna::Highscore> Highscore;
    std::optional<AllianceDetailed> Alliance;
    std::string RankId;
    std::vector<OccupierStatusType> Status;
    PlayerName Name;

    const std::string& ToString() const { return Name.NameWithoutFlag(); }
    bool operator==(const StatusPlayer& other) const;
};
template <>
const RecordTable& Wire<StatusPlayer>();

}  // namespace zorna
