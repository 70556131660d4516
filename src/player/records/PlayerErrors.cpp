#include "player/records/PlayerErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<PlayerErrorType>() {
    using enum PlayerErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {NameAlreadyUsed, "NameAlreadyUsed", {.locaKey = "LOCA_NAME_ALREADY_USED"}},
            {NameChangeCooldown, "NameChangeCooldown", {.locaKey = "LOCA_NAME_CHANGE_COOLDOWN"}},
            {NotEnoughResources, "NotEnoughResources",
                {.wire = "MISSING_RESOURCES", .locaKey = "Shop.ErrorText.NotEnoughDm"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<SkinSaveErrorType>() {
    using enum SkinSaveErrorType;
    static const EnumTable table(Unknown, kOwnKeys,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {InternalServerError, "InternalServerError", {.locaKey = "INTERNAL_SERVER_ERROR"}},
            {SpaceObjectSkinSave, "SpaceObjectSkinSave", {.locaKey = "Error.CanNotSaveSpaceObjectSkin"}},
        });
    return table;
}

}  // namespace zorna
