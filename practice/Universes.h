#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>

#include "practice/content/Content.h"
#include "practice/lobby/Lobby.h"
#include "practice/store/Store.h"

namespace zorna::practice {

struct World;

/// What all universes share.
struct CommonState {
    ContentState Content;
    LobbyState Lobby;
    StoreState Store;
};

/// The way from one universe to the others.
struct UniversesState : CommonState {
    explicit UniversesState(World& first);
    ~UniversesState();

    /// The world of a server. One that nobody has needed yet begins now, with strangers alone.
    World& At(const std::string& server);
    /// The game's settings there, also before it has begun.
    Json SettingsOf(const LobbyServer& server) const;

    World& First;
    /// The others that have begun, by their servers.
    std::map<std::string, std::unique_ptr<World>> Younger;
    /// What else is to happen in each of them as it begins.
    std::function<void(World&)> Arrange = [](World&) {};
};

}  // namespace zorna::practice
