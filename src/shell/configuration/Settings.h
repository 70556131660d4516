#pragma once

#include "core/configuration/Configuration.h"

namespace zorna {

/// The settings that this build brings along for an environment. ZORNA_LOBBY, ZORNA_GAME and ZORNA_CONTENT put other
/// addresses in their place, as long as those lead to this machine.
Configuration ReadSettings(ConfigurationType type);

}  // namespace zorna
