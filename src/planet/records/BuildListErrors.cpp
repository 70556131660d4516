#include "planet/records/BuildListErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/collections/Texts.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Resources.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<BuildListErrorType>() {
    using enum BuildListErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN"}},
            {MissingResources, "MissingResources",
                {.wire = "MISSING_RESOURCES", .locaKey = "Error.BuildList.MissingResources"}},
            {ServiceError, "ServiceError", kShownServiceError},
            {NoMissileSelected, "NoMissileSelected",
                {.wire = "NO_MISSILE_SELECTED", .locaKey = "LOCA_GALAXY_ERROR_MISSILES"}},
            {NotEnoughMissilesToDemolish, "NotEnoughMissilesToDemolish",
                {.wire = "NOT_ENOUGH_MISSILES_TO_DEMOLISH", .locaKey = "LOCA_GALAXY_ERROR_NO_MISSILES"}},
            {LifeformTechnologyNotSelected, "LifeformTechnologyNotSelected",
                {.wire = "LIFEFORM_TECHNOLOGY_NOT_SELECTED", .locaKey = "LOCA_BUILDLIST_NOLIFEFORM"}},
            {LifeformTechnologyTreeLocked, "LifeformTechnologyTreeLocked",
                {.wire = "LIFEFORM_TECHNOLOGY_TREE_LOCKED", .locaKey = "LOCA_LIFEFORM_TECH_TREE_LOCKED"}},
            {WrongCharacterClass, "WrongCharacterClass",
                {.wire = "WRONG_CHARACTER_CLASS", .locaKey = "LOCA_CHARACTER_CLASS_ERROR_INVALID_CHARACTER_CLASS"}},
            {WrongSpaceObjectType, "WrongSpaceObjectType",
                {.wire = "WRONG_SPACE_OBJECT_TYPE", .locaKey = "LOCA_BUILDLIST_MSG_LIST_PLANET"}},
            {MissingPrerequisites, "MissingPrerequisites",
                {.wire = "MISSING_PREREQUISITES", .locaKey = "LOCA_BUILDLIST_MSG_NO_CONDITIONS"}},
            {MissileCapacity, "MissileCapacity",
                {.wire = "MISSILE_CAPACITY", .locaKey = "LOCA_GALAXY_NUMBER_OF_MISSILES"}},
            {PriceChanged, "PriceChanged", {.wire = "PRICE_CHANGED", .locaKey = "Error.BuildList.PriceChanged"}},
            {PurchasableLimitExceeded, "PurchasableLimitExceeded",
                {.wire = "PURCHASABLE_LIMIT_EXCEEDED", .locaKey = "Error.BuildList.PurchasableLimitExceeded"}},
            {NotBuyableQueueBusy, "NotBuyableQueueBusy",
                {.wire = "NOT_BUYABLE_QUEUE_BUSY", .locaKey = "LOCA_ALL_BUILDLIST_FULL"}},
            {NotBuyableEnoughResources, "NotBuyableEnoughResources",
                {.wire = "NOT_BUYABLE_ENOUGH_RESOURCES", .locaKey = "NOT_BUYABLE_ENOUGH_RESOURCES"}},
            {NotEnoughFields, "NotEnoughFields",
                {.wire = "NOT_ENOUGH_FIELDS", .locaKey = "Error.BuildList.NotEnoughFields"}},
            {NotDemolishableMissileSiloOccupied, "NotDemolishableMissileSiloOccupied",
                {.wire = "NOT_DEMOLISHABLE_MISSILE_SILO_OCCUPIED",
                    .locaKey = "LOCA_ERROR_ROCKETSILO_DESTROY_IN_BUILDLIST"}},
            {NotDemolishableLowestLevelReached, "NotDemolishableLowestLevelReached",
                {.wire = "NOT_DEMOLISHABLE_LOWEST_LEVEL_REACHED",
                    .locaKey = "Error.BuildList.NotDemolishableLowestLevelReached"}},
            {FleetOccupied, "FleetOccupied", {.wire = "FLEET_OCCUPIED", .locaKey = "Error.BuildList.FleetOccupied"}},
            {TechnologyTypeMismatch, "TechnologyTypeMismatch",
                {.wire = "TECHNOLOGY_TYPE_MISMATCH", .locaKey = "Error.BuildList.TechnologyTypeMismatch"}},
            {QueueFull, "QueueFull", {.wire = "QUEUE_FULL", .locaKey = "LOCA_ALL_BUILDLIST_FULL"}},
            {ConstructionInProgress, "ConstructionInProgress",
                {.wire = "CONSTRUCTION_IN_PROGRESS", .locaKey = "Error.BuildList.ConstructionInProgress"}},
            {TechnologyBuildLimit, "TechnologyBuildLimit",
                {.wire = "TECHNOLOGY_BUILD_LIMIT", .locaKey = "Error.BuildList.TechnologyBuildLimit"}},
            {BuildingIsBusy, "BuildingIsBusy",
                {.wire = "BUILDING_IS_BUSY", .locaKey = "Error.BuildList.BuildingIsBusy"}},
            {TechnologyNotDemolishable, "TechnologyNotDemolishable",
                {.wire = "TECHNOLOGY_NOT_DEMOLISHABLE", .locaKey = "Error.BuildList.TechnologyNotDemolishable"}},
            {LifeformRequired, "LifeformRequired",
                {.wire = "LIFEFORM_REQUIRED", .locaKey = "Error.BuildList.LifeformRequired"}},
            {TechnologyBuildListActionInProgress, "TechnologyBuildListActionInProgress",
                {.wire = "TECHNOLOGY_BUILD_LIST_ACTION_IN_PROGRESS",
                    .locaKey = "Error.BuildList.TechnologyBuildListActionInProgress"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<BuildList::GamePlayError::BuildListTypes>() {
    using enum BuildList::GamePlayError::BuildListTypes;
    static const EnumTable table(Unknown,
        {{Unknown, "Unknown"}, {Construction, "Construction"}, {Production, "Production"}, {Research, "Research"}});
    return table;
}

template <>
const EnumTable& TableOf<BuildList::GamePlayError::ActionTypes>() {
    using enum BuildList::GamePlayError::ActionTypes;
    static const EnumTable table(Unknown, {{Unknown, "Unknown"}, {Upgrade, "Upgrade"}, {Demolish, "Demolish"}});
    return table;
}

template <>
const EnumTable& TableOf<BuildList::ResourceNotFoundError::ResourceType>() {
    using enum BuildList::ResourceNotFoundError::ResourceType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {BuildList, "BuildList", {.wire = "buildList", .locaKey = "Error.BuildList.BuildList"}},
            {BuildListEntry, "BuildListEntry", {.wire = "buildListEntry", .locaKey = "Error.BuildList.BuildListEntry"}},
        });
    return table;
}

Localizable BuildList::GamePlayError::LocalizedError() const {
    if (Error() != BuildListErrorType::MissingResources) {
        return EnumError::LocalizedError();
    }
    std::vector<std::string> names;
    for (const MissingResource& missing : MissingResources) {
        names.push_back(Localize(missing.Resource));
    }
    return {GetLocaKey(BuildListErrorType::MissingResources), {StringJoin(names, ", ")}};
}

Localizable BuildList::ResourceNotFoundError::LocalizedError() const { return {GetLocaKey(Resource)}; }

template <>
const RecordTable& Wire<MissingResource>() {
    static const RecordTable table = TableFor<MissingResource>({{"name", &MissingResource::Resource}});
    return table;
}

template <>
const RecordTable& Wire<BuildList::GamePlayError>() {
    using T = BuildList::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({
        {"missingResources", &T::MissingResources},
        {"technologyId", &T::TechnologyId, SkipNull()},
        {"buildListType", &T::BuildListType},
        {"action", &T::Action},
        {"limit", &T::Limit, SkipNull()},
        {"lifeformId", &T::LifeformId, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<BuildList::ResourceNotFoundError>() {
    using T = BuildList::ResourceNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::Resource}});
    return table;
}

}  // namespace zorna
