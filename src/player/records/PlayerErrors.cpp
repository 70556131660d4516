#include "player/records/PlayerErrors.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<PlayerErrorType>() {
    using enum PlayerErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError", .ignore = true}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "INVALID_API_SECURITY_TOKEN", .ignore = true}},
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
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError"}},
            {InternalServerError, "InternalServerError",
                {.wire = "INTERNAL_SERVER_ERROR", .locaKey = "INTERNAL_SERVER_ERROR"}},
            {SpaceObjectSkinSave, "SpaceObjectSkinSave",
                {.wire = "SPACE_OBJECT_SKIN_SAVE", .locaKey = "Error.CanNotSaveSpaceObjectSkin"}},
        });
    return table;
}

}  // namespace zorna
