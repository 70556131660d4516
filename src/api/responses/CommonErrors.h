/*
 * Holds shared rows for the error tables, each pairing a wire name with a text key, and a template
 * that builds a whole table from them. DecidingError passes over rows marked ignore, so that a
 * more telling name further down the server's list decides.
 */
#pragma once

#include "core/enums/EnumTable.h"

namespace zorna {

/// The table entries of errors that many endpoints know.
inline constexpr EnumAttributes kUnknownError{.wire = "Unknown", .locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true};
inline constexpr EnumAttributes kServiceError{.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError", .ignore = true};
// Shares its wire name with kServiceError but lacks the mark, so in a table with this row
// SERVICE_ERROR can decide.
inline constexpr EnumAttributes kShownServiceError{.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError"};
inline constexpr EnumAttributes kInvalidApiSecurityToken{
    .wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "INVALID_API_SECURITY_TOKEN", .ignore = true};
inline constexpr EnumAttributes kServerAccessDenied{
    .wire = "SERVER_ACCESS_DENIED", .locaKey = "ForbiddenError.ServerAccessDenied"};
inline constexpr EnumAttributes kPlayerBanned{.wire = "PLAYER_BANNED", .locaKey = "ForbiddenError.PlayerBanned"};
inline constexpr EnumAttributes kGatewayError{.wire = "GATEWAY_ERROR", .locaKey = "ForbiddenError.GatewayError"};
inline constexpr EnumAttributes kVacationMode{.wire = "VACATION_MODE", .locaKey = "ForbiddenError.VacationMode"};
inline constexpr EnumAttributes kFeatureDisabled{
    .wire = "FEATURE_DISABLED", .locaKey = "ForbiddenError.FeatureDisabled"};

/// The table of a 404's errors, which differ only in what the player reads.
template <class E>
EnumTable NotFoundTable(std::string_view locaKey) {
    // E must have the members Unknown, ServiceError and ResourceNotFound. As the first two are
    // ignored, only RESOURCE_NOT_FOUND can decide.
    return EnumTable(E::Unknown,
        {
            {E::Unknown, "Unknown", kUnknownError},
            {E::ServiceError, "ServiceError", kServiceError},
            {E::ResourceNotFound, "ResourceNotFound", {.wire = "RESOURCE_NOT_FOUND", .locaKey = locaKey}},
        });
}

}  // namespace zorna
