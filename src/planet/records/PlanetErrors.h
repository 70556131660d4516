#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/enums/Players.h"

namespace zorna {
namespace Planet {

/// Why a planet cannot be given up.
namespace Delete {

enum class ForbiddenErrorType {
    Unknown,
    ServiceError,
    ServerAccessDenied,
    PlayerBanned,
    GatewayError,
    ResourceNotOwned,
};
enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };
enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    InvalidAPISecurityToken,
    LastPlanet,
    ActionInProgress,
    ActiveFleet,
};
/// What has to end first.
enum class ActionType { Construction, Research, MovePlanet };

}  // namespace Delete

/// Why nothing can be bought for an upgrade.
namespace Costs {

enum class GamePlayErrorType { Unknown, ServiceError, ProductionNotHighEnough };

}  // namespace Costs
}  // namespace Planet

template <>
const EnumTable& TableOf<Planet::Delete::ForbiddenErrorType>();
template <>
const EnumTable& TableOf<Planet::Delete::ResourceNotFoundErrorType>();
template <>
const EnumTable& TableOf<Planet::Delete::GamePlayErrorType>();
template <>
const EnumTable& TableOf<Planet::Delete::ActionType>();
template <>
const EnumTable& TableOf<Planet::Costs::GamePlayErrorType>();

namespace Planet {
namespace Delete {

struct ForbiddenError : EnumError<ForbiddenErrorType, 403> {};

struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {};

struct GamePlayError : EnumError<GamePlayErrorType> {
    ActionType Action = ActionType::Construction;

    Localizable LocalizedError() const;
    bool operator==(const GamePlayError&) const = default;
};

}  // namespace Delete

namespace Costs {

struct GamePlayError : EnumError<GamePlayErrorType> {};

}  // namespace Costs
}  // namespace Planet

template <>
const RecordTable& Wire<Planet::Delete::GamePlayError>();

}  // namespace zorna
