/*
 * Maps the error enums for giving up a planet and for buying an upgrade to their names and text
 * keys, and picks the text to show when a running action stands in the way. The record table binds
 * that action to JSON, and LocalizedError then chooses between the action's text and the error's
 * own. The tables are local statics, built on first use.
 */
#include "planet/records/PlanetErrors.h"

#include "api/responses/CommonErrors.h"
#include "core/enums/Players.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<Planet::Delete::ForbiddenErrorType>() {
    using enum Planet::Delete::ForbiddenErrorType;
    static const EnumTable table(Unknown, "Planet.Delete.ForbiddenError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {ServerAccessDenied, "ServerAccessDenied", kServerAccessDenied},
            {PlayerBanned, "PlayerBanned", kPlayerBanned},
            {GatewayError, "GatewayError", kGatewayError},
            {ResourceNotOwned, "ResourceNotOwned"},
        });
    return table;
}

template <>
const EnumTable& TableOf<Planet::Delete::ResourceNotFoundErrorType>() {
    // A full text key goes in here, not a prefix that ends in a dot as in the table above.
    static const auto table = NotFoundTable<Planet::Delete::ResourceNotFoundErrorType>(
        "Planet.Delete.ResourceNotFoundError.ResourceNotOwned");
    return table;
}

template <>
const EnumTable& TableOf<Planet::Delete::GamePlayErrorType>() {
    using enum Planet::Delete::GamePlayErrorType;
    // kOwnKeys takes the place of a prefix, and LastPlanet and ActiveFleet spell out their keys.
    // ActionInProgress has no key in its row; LocalizedError takes its text from the action.
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidAPISecurityToken, "InvalidAPISecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "LOCA_INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {LastPlanet, "LastPlanet", {.locaKey = "Planet.Delete.GamePlayError.LastPlanet"}},
            {ActionInProgress, "ActionInProgress"},
            {ActiveFleet, "ActiveFleet", {.locaKey = "Planet.Delete.GamePlayError.ActiveFleet"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Planet::Delete::ActionType>() {
    using enum Planet::Delete::ActionType;
    // The actions have no Unknown. Construction is passed first here and is also the initial value
    // of GamePlayError::Action, so keep the two in step.
    static const EnumTable table(Construction,
        {
            {Construction, "Construction",
                {.wire = "construction", .locaKey = "Planet.Delete.GamePlayError.Construction"}},
            {Research, "Research", {.wire = "research", .locaKey = "Planet.Delete.GamePlayError.Research"}},
            {MovePlanet, "MovePlanet", {.wire = "movePlanet", .locaKey = "Planet.Delete.GamePlayError.MovePlanet"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<Planet::Costs::GamePlayErrorType>() {
    using enum Planet::Costs::GamePlayErrorType;
    static const EnumTable table(Unknown, "Error.Costs.GamePlayError.",
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {ProductionNotHighEnough, "ProductionNotHighEnough"},
        });
    return table;
}

Localizable Planet::Delete::GamePlayError::LocalizedError() const {
    // With ActionInProgress and the action Research, the key is
    // Planet.Delete.GamePlayError.Research. Other errors go to the base, which is named because an
    // unqualified call would come back here.
    return Error() == GamePlayErrorType::ActionInProgress
               ? Localizable(GetLocaKey(Action))
               : EnumError::LocalizedError();
}

template <>
const RecordTable& Wire<Planet::Delete::GamePlayError>() {
    using T = Planet::Delete::GamePlayError;
    // Only the member that GamePlayError itself adds is listed.
    static const RecordTable table = TableFor<T, ErrorBody>({{"action", &T::Action}});
    return table;
}

}  // namespace zorna
