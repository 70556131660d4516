#include "practice/Universes.h"

#include <algorithm>

#include "practice/World.h"

namespace zorna::practice {
namespace {

/// Takes away the old hand, and all that his friends and neighbours had to do with him. Whoever comes here is a
/// newcomer.
void Forget(World& world) {
    constexpr std::int64_t kNobody = -1;
    world.Player.Record["id"] = kNobody;
    world.Planets.All.clear();
    world.Session.Open.clear();
    world.Galaxy.Reserved.clear();
    world.Social.Buddies.clear();
    world.Social.Requests.clear();
    world.Social.Ignored.clear();
    world.Social.Chats.clear();
    world.Social.ReadUntil.clear();
    world.Alliances.Houses.clear();
    world.Alliances.Applications.clear();
    world.Alliances.TurnedDown.clear();
}

}  // namespace

UniversesState::UniversesState(World& first)
    : First(first) {}

UniversesState::~UniversesState() = default;

World& UniversesState::At(const std::string& server) {
    if (server == kFirstUniverse) {
        return First;
    }
    auto& world = Younger[server];
    if (!world) {
        const auto listed = std::ranges::find(Lobby.Servers, server, &LobbyServer::Key);
        world = std::make_unique<World>(*this, listed == Lobby.Servers.end() ? LobbyServer{server} : *listed);
        Forget(*world);
        Arrange(*world);
    }
    return *world;
}

Json UniversesState::SettingsOf(const LobbyServer& server) const {
    Json settings = First.StaticData.Settings;
    if (server.Key != kFirstUniverse) {
        for (const char* pace : {"fleetSpeedHolding", "fleetSpeedPeace", "fleetSpeedWar"}) {
            settings["fleets"][pace] = server.FleetSpeed;
        }
    }
    return settings;
}

}  // namespace zorna::practice
