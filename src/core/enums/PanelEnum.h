#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// The number of a screen. Links name the screen that they open by its name in the table. Here stand those that
/// everybody knows; each feature has its others in core/enums/panels, so that a new one compiles only what opens them.
enum class PanelEnum : std::int32_t {
    /// A screen that going back never returns to.
    IgnoreAsBackTarget = -2,
    CloseApp = -1,
    Unknown = 0,

    Welcome = 10,
    SignUp = 20,
    Lobby_Overview = 40,
    Game_GalaxyOverview_Overview = 70,
    Game_HomePlanet_Overview_HomeWorld = 110,
    Game_HomePlanet_Overview_SendFleet = 111,
    General_Maintenance = 155,
};
template <>
const EnumTable& TableOf<PanelEnum>();

}  // namespace zorna
