#include "fleet/records/CheckTargetErrors.h"

#include <algorithm>
#include <iterator>

#include "api/responses/CommonErrors.h"
#include "core/collections/Texts.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Resources.h"
#include "core/enums/Units.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<CheckTargetErrorType>() {
    using enum CheckTargetErrorType;
    static const EnumTable table(Unknown, "FleetDestination.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {ShipTypesRequired, "ShipTypesRequired"},
            {TargetPlayerVacationMode, "TargetPlayerVacationMode"},
            {ExpeditionInsufficientAstrophysics, "ExpeditionInsufficientAstrophysics"},
            {PlanetMoveAlreadyReserved, "PlanetMoveAlreadyReserved"},
            {DmInDebrisFieldEventNotRunning, "DmInDebrisFieldEventNotRunning"},
            {BirthdayPlanetEventNotRunning, "BirthdayPlanetEventNotRunning"},
            {SameSourceAndTarget, "SameSourceAndTarget", {.locaKey = "SendFleet.GamePlayError.SameSourceAndTarget"}},
            {TargetCoordinatesSameAsSource, "TargetCoordinatesSameAsSource",
                {.locaKey = "SendFleet.GamePlayError.SameSourceAndTarget"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<CheckTarget::ResourceNotFoundError::ResourceTypes>() {
    using enum CheckTarget::ResourceNotFoundError::ResourceTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR"}},
            {Galaxy, "Galaxy", {.locaKey = "FleetDestination.ResourceNotFoundError.ResourceTypesGalaxy"}},
            {System, "System", {.locaKey = "FleetDestination.ResourceNotFoundError.ResourceTypesSystem"}},
            {Position, "Position", {.locaKey = "FleetDestination.ResourceNotFoundError.ResourceTypesPosition"}},
            {SpaceObject, "SpaceObject",
                {.locaKey = "FleetDestination.ResourceNotFoundError.ResourceTypesSpaceObject"}},
        });
    return table;
}

std::vector<ShipTypes> CheckTarget::GamePlayError::RequiredShips() const {
    std::vector<ShipTypes> ships;
    std::ranges::transform(RequiredShipTypes, std::back_inserter(ships),
        [](const RequiredShip& ship) { return static_cast<ShipTypes>(ship.TechnologyId); });
    return ships;
}

Localizable CheckTarget::GamePlayError::LocalizedError() const {
    std::vector<std::string> names;
    std::ranges::transform(RequiredShips(), std::back_inserter(names), &GetStaticTechnologyName<ShipTypes>);
    return {GetLocaKey(Error()), {StringJoin(names, "\n")}};
}

Localizable CheckTarget::ResourceNotFoundError::LocalizedError() const { return {GetLocaKey(ResourceType)}; }

template <>
const RecordTable& Wire<CheckTarget::GamePlayError::RequiredShip>() {
    using T = CheckTarget::GamePlayError::RequiredShip;
    static const RecordTable table = TableFor<T>({{"technologyId", &T::TechnologyId, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<CheckTarget::GamePlayError>() {
    using T = CheckTarget::GamePlayError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"requiredShipTypes", &T::RequiredShipTypes}});
    return table;
}

template <>
const RecordTable& Wire<CheckTarget::ResourceNotFoundError>() {
    using T = CheckTarget::ResourceNotFoundError;
    static const RecordTable table = TableFor<T, ErrorBody>({{"resourceType", &T::ResourceType}});
    return table;
}

}  // namespace zorna
