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
    static const EnumTable table(Unknown, "Error.BuildList.",
        {
            {Unknown, "Unknown", kUnknownError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", {.locaKey = "LOCA_INVALID_API_SECURITY_TOKEN"}},
            {MissingResources, "MissingResources"},
            {ServiceError, "ServiceError", kShownServiceError},
            {NoMissileSelected, "NoMissileSelected", {.locaKey = "LOCA_GALAXY_ERROR_MISSILES"}},
            {NotEnoughMissilesToDemolish, "NotEnoughMissilesToDemolish", {.locaKey = "LOCA_GALAXY_ERROR_NO_MISSILES"}},
            {LifeformTechnologyNotSelected, "LifeformTechnologyNotSelected", {.locaKey = "LOCA_BUILDLIST_NOLIFEFORM"}},
            {LifeformTechnologyTreeLocked, "LifeformTechnologyTreeLocked",
                {.locaKey = "LOCA_LIFEFORM_TECH_TREE_LOCKED"}},
            {WrongCharacterClass, "WrongCharacterClass",
                {.locaKey = "LOCA_CHARACTER_CLASS_ERROR_INVALID_CHARACTER_CLASS"}},
            {WrongSpaceObjectType, "WrongSpaceObjectType", {.locaKey = "LOCA_BUILDLIST_MSG_LIST_PLANET"}},
            {MissingPrerequisites, "MissingPrerequisites", {.locaKey = "LOCA_BUILDLIST_MSG_NO_CONDITIONS"}},
            {MissileCapacity, "MissileCapacity", {.locaKey = "LOCA_GALAXY_NUMBER_OF_MISSILES"}},
            {PriceChanged, "PriceChanged"},
            {PurchasableLimitExceeded, "PurchasableLimitExceeded"},
            {NotBuyableQueueBusy, "NotBuyableQueueBusy", {.locaKey = "LOCA_ALL_BUILDLIST_FULL"}},
            {NotBuyableEnoughResources, "NotBuyableEnoughResources", {.locaKey = "NOT_BUYABLE_ENOUGH_RESOURCES"}},
            {NotEnoughFields, "NotEnoughFields"},
            {NotDemolishableMissileSiloOccupied, "NotDemolishableMissileSiloOccupied",
                {.locaKey = "LOCA_ERROR_ROCKETSILO_DESTROY_IN_BUILDLIST"}},
            {NotDemolishableLowestLevelReached, "NotDemolishableLowestLevelReached"},
            {FleetOccupied, "FleetOccupied"},
            {TechnologyTypeMismatch, "TechnologyTypeMismatch"},
            {QueueFull, "QueueFull", {.locaKey = "LOCA_ALL_BUILDLIST_FULL"}},
            {ConstructionInProgress, "ConstructionInProgress"},
            {TechnologyBuildLimit, "TechnologyBuildLimit"},
            {BuildingIsBusy, "BuildingIsBusy"},
            {TechnologyNotDemolishable, "TechnologyNotDemolishable"},
            {LifeformRequired, "LifeformRequired"},
            {TechnologyBuildListActionInProgress, "TechnologyBuildListActionInProgress"},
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
