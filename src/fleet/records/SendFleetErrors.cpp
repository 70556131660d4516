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
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "SendFleet.GamePlayError.Unknown", .ignore = true}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN",
                    .locaKey = "SendFleet.GamePlayError.InvalidApiSecurityToken",
                    .ignore = true}},
            {ServiceError, "ServiceError",
                {.wire = "SERVICE_ERROR", .locaKey = "SendFleet.GamePlayError.ServiceError", .ignore = true}},
            {SpeedNotAllowed, "SpeedNotAllowed",
                {.wire = "SPEED_NOT_ALLOWED", .locaKey = "SendFleet.GamePlayError.SpeedNotAllowed"}},
            {NotEnoughShips, "NotEnoughShips",
                {.wire = "NOT_ENOUGH_SHIPS", .locaKey = "SendFleet.GamePlayError.NotEnoughShips"}},
            {NoShipSelected, "NoShipSelected",
                {.wire = "NO_SHIP_SELECTED", .locaKey = "SendFleet.GamePlayError.NoShipSelected"}},
            {MultiAlert, "MultiAlert", {.wire = "MULTI_ALERT", .locaKey = "SendFleet.GamePlayError.MultiAlert"}},
            {InsufficientFuel, "InsufficientFuel",
                {.wire = "INSUFFICIENT_FUEL", .locaKey = "SendFleet.GamePlayError.InsufficientFuel"}},
            {InsufficientFuelCapacity, "InsufficientFuelCapacity",
                {.wire = "INSUFFICIENT_FUEL_CAPACITY", .locaKey = "SendFleet.GamePlayError.InsufficientFuelCapacity"}},
            {InsufficientCargoCapacity, "InsufficientCargoCapacity",
                {.wire = "INSUFFICIENT_CARGO_CAPACITY",
                    .locaKey = "SendFleet.GamePlayError.InsufficientCargoCapacity"}},
            {SameSourceAndTarget, "SameSourceAndTarget",
                {.wire = "SAME_SOURCE_AND_TARGET", .locaKey = "SendFleet.GamePlayError.SameSourceAndTarget"}},
            {FleetLimit, "FleetLimit", {.wire = "FLEET_LIMIT", .locaKey = "SendFleet.GamePlayError.FleetLimit"}},
            {PlanetMoveAlreadyReserved, "PlanetMoveAlreadyReserved",
                {.wire = "PLANET_MOVE_ALREADY_RESERVED",
                    .locaKey = "SendFleet.GamePlayError.PlanetMoveAlreadyReserved"}},
            {TargetPlayerVacationMode, "TargetPlayerVacationMode",
                {.wire = "TARGET_PLAYER_VACATION_MODE", .locaKey = "SendFleet.GamePlayError.TargetPlayerVacationMode"}},
            {TargetPlayerIsAdmin, "TargetPlayerIsAdmin",
                {.wire = "TARGET_PLAYER_IS_ADMIN", .locaKey = "SendFleet.GamePlayError.TargetPlayerIsAdmin"}},
            {TargetPlayerNoobProtected, "TargetPlayerNoobProtected",
                {.wire = "TARGET_PLAYER_NOOB_PROTECTED",
                    .locaKey = "SendFleet.GamePlayError.TargetPlayerNoobProtected"}},
            {ColonizeExtremePositionInsufficientAstrophysics, "ColonizeExtremePositionInsufficientAstrophysics",
                {.wire = "COLONIZE_EXTREME_POSITION_INSUFFICIENT_ASTROPHYSICS",
                    .locaKey = "SendFleet.GamePlayError.ColonizeExtremePositionInsufficientAstrophysics"}},
            {OwnSpaceObjectMissionNotAllowed, "OwnSpaceObjectMissionNotAllowed",
                {.wire = "OWN_SPACE_OBJECT_MISSION_NOT_ALLOWED",
                    .locaKey = "SendFleet.GamePlayError.OwnSpaceObjectMissionNotAllowed"}},
            {ExpeditionInsufficientAstrophysics, "ExpeditionInsufficientAstrophysics",
                {.wire = "EXPEDITION_INSUFFICIENT_ASTROPHYSICS",
                    .locaKey = "SendFleet.GamePlayError.ExpeditionInsufficientAstrophysics"}},
            {ExpeditionLimit, "ExpeditionLimit",
                {.wire = "EXPEDITION_LIMIT", .locaKey = "SendFleet.GamePlayError.ExpeditionLimit"}},
            {HoldingTimeNotAllowed, "HoldingTimeNotAllowed",
                {.wire = "HOLDING_TIME_NOT_ALLOWED", .locaKey = "SendFleet.GamePlayError.HoldingTimeNotAllowed"}},
            {HoldNotAllowed, "HoldNotAllowed",
                {.wire = "HOLD_NOT_ALLOWED", .locaKey = "SendFleet.GamePlayError.HoldNotAllowed"}},
            {HoldDefendersLimit, "HoldDefendersLimit",
                {.wire = "HOLD_DEFENDERS_LIMIT", .locaKey = "SendFleet.GamePlayErrorHoldDefendersLimit"}},
            {MissileInvalidPrimaryTarget, "MissileInvalidPrimaryTarget",
                {.wire = "MISSILE_INVALID_PRIMARY_TARGET",
                    .locaKey = "SendFleet.GamePlayError.MissileInvalidPrimaryTarget"}},
            {MissileOutOfRange, "MissileOutOfRange",
                {.wire = "MISSILE_OUT_OF_RANGE", .locaKey = "SendFleet.GamePlayError.MissileOutOfRange"}},
            {UnionFleetNotInvited, "UnionFleetNotInvited",
                {.wire = "UNION_FLEET_NOT_INVITED", .locaKey = "SendFleet.GamePlayError.UnionFleetNotInvited"}},
            {UnionMemberLimit, "UnionMemberLimit",
                {.wire = "UNION_MEMBER_LIMIT", .locaKey = "SendFleet.GamePlayError.UnionMemberLimit"}},
            {UnionFleetLimit, "UnionFleetLimit",
                {.wire = "UNION_FLEET_LIMIT", .locaKey = "SendFleet.GamePlayError.UnionFleetLimit"}},
            {UnionFleetTooSlow, "UnionFleetTooSlow",
                {.wire = "UNION_FLEET_TOO_SLOW", .locaKey = "SendFleet.GamePlayError.UnionFleetTooSlow"}},
            {NotEnoughMissiles, "NotEnoughMissiles",
                {.wire = "NOT_ENOUGH_MISSILES", .locaKey = "SendFleet.GamePlayError.NotEnoughMissiles"}},
            {NoSpySystemBonus, "NoSpySystemBonus",
                {.wire = "NO_SPY_SYSTEM_BONUS", .locaKey = "SendFleet.GamePlayError.NoSpySystemBonus"}},
            {MissionDisabled, "MissionDisabled",
                {.wire = "MISSION_DISABLED", .locaKey = "SendFleet.GamePlayError.MissionDisabled"}},
            {ShipTypesRequired, "ShipTypesRequired",
                {.wire = "SHIP_TYPES_REQUIRED", .locaKey = "SendFleet.GamePlayError.ShipTypesRequired"}},
            {MannedShipRequired, "MannedShipRequired",
                {.wire = "MANNED_SHIP_REQUIRED", .locaKey = "SendFleet.GamePlayError.MannedShipRequired"}},
            {ShipTypesRestricted, "ShipTypesRestricted",
                {.wire = "SHIP_TYPES_RESTRICTED", .locaKey = "SendFleet.GamePlayError.ShipTypesRestricted"}},
            {MissionRestrictedTargetTypes, "MissionRestrictedTargetTypes",
                {.wire = "MISSION_RESTRICTED_TARGET_TYPES",
                    .locaKey = "SendFleet.GamePlayError.MissionRestrictedTargetTypes"}},
            {FleetTemplateNameAlreadyUsed, "FleetTemplateNameAlreadyUsed",
                {.wire = "NAME_ALREADY_USED", .locaKey = "FleetPreset.GamePlayError.NameAlreadyUsed"}},
            {FleetTemplateLimit, "FleetTemplateLimit",
                {.wire = "FLEET_TEMPLATE_LIMIT", .locaKey = "FleetPreset.GamePlayError.FleetTemplateLimit"}},
            {MissionDiscoveryNotUnlocked, "MissionDiscoveryNotUnlocked",
                {.wire = "MISSION_DISCOVERY_NOT_UNLOCKED",
                    .locaKey = "SendFleet.GamePlayError.MissionDiscoverNotUnlocked"}},
            {MissionDiscoverAlreadyUnderway, "MissionDiscoverAlreadyUnderway",
                {.wire = "MISSION_DISCOVER_ALREADY_UNDERWAY",
                    .locaKey = "SendFleet.GamePlayError.MissionDiscoverAlreadyUnderway"}},
            {MissionDiscoverRecentlyScanned, "MissionDiscoverRecentlyScanned",
                {.wire = "MISSION_DISCOVER_RECENTLY_SCANNED",
                    .locaKey = "SendFleet.GamePlayError.MissionDiscoverRecentlyScanned"}},
            {FleetOccupied, "FleetOccupied",
                {.wire = "FLEET_OCCUPIED", .locaKey = "SendFleet.GamePlayError.FleetOccupied"}},
            {AttackBan, "AttackBan", {.wire = "ATTACK_BAN", .locaKey = "SendFleet.GamePlayError.AttackBan"}},
            {MissionOnlyOnOwnSpaceObject, "MissionOnlyOnOwnSpaceObject",
                {.wire = "MISSION_ONLY_ON_OWN_SPACE_OBJECT",
                    .locaKey = "SendFleet.GamePlayError.MissionOnlyOnOwnSpaceObject"}},
            {TargetCoordinatesOutOfRange, "TargetCoordinatesOutOfRange",
                {.wire = "TARGET_COORDINATES_OUT_OF_RANGE",
                    .locaKey = "SendFleet.GamePlayError.TargetCoordinatesOutOfRange"}},
            {BashingLimitReached, "BashingLimitReached",
                {.wire = "BASHING_LIMIT_REACHED", .locaKey = "SendFleet.GamePlayError.BashingLimitReached"}},
            {PositionInhabited, "PositionInhabited",
                {.wire = "POSITION_INHABITED", .locaKey = "SendFleet.GamePlayError.PositionInhabited"}},
            {InsufficientResources, "InsufficientResources",
                {.wire = "INSUFFICIENT_RESOURCES", .locaKey = "LOCA_ALL_NOT_ENOUGH_RESOURCES"}},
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
