#include "player/records/PlayerErrors.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<PlayerErrorType>() {
    using enum PlayerErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
            {NameAlreadyUsed, "NameAlreadyUsed", {.wire = "NAME_ALREADY_USED", .locaKey = "LOCA_NAME_ALREADY_USED"}},
            {NameChangeCooldown, "NameChangeCooldown",
                {.wire = "NAME_CHANGE_COOLDOWN", .locaKey = "LOCA_NAME_CHANGE_COOLDOWN"}},
            {NotEnoughResources, "NotEnoughResources",
                {.wire = "MISSING_RESOURCES", .locaKey = "Shop.ErrorText.NotEnoughDm"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<SkinSaveErrorType>() {
    using enum SkinSaveErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kShownServiceError},
            {InternalServerError, "InternalServerError",
                {.wire = "INTERNAL_SERVER_ERROR", .locaKey = "INTERNAL_SERVER_ERROR"}},
            {SpaceObjectSkinSave, "SpaceObjectSkinSave",
                {.wire = "SPACE_OBJECT_SKIN_SAVE", .locaKey = "Error.CanNotSaveSpaceObjectSkin"}},
        });
    return table;
}

}  // namespace zorna
