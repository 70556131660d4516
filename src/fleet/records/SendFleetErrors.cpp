#include "fleet/records/SendFleetErrors.h"

#include <algorithm>
#include <iterator>

#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<SendFleetErrorType>() {
    using enum SendFleetErrorType;
    static const EnumTable table(Unknown, "SendFleet.GamePlayError.",
        {
            {Unknown, "Unknown", {.ignore = true}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", {.ignore = true}},
            {ServiceError, "ServiceError", {.ignore = true}},
            {SpeedNotAllowed, "SpeedNotAllowed"},
            {NotEnoughShips, "NotEnoughShips"},
            {NoShipSelected, "NoShipSelected"},
            {MultiAlert, "MultiAlert"},
            {InsufficientFuel, "InsufficientFuel"},
            {InsufficientFuelCapacity, "InsufficientFuelCapacity"},
            {InsufficientCargoCapacity, "InsufficientCargoCapacity"},
            {SameSourceAndTarget, "SameSourceAndTarget"},
            {FleetLimit, "FleetLimit"},
            {PlanetMoveAlreadyReserved, "PlanetMoveAlreadyReserved"},
            {TargetPlayerVacationMode, "TargetPlayerVacationMode"},
            {TargetPlayerIsAdmin, "TargetPlayerIsAdmin"},
            {TargetPlayerNoobProtected, "TargetPlayerNoobProtected"},
            {ColonizeExtremePositionInsufficientAstrophysics, "ColonizeExtremePositionInsufficientAstrophysics"},
            {OwnSpaceObjectMissionNotAllowed, "OwnSpaceObjectMissionNotAllowed"},
            {ExpeditionInsufficientAstrophysics, "ExpeditionInsufficientAstrophysics"},
            {ExpeditionLimit, "ExpeditionLimit"},
            {HoldingTimeNotAllowed, "HoldingTimeNotAllowed"},
            {HoldNotAllowed, "HoldNotAllowed"},
            {HoldDefendersLimit, "HoldDefendersLimit", {.locaKey = "SendFleet.GamePlayErrorHoldDefendersLimit"}},
            {MissileInvalidPrimaryTarget, "MissileInvalidPrimaryTarget"},
            {MissileOutOfRange, "MissileOutOfRange"},
            {UnionFleetNotInvited, "UnionFleetNotInvited"},
            {UnionMemberLimit, "UnionMemberLimit"},
            {UnionFleetLimit, "UnionFleetLimit"},
            {UnionFleetTooSlow, "UnionFleetTooSlow"},
            {NotEnoughMissiles, "NotEnoughMissiles"},
            {NoSpySystemBonus, "NoSpySystemBonus"},
            {MissionDisabled, "MissionDisabled"},
            {ShipTypesRequired, "ShipTypesRequired"},
            {MannedShipRequired, "MannedShipRequired"},
            {ShipTypesRestricted, "ShipTypesRestricted"},
            {MissionRestrictedTargetTypes, "MissionRestrictedTargetTypes"},
            {FleetTemplateNameAlreadyUsed, "FleetTemplateNameAlreadyUsed",
                {.wire = "NAME_ALREADY_USED", .locaKey = "FleetPreset.GamePlayError.NameAlreadyUsed"}},
            {FleetTemplateLimit, "FleetTemplateLimit", {.locaKey = "FleetPreset.GamePlayError.FleetTemplateLimit"}},
            {MissionDiscoveryNotUnlocked, "MissionDiscoveryNotUnlocked",
                {.locaKey = "SendFleet.GamePlayError.MissionDiscoverNotUnlocked"}},
            {MissionDiscoverAlreadyUnderway, "MissionDiscoverAlreadyUnderway"},
            {MissionDiscoverRecentlyScanned, "MissionDiscoverRecentlyScanned"},
            {FleetOccupied, "FleetOccupied"},
            {AttackBan, "AttackBan"},
            {MissionOnlyOnOwnSpaceObject, "MissionOnlyOnOwnSpaceObject"},
            {TargetCoordinatesOutOfRange, "TargetCoordinatesOutOfRange"},
            {BashingLimitReached, "BashingLimitReached"},
            {PositionInhabited, "PositionInhabited"},
            {InsufficientResources, "InsufficientResources", {.locaKey = "LOCA_ALL_NOT_ENOUGH_RESOURCES"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<SendFleet::ResourceNotFoundError::ResourceTypes>() {
    using enum SendFleet::ResourceNotFoundError::ResourceTypes;
    static const EnumTable table(Unknown,
        {
            {None, "None", {.locaKey = "SendFleet.ResourceNotFoundError.SpaceObject"}},
            {SpaceObject, "SpaceObject", {.locaKey = "SendFleet.ResourceNotFoundError.SpaceObject"}},
            {FleetUnion, "FleetUnion", {.locaKey = "SendFleet.ResourceNotFoundError.FleetUnion"}},
            {Unknown, "Unknown", {.locaKey = "SendFleet.ResourceNotFoundError.SpaceObject"}},
        });
    return table;
}

namespace SendFleet {
namespace {

bool Names(const GamePlayError& error, SendFleetErrorType type) {
    return std::ranges::find(error.ErrorTypes, ToEnumMemberString(type)) != error.ErrorTypes.end();
}

}  // namespace

bool GamePlayError::HasRequiredShips() const { return Names(*this, SendFleetErrorType::ShipTypesRequired); }
bool GamePlayError::HasRestrictedShips() const { return Names(*this, SendFleetErrorType::ShipTypesRestricted); }
bool GamePlayError::HasRestrictedTargets() const {
    return Names(*this, SendFleetErrorType::MissionRestrictedTargetTypes);
}

std::vector<ShipTypes> GamePlayError::Ships() const {
    std::vector<ShipTypes> ships;
    if (HasRestrictedShips() || HasRequiredShips()) {
        std::ranges::transform(
            HasRestrictedShips() ? AllowedShipTypes : RequiredShipTypes, std::back_inserter(ships), &ShipType::Type);
    }
    return ships;
}

std::vector<SpaceObjectType> GamePlayError::RestrictedTargets() const {
    return HasRestrictedTargets() ? AllowedSpaceObjectTypes : std::vector<SpaceObjectType>();
}

Localizable GamePlayError::LocalizedError() const {
    std::vector<std::string> names;
    std::ranges::transform(Ships(), std::back_inserter(names), &GetStaticTechnologyName<ShipTypes>);
    for (const SpaceObjectType target : RestrictedTargets()) {
        names.push_back(Localize(target));
    }
    return {GetLocaKey(Error()), {StringJoin(names, ",")}};
}

Localizable ResourceNotFoundError::LocalizedError() const {
    return {"FleetBriefing.ResourceNotFoundError", {Localize(ResourceType)}};
}

}  // namespace SendFleet

template <>
const RecordTable& Wire<SendFleet::ShipType>() {
    using T = SendFleet::ShipType;
    static const RecordTable table = TableFor<T>({{"technologyId", &T::TechnologyId, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<SendFleet::GamePlayError>() {
    using T = SendFleet::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({
        {"allowedSpaceObjectTypes", &T::AllowedSpaceObjectTypes},
        {"allowedShipTypes", &T::AllowedShipTypes},
        {"requiredShipTypes", &T::RequiredShipTypes},
        {"resources", &T::Resources},
    });
    return table;
}

template <>
const RecordTable& Wire<SendFleet::ResourceNotFoundError>() {
    using T = SendFleet::ResourceNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::ResourceType}});
    return table;
}

}  // namespace zorna
