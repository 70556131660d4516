#pragma once

#include "core/enums/PanelEnum.h"

namespace zorna {

inline constexpr PanelEnum Game_HomePlanet_Overview_Merchant{118};
inline constexpr PanelEnum Game_HomePlanet_Overview_Resource_Merchant{151};
inline constexpr PanelEnum Game_HomePlanet_Overview_Scrap_Merchant{152};
inline constexpr PanelEnum Game_HomePlanet_Overview_ImportExport_Merchant{153};
inline constexpr PanelEnum Game_HomePlanet_Overview_Auctioneer_Merchant{154};

}  // namespace zorna
