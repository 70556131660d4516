#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

/// Why a union of fleets cannot be founded or changed.
namespace Unions {

enum class ForbiddenErrorType {
    Unknown,
    ServiceError,
    ServerAccessDenied,
    PlayerBanned,
    GatewayError,
    ResourceNotOwned,
    FeatureDisabled,
};
enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    FleetUnionAlreadyMember,
    FleetUnionWrongMissionType,
    FleetUnionEventPlanet,
    FleetUnionInvitePlayerForbidden,
};
enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };

}  // namespace Unions

template <>
const EnumTable& TableOf<Unions::ForbiddenErrorType>();
template <>
const EnumTable& TableOf<Unions::GamePlayErrorType>();
template <>
const EnumTable& TableOf<Unions::ResourceNotFoundErrorType>();

namespace Unions {

struct ForbiddenError : EnumError<ForbiddenErrorType, 403> {};
struct GamePlayError : EnumError<GamePlayErrorType> {};
struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {};

}  // namespace Unions
}  // namespace zorna
