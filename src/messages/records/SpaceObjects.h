#pragma once

#include "core/json/WhatFits.h"
#include "core/values/Coordinate.h"
#include "player/records/StatusPlayer.h"
#include "social/records/Alliance.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

class ILocalizationProvider;

/// The owner of a planet, moon or debris field.
struct SpaceObjectOwner {
    PlayerType Type = PlayerType::Unknown;
    std::int64_t Id = 0;
    std::string Name;
    std::string RankId;
    std::optional<zorna::Alliance> Alliance;
    std::vector<OccupierStatusType> Status;
    std::int32_t ClassId = 0;
    bool operator==(const SpaceObjectOwner&) const = default;
};
template <>
struct JsonForm<SpaceObjectOwner> : WhatFits<SpaceObjectOwner> {};

/// A place as reports name it.
struct ResultSpaceObject {
    std::string Name;
    SpaceObjectType Type{};
    std::optional<Coordinate> Coordinates;

    /// The name, or words for one that has none.
    std::string LocalizedName(const ILocalizationProvider& texts) const;
    bool operator==(const ResultSpaceObject&) const = default;
};
template <>
const RecordTable& Wire<ResultSpaceObject>();
template <>
struct JsonForm<ResultSpaceObject> : WhatFits<ResultSpaceObject> {};

struct MessageBodySpaceObject : ResultSpaceObject {
    /// How many minutes ago the owner was last seen there; 0 when that is not known.
    std::int32_t Activity = 0;
    std::optional<SpaceObjectOwner> Owner;

    /// The name of the owner; empty when there is none.
    const std::string& OwnerName() const;
    bool operator==(const MessageBodySpaceObject&) const = default;
};
template <>
const RecordTable& Wire<MessageBodySpaceObject>();
template <>
struct JsonForm<MessageBodySpaceObject> : WhatFits<MessageBodySpaceObject> {};

}  // namespace zorna
