#pragma once

#include <functional>

#include "practice/Universes.h"
#include "practice/game/Achievements.h"
#include "practice/game/Alliances.h"
#include "practice/game/Events.h"
#include "practice/game/Fleets.h"
#include "practice/game/Galaxy.h"
#include "practice/game/Introduction.h"
#include "practice/game/Mail.h"
#include "practice/game/Merchants.h"
#include "practice/game/Notes.h"
#include "practice/game/Planets.h"
#include "practice/game/Player.h"
#include "practice/game/Profiles.h"
#include "practice/game/Session.h"
#include "practice/game/Settings.h"
#include "practice/game/Shop.h"
#include "practice/game/Social.h"
#include "practice/game/StaticData.h"
#include "practice/game/System.h"

namespace zorna::practice {

/// A request that has changed something, as "POST player/me/fleets", and the planet that its player looked at.
struct Deed {
    std::string What;
    std::int64_t PlanetId = 0;
};

/// What belongs to one account.
struct Seat {
    PlayerState Player;
    PlanetState Planets;
    FleetPlans Plans;
    SettingsState Settings;
    ProfileState Profile;
    AchievementState Achievements;
    MailState Mail;
    EventState Events;
    ShopState Shop;
    MerchantState Merchants;
    NotesState Notes;
    IntroductionState Introduction;
    /// All that the player has done, in that order.
    std::vector<Deed> Deeds;

    /// The planet that the player looks at.
    Planet& CurrentPlanet() { return Planets.Find(Player.Record.at("currentSpaceObjectId")); }
    const Planet& CurrentPlanet() const { return Planets.Find(Player.Record.at("currentSpaceObjectId")); }
};

/// What happens in a universe, with one state for each feature, declared in the feature's own file. The members of
/// `Seat` belong to the account whose turn it is; tests see those of the first one.
struct Universe : Seat {
    explicit Universe(GalaxyState galaxy = {})
        : Galaxy(std::move(galaxy)) {}

    /// When the universe began.
    Moment Began;
    SessionState Session;
    SystemState System;
    FleetState Fleets;
    GalaxyState Galaxy;
    SocialState Social;
    AlliancesState Alliances{Galaxy};
    StaticDataState StaticData;
    /// Other accounts that have signed in, by the id of their player.
    std::map<std::int64_t, Seat> Others;
    /// What other players do later by themselves.
    std::multimap<Moment, std::function<void(World&)>> Agenda;
};

/// Everything that the practice server remembers, as it is seen from one universe.
struct World : Universe {
    /// The first universe.
    World();
    /// A younger one beside it.
    World(UniversesState& universes, const LobbyServer& server);
    World(const World&) = delete;
    /// Begins everything anew as it is there.
    World& operator=(const World& other);
    ~World() = default;

private:
    std::unique_ptr<UniversesState> m_universes;

public:
    UniversesState& Universes;
    ContentState& Content = Universes.Content;
    LobbyState& Lobby = Universes.Lobby;
    StoreState& Store = Universes.Store;

    Moment Now() const { return Planets.Now; }
    /// What belongs to a player's account; null for who has none.
    const Seat* FindSeat(std::int64_t playerId) const;
    void After(std::chrono::seconds time, std::function<void(World&)> happens);
    /// Lets everything happen that would have happened by then.
    void LiveUntil(Moment moment);
    /// Sets how much faster than usual everything grows, is built and flies from now on; 60 lets an hour pass in a
    /// minute.
    void SetSpeed(double speed);
};

/// Gives the world to an account for as long as this object lives. A player without an account changes nothing.
class Turn {
public:
    Turn(World& world, std::int64_t playerId);
    Turn(const Turn&) = delete;
    Turn& operator=(const Turn&) = delete;
    ~Turn();

private:
    World& m_world;
    std::int64_t m_given = 0;
};

/// Lets a person play one of the neighbours, whose planets belong to that person's account from then on.
void TakeOver(World& world, std::int64_t playerId);

}  // namespace zorna::practice
