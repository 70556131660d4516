#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/results/Report.h"

namespace zorna {

enum class SettingsErrorType {
    Unknown,
    ServiceError,
    InvalidApiSecurityToken,
    FleetsInProgress,
    OnCooldown,
    DeletionActive,
    DeletionInActive,
};
template <>
const EnumTable& TableOf<SettingsErrorType>();

/// The rules of the game refuse a change of the settings.
struct SettingsGameplayError : EnumError<SettingsErrorType> {};

/// How a change of the settings ended.
using SettingsUpdateResponse = Report<Success, SettingsGameplayError, General::Error>;

}  // namespace zorna
