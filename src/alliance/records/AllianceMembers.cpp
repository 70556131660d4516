#include "alliance/records/AllianceMembers.h"

#include <algorithm>

#include "core/enums/EnumTable.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

template <>
const EnumTable& TableOf<MemberAction>() {
    using enum MemberAction;
    static const EnumTable table(
        None, {{None, "None"}, {ChangeRank, "ChangeRank"}, {KickMember, "KickMember"}, {Message, "Message"}});
    return table;
}

template <>
const RecordTable& Wire<AllianceMember>() {
    using T = AllianceMember;
    static const RecordTable table = TableFor<T>({
        {"player", &T::Player},
        {"rankId", &T::RankId},
        {"highscore", &T::Highscore},
        {"spaceObject", &T::SpaceObject},
        {"timeJoined", &T::TimeJoined, UnixTime()},
        {"activity", &T::Activity},
        {"actions", &T::Actions},
    });
    return table;
}

bool AllianceMember::Can(MemberAction action) const { return std::ranges::find(Actions, action) != Actions.end(); }

bool HasRank(const AllianceMembers& members, std::int64_t playerId, std::int64_t rankId) {
    return std::ranges::any_of(
        members, [=](const AllianceMember& member) { return member.Player.Id == playerId && member.RankId == rankId; });
}

}  // namespace zorna
