#pragma once

#include "fleet/models/SendFleetViewModel.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/models/GalaxyViewModel.h"
#include "galaxy/records/GalaxyView.h"
#include "planet/tests/PlanetControllerTest.h"

namespace zorna {

/// The galaxy of a game account against the practice server.
struct GalaxyTest : PlanetControllerTest {
    static constexpr const char* kSystem = "galaxy/{}/system/{}";

    GalaxyTest() { Arrive(); }

    GalaxyModel Model{Preferences};
    GalaxyViewModel Place{Planet};
    SendFleetViewModel Fleet{Resources, Player, Rules};
    GalaxyController Galaxy{Tokens, Api, Model, Planets, Planet, SettingsOperations, Technologies, Players, Fleet};
};

}  // namespace zorna
