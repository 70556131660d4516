#pragma once

#include "api/responses/ErrorBodies.h"

namespace zorna {

enum class PlayerErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    NameAlreadyUsed,
    NameChangeCooldown,
    NotEnoughResources,
};
template <>
const EnumTable& TableOf<PlayerErrorType>();

namespace PlayerError {

/// The rules of the game refuse a new name or another class.
struct GameplayError : EnumError<PlayerErrorType> {};

}  // namespace PlayerError

enum class SkinSaveErrorType { Unknown, ServiceError, InternalServerError, SpaceObjectSkinSave };
template <>
const EnumTable& TableOf<SkinSaveErrorType>();

/// The server refuses to change the looks of a planet.
struct SkinSaveError : EnumError<SkinSaveErrorType> {};

}  // namespace zorna
