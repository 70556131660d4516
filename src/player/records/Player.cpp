#include "player/records/Player.h"

#include <algorithm>

#include "api/records/PlayerNameForms.h"
#include "core/collections/Sequences.h"
#include "core/enums/Classes.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/storage/CustomPlanetSortOrder.h"

namespace zorna {
namespace {

const SiblingSpaceObject* FindSibling(const Player::SpaceObject& spaceObject, SpaceObjectType type) {
    const auto& siblings = spaceObject.SiblingSpaceObjects;
    const auto found = std::ranges::find(siblings, type, &SiblingSpaceObject::Type);
    return found != siblings.end() ? &*found : nullptr;
}

}  // namespace

const Player::SpaceObject* Find(const SpaceObjects& spaceObjects, std::int64_t id) {
    const auto found = std::ranges::find(spaceObjects, id, &Player::SpaceObject::Id);
    return found != spaceObjects.end() ? &*found : nullptr;
}

const SiblingSpaceObject* Player::SpaceObject::Moon() const { return FindSibling(*this, SpaceObjectType::Moon); }

std::int64_t Player::SpaceObject::GetMoonId() const {
    const SiblingSpaceObject* moon = Moon();
    return moon != nullptr ? moon->Id : 0;
}

const Player::SpaceObject* Player::CurrentPlanet() const { return Find(SpaceObjects, CurrentPlanetId); }
const Player::SpaceObject* Player::HomePlanet() const { return Find(SpaceObjects, HomePlanetId); }

std::vector<const Player::SpaceObject*> Player::SortedPlanets() const {
    std::vector<const SpaceObject*> planets;
    for (const SpaceObject& spaceObject : SpaceObjects) {
        if (spaceObject.Type == SpaceObjectType::Planet) {
            planets.push_back(&spaceObject);
        }
    }
    std::ranges::stable_sort(planets, CustomPlanetSortOrder::GetInstance(PlatformAccountId));
    return planets;
}

int Player::CurrentPlanetIndex() const {
    const SpaceObject* planet = CurrentPlanet();
    if (planet != nullptr && planet->Type == SpaceObjectType::Moon) {
        const SiblingSpaceObject* below = FindSibling(*planet, SpaceObjectType::Planet);
        planet = below != nullptr ? Find(SpaceObjects, below->Id) : nullptr;
    }
    return planet != nullptr ? IndexOf(SortedPlanets(), planet) : 0;
}

bool Player::operator==(const Player& other) const {
    const auto compared = [](const Player& player) {
        return std::tie(player.Id, player.HomePlanetId, player.CurrentPlanetId, player.ClassId, player.Alliance,
            player.Resources, player.FlaggedForDeletion, player.Officers, player.BuildListSlots,
            player.FleetTemplateSlots, player.NewbieProtectionsCooldownTime, player.NameChangeCooldown,
            player.VacationModeUntil, player.Validated, player.RankId, player.SwitchSystemCoordinatesDeuteriumCosts,
            player.SpaceObjects, player.PlanetSlots, player.FleetSlots, player.ExpeditionSlots, player.Highscore,
            player.Settings, player.Lifeforms, player.DiscoveryMissions, player.DiscoveryMissionsLimit,
            player.Application, player.Status);
    };
    return compared(*this) == compared(other) && Name.ToString() == other.Name.ToString();
}

template <>
const RecordTable& Wire<Player::SpaceObject>() {
    using T = Player::SpaceObject;
    static const RecordTable table = TableFor<T, BasicSpaceObject>({
        {"fields", &T::Fields},
        {"temperature", &T::Temperature},
        {"siblingSpaceObjects", &T::SiblingSpaceObjects},
        {"status", &T::Status},
    });
    return table;
}

template <>
const RecordTable& Wire<Player::Action>() {
    static const RecordTable table = TableFor<Player::Action>({{"type", &Player::Action::ActionType}});
    return table;
}

template <>
const RecordTable& Wire<Player>() {
    static const RecordTable table = TableFor<Player>({
        {"id", &Player::Id},
        {"platformUserId", &Player::PlatformUserId},
        {"platformAccountId", &Player::PlatformAccountId},
        {"name", &Player::Name, NameForm()},
        {"language", &Player::Name, NameLanguageForm()},
        {"homeSpaceObjectId", &Player::HomePlanetId},
        {"currentSpaceObjectId", &Player::CurrentPlanetId},
        {"classId", &Player::ClassId},
        {"profilePicture", &Player::ProfilePicture},
        {"alliance", &Player::Alliance},
        {"resources", &Player::Resources},
        {"flaggedForDeletion", &Player::FlaggedForDeletion},
        {"officers", &Player::Officers},
        {"buildListSlots", &Player::BuildListSlots},
        {"fleetTemplateSlots", &Player::FleetTemplateSlots},
        {"newbieProtectionsCooldownTime", &Player::NewbieProtectionsCooldownTime, UnixTime()},
        {"nameChangeCooldown", &Player::NameChangeCooldown, UnixTime()},
        {"vacationModeUntil", &Player::VacationModeUntil, UnixTime()},
        {"validated", &Player::Validated},
        {"rankId", &Player::RankId},
        {"switchSystemCoordinatesDeuteriumCosts", &Player::SwitchSystemCoordinatesDeuteriumCosts},
        {"spaceObjects", &Player::SpaceObjects},
        {"planetSlots", &Player::PlanetSlots, SkipNull()},
        {"fleetSlots", &Player::FleetSlots, SkipNull()},
        {"expeditionSlots", &Player::ExpeditionSlots, SkipNull()},
        {"highscore", &Player::Highscore},
        {"settings", &Player::Settings, SkipNull()},
        {"lifeforms", &Player::Lifeforms},
        {"discoveryMissions", &Player::DiscoveryMissions},
        {"discoveryMissionsLimit", &Player::DiscoveryMissionsLimit},
        {"allianceApplication", &Player::Application},
        {"status", &Player::Status},
    });
    return table;
}

}  // namespace zorna
