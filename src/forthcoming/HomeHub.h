#pragma once

#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

/// Opens the game's first screen.
class HomeHub {
public:
    HomeHub(SignalBus& signalBus, INavigation& navigation) {
        signalBus
            .Subscribe<AllDataLoaded>(
                [&navigation](const auto&) { navigation.GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld); })
            .AddTo(m_lifetime);
    }

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
