#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

Json NewSettings();

struct SettingsState {
    /// The settings as they travel, so that a test can take a part away: `Record.erase("espionageProbeSystem")`.
    Json Record = NewSettings();
};

}  // namespace zorna::practice
