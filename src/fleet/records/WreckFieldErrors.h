#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

/// Why the ships of a wreck field cannot be repaired, given up or fetched.
namespace WreckFieldRequest {

enum class GamePlayErrorType {
    Unknown,
    ServiceError,
    InvalidAPISecurityToken,
    TechnologyRequired,
    TechnologyIsBusy,
    FleetOccupied,
};
enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };

}  // namespace WreckFieldRequest

template <>
const EnumTable& TableOf<WreckFieldRequest::GamePlayErrorType>();
template <>
const EnumTable& TableOf<WreckFieldRequest::ResourceNotFoundErrorType>();

namespace WreckFieldRequest {

struct GamePlayError : EnumError<GamePlayErrorType> {};
struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {};

}  // namespace WreckFieldRequest
}  // namespace zorna
