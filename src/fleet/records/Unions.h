#pragma once

#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "core/json/TimeForms.h"
#include "social/records/AllianceDetailed.h"

namespace zorna {

enum class OccupierStatusType : std::uint8_t;
namespace Unions {

struct Member {
    std::int64_t Id = 0;
    std::string Name;
    bool operator==(const Member&) const = default;
};

struct Owner {
    std::int64_t Id = 0;
    std::string Name;
    bool operator==(const Owner&) const = default;
};

/// Whom the target belongs to.
struct Player {
    std::int64_t Id = 0;
    std::string Name;
    std::optional<AllianceDetailed> Alliance;
    std::string RankId;
    std::vector<OccupierStatusType> Status;
    std::int64_t HighscorePosition = 0;
    bool operator==(const Player&) const = default;
};

/// The planet or moon that is attacked.
struct Target : BasicSpaceObject {
    Unions::Player Player;
    bool operator==(const Target&) const = default;
};

}  // namespace Unions

/// A union that the player has founded.
struct OwnedUnion {
    std::int64_t Id = 0;
    std::string Name;
    std::vector<Unions::Member> Members;
    bool operator==(const OwnedUnion&) const = default;
};

/// A union that the player may join.
struct UnionInvitation {
    std::int64_t Id = 0;
    std::string Name;
    Unions::Owner Owner;
    TimePoint ArrivalTime;
    Unions::Target Target;
    bool operator==(const UnionInvitation&) const = default;
};
using UnionInvitations = std::vector<UnionInvitation>;

template <>
const RecordTable& Wire<Unions::Member>();
template <>
const RecordTable& Wire<Unions::Owner>();
template <>
const RecordTable& Wire<Unions::Player>();
template <>
const RecordTable& Wire<Unions::Target>();
template <>
const RecordTable& Wire<OwnedUnion>();
template <>
const RecordTable& Wire<UnionInvitation>();

}  // namespace zorna
