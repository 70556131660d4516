#pragma once

#include "api/records/PlayerActivity.h"
#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "player/records/StatusPlayer.h"

namespace zorna {

/// What the player may do with a member.
enum class MemberAction { None, ChangeRank, KickMember, Message };
template <>
const EnumTable& TableOf<MemberAction>();

/// Somebody who belongs to the player's alliance.
struct AllianceMember {
    StatusPlayer Player;
    std::int64_t RankId = 0;
    std::optional<ShortResult> Highscore;
    /// The home planet of the member.
    std::optional<BasicSpaceObject> SpaceObject;
    TimePoint TimeJoined;
    /// When the member was last active; nothing when the player may not see that.
    std::optional<General::Activity> Activity;
    /// Actions that this version does not know are `None`.
    std::vector<MemberAction> Actions;

    bool Can(MemberAction action) const;
    bool operator==(const AllianceMember&) const = default;
};
template <>
const RecordTable& Wire<AllianceMember>();
using AllianceMembers = std::vector<AllianceMember>;
bool HasRank(const AllianceMembers& members, std::int64_t playerId, std::int64_t rankId);

}  // namespace zorna
