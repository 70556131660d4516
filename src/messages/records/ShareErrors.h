#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/enums/Enumeration.h"

namespace zorna {

/// Why a report cannot be shared.
namespace Share {

enum class ErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    MessageTypeCanNotBeShared,
    AllianceRankNoMembers,
    PlayerNotInAlliance,
    AllianceRankOnlyMember,
    AllianceOnlyMember,
    MessageShareNotBuddies,
};

/// What does not exist any more.
enum class ResourceType { Unknown, Player, Message };

}  // namespace Share

template <>
const EnumTable& TableOf<Share::ErrorType>();
template <>
const EnumTable& TableOf<Share::ResourceType>();

namespace Share {

struct NamedPlayer {
    std::string Type;
    std::int64_t Id = 0;
    bool operator==(const NamedPlayer&) const = default;
};

struct GamePlayError : EnumError<ErrorType> {
    /// The players because of whom the report cannot be shared.
    std::vector<NamedPlayer> Players;
    bool operator==(const GamePlayError&) const = default;
};

struct ResourceNotFoundError : StatusError<404> {
    ResourceType Resource = ResourceType::Unknown;

    Localizable LocalizedError() const { return {GetLocaKey(Resource)}; }
    bool operator==(const ResourceNotFoundError&) const = default;
};

}  // namespace Share

template <>
const RecordTable& Wire<Share::GamePlayError>();
template <>
const RecordTable& Wire<Share::ResourceNotFoundError>();

}  // namespace zorna
