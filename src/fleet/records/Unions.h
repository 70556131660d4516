#pragma once

#include "api/records/spaceobjects/BasicSpaceObject.h"

namespace zorna {

/// The fleets of several players that fly together.
struct Union {
    std::int64_t Id = 0;
    /// Whether the player founded it, and whether a fleet of theirs flies with it.
    bool Owner = false;
    bool Member = false;
    bool operator==(const Union&) const = default;
};

namespace Unions {

struct Member {
    std::int64_t Id = 0;
    std::string Name;
    bool operator==(const Member&) const = default;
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
    /// The planet or moon that is attacked.
    BasicSpaceObject Target;
    bool operator==(const UnionInvitation&) const = default;
};
using UnionInvitations = std::vector<UnionInvitation>;

template <>
const RecordTable& Wire<Union>();
template <>
const RecordTable& Wire<Unions::Member>();
template <>
const RecordTable& Wire<OwnedUnion>();
template <>
const RecordTable& Wire<UnionInvitation>();

}  // namespace zorna
