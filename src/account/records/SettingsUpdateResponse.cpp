#include "account/records/SettingsUpdateResponse.h"

#include "api/responses/CommonErrors.h"

namespace zorna {

template <>
const EnumTable& TableOf<SettingsErrorType>() {
    using enum SettingsErrorType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", kUnknownError},
            {ServiceError, "ServiceError", kServiceError},
            {InvalidApiSecurityToken, "InvalidApiSecurityToken", kInvalidApiSecurityToken},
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
