#include "account/records/SettingsUpdateResponse.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<SettingsErrorType>() {
    using enum SettingsErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.locaKey = "LOCA_UNKNOWN_ERROR", .ignore = true}},
            {ServiceError, "ServiceError", {.wire = "SERVICE_ERROR", .locaKey = "Error.ServiceError", .ignore = true}},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken",
                {.wire = "INVALID_API_SECURITY_TOKEN", .locaKey = "INVALID_API_SECURITY_TOKEN", .ignore = true}},
            {FleetsInProgress, "FleetsInProgress",
                {.wire = "VACATION_MODE_ACTIVATION_OWN_FLEETS", .locaKey = "LOCA_SETTINGS_VACTIONMODE_IMPOSSIBLE"}},
            {OnCooldown, "OnCooldown",
                {.wire = "VACATION_MODE_COOLDOWN", .locaKey = "Settings.VacationMode.CooldownError"}},
            {DeletionActive, "DeletionActive",
                {.wire = "DELETION_MODE_ACTIVE", .locaKey = "Settings.AccountDeletion.ActiveError"}},
            {DeletionInActive, "DeletionInActive",
                {.wire = "DELETION_MODE_INACTIVE", .locaKey = "Settings.AccountDeletion.InActiveError"}},
        });
    return table;
}

}  // namespace zorna
