#pragma once

#include "practice/content/Content.h"
#include "practice/game/Fleets.h"
#include "practice/game/Planets.h"
#include "practice/game/Player.h"
#include "practice/game/Session.h"
#include "practice/game/Settings.h"
#include "practice/game/StaticData.h"
#include "practice/game/System.h"
#include "practice/lobby/Lobby.h"

namespace zorna::practice {

/// Everything that the practice server remembers: one state a feature, declared in the feature's own file.
struct World {
    ContentState Content;
    LobbyState Lobby;
    SessionState Session;
    SystemState System;
    PlayerState Player;
    PlanetState Planets;
    FleetState Fleets;
    SettingsState Settings;
    StaticDataState StaticData;

    /// The one that the player looks at.
    Planet& CurrentPlanet() { return Planets.Find(Player.Record.at("currentSpaceObjectId")); }
    const Planet& CurrentPlanet() const { return Planets.Find(Player.Record.at("currentSpaceObjectId")); }
};

}  // namespace zorna::practice
