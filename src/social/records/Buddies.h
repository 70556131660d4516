#pragma once

#include "api/records/PlayerActivity.h"
#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "core/enums/Players.h"
#include "core/enums/Unknown.h"
#include "player/records/StatusPlayer.h"
#include "social/records/Alliance.h"

namespace zorna {

/// A friend of the player.
struct Buddy {
    std::int64_t Id = 0;
    std::string Name;
    std::optional<zorna::Alliance> Alliance;
    HPRankType RankId = kUnknown<HPRankType>;
    /// Negative when the position is not known.
    std::int64_t HighscorePosition = -1;
    /// The buddy's home planet.
    std::optional<BasicSpaceObject> SpaceObject;
    std::vector<OccupierStatusType> Status;
    std::optional<General::Activity> Activity;
    bool operator==(const Buddy&) const = default;
};
template <>
const RecordTable& Wire<Buddy>();

/// The other player of a request: its receiver or its sender.
struct RequestPlayer : StatusPlayer {
    std::optional<General::Activity> Activity;
    std::int64_t HighscorePosition = 0;
    bool operator==(const RequestPlayer&) const = default;
};

enum class BuddyRequestAction : std::uint8_t { Withdraw, Accept, Decline, Report, Unknown };
template <>
const EnumTable& TableOf<BuddyRequestAction>();

/// Somebody's wish to be a buddy, as long as it has no answer.
struct BuddyRequest {
    std::int64_t Id = 0;
    RequestPlayer Player;
    BuddyRequestType Type = BuddyRequestType::Unknown;
    std::string Text;
    TimePoint Time;
    bool IsRead = false;
    /// What the player can do with the request.
    std::vector<BuddyRequestAction> Actions;

    /// Leaves out text and date, which never change.
    bool operator==(const BuddyRequest& other) const;
};
template <>
const RecordTable& Wire<BuddyRequest>();

}  // namespace zorna
