#pragma once

#include <map>
#include <set>

#include "api/requests/JsonBodies.h"

namespace zorna {

enum class SettingTypes;

/// Settings that the player can edit, with their values: in `SettingsModel` what he has entered and not saved yet, in
/// `GameSettings` what the server has. A flag is 0 or 1, a choice the number of its enumeration's member.
struct ChangedSettings {
    std::map<SettingTypes, std::int64_t> Values;

    /// Takes the values from all that the server tells of the settings.
    bool Read(JsonNode answer);
    /// The request that saves the settings of these types.
    JsonObject GetChangedSettings(const std::set<SettingTypes>& types) const;
    bool operator==(const ChangedSettings&) const = default;
};

/// Finds a setting by its block and its key on the wire: "warning.outlawWarning".
SettingTypes SettingNamed(std::string_view name);

}  // namespace zorna
