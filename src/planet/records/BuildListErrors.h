#pragma once

#include "api/responses/ErrorBodies.h"
#include "planet/records/BuildList.h"

namespace zorna {

enum class ResourceType;

enum class BuildListErrorType {
    Unknown,
    InvalidApiSecurityToken,
    MissingResources,
    ServiceError,
    NoMissileSelected,
    NotEnoughMissilesToDemolish,
    LifeformTechnologyNotSelected,
    LifeformTechnologyTreeLocked,
    WrongCharacterClass,
    WrongSpaceObjectType,
    MissingPrerequisites,
    MissileCapacity,
    PriceChanged,
    PurchasableLimitExceeded,
    NotBuyableQueueBusy,
    NotBuyableEnoughResources,
    NotEnoughFields,
    NotDemolishableMissileSiloOccupied,
    NotDemolishableLowestLevelReached,
    FleetOccupied,
    TechnologyTypeMismatch,
    QueueFull,
    ConstructionInProgress,
    TechnologyBuildLimit,
    BuildingIsBusy,
    TechnologyNotDemolishable,
    LifeformRequired,
    TechnologyBuildListActionInProgress,
};
template <>
const EnumTable& TableOf<BuildListErrorType>();

struct MissingResource {
    ResourceType Resource{};
    bool operator==(const MissingResource&) const = default;
};
template <>
const RecordTable& Wire<MissingResource>();

/// The rules of the game refuse a command.
struct BuildList::GamePlayError : EnumError<BuildListErrorType> {
    enum class BuildListTypes { Unknown, Construction, Production, Research };
    enum class ActionTypes { Unknown, Upgrade, Demolish };

    std::vector<MissingResource> MissingResources;
    std::int64_t TechnologyId = 0;
    BuildListTypes BuildListType = BuildListTypes::Unknown;
    ActionTypes Action = ActionTypes::Unknown;
    /// The limit that was exceeded.
    std::int64_t Limit = 0;
    std::int64_t LifeformId = 0;

    /// Names the resources that are missing.
    Localizable LocalizedError() const;
    bool operator==(const GamePlayError&) const = default;
};
template <>
const EnumTable& TableOf<BuildList::GamePlayError::BuildListTypes>();
template <>
const EnumTable& TableOf<BuildList::GamePlayError::ActionTypes>();
template <>
const RecordTable& Wire<BuildList::GamePlayError>();

/// The queue or the entry that the command names does not exist any more.
struct BuildList::ResourceNotFoundError : StatusError<404> {
    enum class ResourceType { Unknown, BuildList, BuildListEntry };

    ResourceType Resource = ResourceType::Unknown;

    Localizable LocalizedError() const;
    bool operator==(const ResourceNotFoundError&) const = default;
};
template <>
const EnumTable& TableOf<BuildList::ResourceNotFoundError::ResourceType>();
template <>
const RecordTable& Wire<BuildList::ResourceNotFoundError>();

}  // namespace zorna
