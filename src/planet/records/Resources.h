#pragma once

#include "api/records/ResourceAmount.h"
#include "api/responses/ErrorBodies.h"

namespace zorna {

/// How much of each resource a planet or a moon has.
using Resources = std::vector<ResourceAmount>;

enum class ResourcesErrorType { Unknown, ServiceError, SpaceObjectNotOwnedByPlayer };
template <>
const EnumTable& TableOf<ResourcesErrorType>();

namespace ResourcesError {

struct GamePlayError : EnumError<ResourcesErrorType> {};

}  // namespace ResourcesError
}  // namespace zorna
