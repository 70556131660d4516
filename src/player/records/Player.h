#pragma once

#include "api/records/PlayerName.h"
#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "api/records/spaceobjects/WorldFacts.h"
#include "core/enums/Unknown.h"
#include "planet/records/Lifeforms.h"
#include "planet/records/PlayerResource.h"
#include "planet/records/Status.h"
#include "player/records/Highscore.h"
#include "player/records/PlayerSettings.h"
#include "shop/records/Officer.h"
#include "social/records/Alliance.h"

namespace zorna {

enum class OccupierStatusType : std::uint8_t;
enum class PlayerClassTypes : std::int32_t;

/// All that the game server tells a player of oneself. Other players come in the same form, with fewer members.
struct Player {
    /// One of the player's planets or moons.
    struct SpaceObject : BasicSpaceObject {
        std::optional<zorna::Fields> Fields;
        std::optional<zorna::Temperature> Temperature;
        /// The planet's moon, or the moon's planet.
        std::vector<SiblingSpaceObject> SiblingSpaceObjects;
        std::vector<zorna::Status> Status;

        const SiblingSpaceObject* Moon() const;
        /// The id of the planet's moon; 0 without one.
        std::int64_t GetMoonId() const;
        bool HasMoon() const { return GetMoonId() > 0; }
        /// An object without a moon counts as having the moon 0.
        bool ContainsMoonId(std::int64_t moonId) const { return GetMoonId() == moonId; }
        bool operator==(const SpaceObject&) const = default;
    };
    /// What can be done with the player, as lists offer it.
    struct Action {
        zorna::ActionType ActionType = kUnknown<zorna::ActionType>;
        bool operator==(const Action&) const = default;
    };

    std::int64_t Id = 0;
    /// The player's id in the lobby.
    std::string PlatformUserId;
    std::string PlatformAccountId;
    std::int64_t HomePlanetId = 0;
    /// The planet or moon that the player looks at.
    std::int64_t CurrentPlanetId = 0;
    PlayerClassTypes ClassId{};
    std::string ProfilePicture;
    std::optional<zorna::Alliance> Alliance;
    std::vector<PlayerResource> Resources;
    bool FlaggedForDeletion = false;
    std::vector<Officer> Officers;
    std::int64_t BuildListSlots = 0;
    std::int64_t FleetTemplateSlots = 0;
    /// Until then the player, who has left the protection of beginners, is an outlaw.
    std::optional<TimePoint> NewbieProtectionsCooldownTime;
    /// Until then the player cannot change his name again.
    std::optional<TimePoint> NameChangeCooldown;
    std::optional<TimePoint> VacationModeUntil;
    bool Validated = false;
    HPRankType RankId = kUnknown<HPRankType>;
    std::int64_t SwitchSystemCoordinatesDeuteriumCosts = 0;
    /// The planets and moons in the server's order.
    std::vector<SpaceObject> SpaceObjects;
    std::int64_t PlanetSlots = 0;
    std::int64_t FleetSlots = 0;
    std::int64_t ExpeditionSlots = 0;
    std::optional<zorna::Highscore> Highscore;
    PlayerSettings Settings;
    std::optional<zorna::Lifeforms> Lifeforms;
    std::int64_t DiscoveryMissions = 0;
    std::int64_t DiscoveryMissionsLimit = 0;
    std::optional<zorna::Application> Application;
    std::vector<OccupierStatusType> Status;
    PlayerName Name;

    const SpaceObject* CurrentPlanet() const;
    const SpaceObject* HomePlanet() const;
    /// The planets without the moons, in the order that the player has given them.
    std::vector<const SpaceObject*> SortedPlanets() const;
    /// The place of the current planet among the sorted planets; for a moon, that of its planet.
    int CurrentPlanetIndex() const;

    /// Two are equal when no screen of the game would look different: the lobby's ids and the picture do not count.
    bool operator==(const Player& other) const;
};
template <>
const RecordTable& Wire<Player::SpaceObject>();
template <>
const RecordTable& Wire<Player::Action>();
template <>
const RecordTable& Wire<Player>();

using SpaceObjects = std::vector<Player::SpaceObject>;

/// The planet or moon with this id; nothing when there is none.
const Player::SpaceObject* Find(const SpaceObjects& spaceObjects, std::int64_t id);

}  // namespace zorna
