/*
 * Builds the single list of feats, each with a task text, a function that counts the player's
 * progress, a number handed to that function, and steps with totals and prizes. OfFleets writes
 * out the feats about flights, worlds and battles, Of derives one from a technology, and Feats
 * joins both on its first call. The counting functions share one signature so that a feat can hold
 * a plain pointer to them. They keep no state and read the Seat afresh, so progress is worked out
 * at each call and not stored here.
 */
#include "practice/game/achievements/Feats.h"

#include <algorithm>

#include "core/enums/Technologies.h"
#include "practice/World.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

constexpr const char* kAvatar = "rewardAvatar";
constexpr const char* kSkin = "rewardPlanetSkin";
constexpr const char* kTitle = "rewardTitle";
// Feat 9 counts in this measure: its first step of 30 * kDay is 2,592,000, and Unit = kDay turns
// that back into the 30 that the player reads.
constexpr std::int64_t kDay = 24 * 60 * 60;

// A mission without an entry in the map counts as 0, and asking for it adds no entry.
std::int64_t Flights(const Seat& player, int mission) {
    const auto found = player.Achievements.Flights.find(mission);
    return found == player.Achievements.Flights.end() ? 0 : found->second;
}
std::int64_t Victories(const Seat& player, int /*what*/) { return player.Achievements.Victories; }
std::int64_t UnderWay(const Seat& player, int /*what*/) { return player.Achievements.UnderWay.count(); }
// The number from Feat::What is a yes or no here: 0 counts the worlds that are no moons, anything
// else the moons. Feats 4 and 5 share the function that way.
std::int64_t Worlds(const Seat& player, int isMoon) {
    return std::ranges::count(player.Planets.All, isMoon != 0, &Planet::IsMoon);
}
// Adds up what stands on all worlds at the moment of the call: 40 on one and 70 on another make
// 110, enough for a step at 10 but not for one at 250.
std::int64_t Owned(const Seat& player, int unit) {
    std::int64_t sum = 0;
    for (const Planet& planet : player.Planets.All) {
        sum += planet.Level(unit);
    }
    return sum;
}
// The best single world counts, not the sum: levels 12, 9 and 15 give 15. Without planets the
// result is 0.
std::int64_t HighestLevel(const Seat& player, int technology) {
    std::int64_t highest = 0;
    for (const Planet& planet : player.Planets.All) {
        highest = std::max(highest, player.Planets.Level(planet, technology));
    }
    return highest;
}

// TierId names a tier by the feat's id and the place of its step, so a step put in between shifts
// the ids of all later ones. A step such as {5} has a total and no prize.
std::vector<Feat> OfFleets() {
    const Text dust{"The dust of old battles drifts through the galaxy, and with it those who look for more.",
        "Der Staub alter Schlachten treibt durch die Galaxie, und mit ihm, wer mehr davon sucht."};
    return {
        {1, {"Return from {0} expeditions", "Kehre von {0} Expeditionen zurück"}, Flights, kExpedition,
            {{100, {kAvatar, "lantern", true}}, {500, {kSkin, "ice-4712"}}, {1000, {kTitle, "Rim Walker"}},
                {5000, {kAvatar, "comet", true}}}},
        {2, {"Search {0} systems for life", "Suche in {0} Systemen nach Leben"}, Flights, kDiscovery,
            {{50, {kAvatar, "seedling"}}, {400, {kTitle, "Cartographer of the Rim"}}, {2000, {kSkin, "jungle-77"}}}},
        {3, {"Save your fleet {0} times", "Rette deine Flotte {0}-mal"}, Flights, kDeployment,
            {{100, {kTitle, "Night Watch"}}, {1000, {kTitle, "Never at Home"}}}},
        {4, {"Settle {0} planets", "Besiedle {0} Planeten"}, Worlds, 0,
            {{3, {kSkin, "terra-12"}}, {5}, {12, {kSkin, "gas-31"}}}},
        {5, {"Call {0} moons your own", "Nenne {0} Monde dein Eigen"}, Worlds, 1,
            {{2, {kSkin, "moon-99"}}, {10, {kTitle, "Kindler of Moons"}}}},
        {6, {"Bring goods to {0} worlds", "Bringe Waren zu {0} Welten"}, Flights, kTransport,
            {{1000, {kAvatar, "caravan"}}, {2500, {kTitle, "Friend of All"}}, {10000, {kSkin, "ocean-41"}}}},
        {7, {"Look at {0} strange worlds", "Sieh dir {0} fremde Welten an"}, Flights, kEspionage,
            {{500, {kTitle, "All Ears"}}, {1000, {kAvatar, "owl"}}, {5000, {kTitle, "The Quiet One"}}}},
        {8, {"Stand by others {0} times", "Steh anderen {0}-mal bei"}, Flights, kHolding,
            {{10, {kAvatar, "shield"}}, {50, {kTitle, "Harbour Master"}}}},
        {9, {"Keep fleets under way for {0} days", "Lass Flotten {0} Tage lang fliegen"}, UnderWay, 0,
            {{30 * kDay, {kAvatar, "hourglass"}}, {365 * kDay, {kTitle, "The Patient"}}}, 0, {}, kDay},
        {10, {"Win {0} battles", "Gewinne {0} Schlachten"}, Victories, 0,
            {{10, {kAvatar, "buccaneer"}}, {100}, {250, {kAvatar, "corsair", true}}, {1000, {kTitle, "Warlord"}},
                {5000}},
            3, dust},
        {11, {"Harvest {0} fields of debris", "Ernte {0} Trümmerfelder ab"}, Flights, kRecycling,
            {{50, {kSkin, "lava-31"}}, {100, {kTitle, "Scrap Baron"}}, {500}}, 3, dust},
        {12, {"Fly {0} attacks", "Fliege {0} Angriffe"}, Flights, kAttack,
            {{200, {kTitle, "Torch of the Long Night"}}, {500, {kSkin, "ice-66"}}}, 2},
        {13, {"Fire missiles {0} times", "Feuere {0}-mal Raketen ab"}, Flights, kMissiles,
            {{5, {kAvatar, "archer"}}, {25}}, 1},
    };
}

/// The feat of building a technology: its levels, or how many units were built.
Feat Of(const Technology& technology) {
    const std::string& name = technology.QualifiedName;
    const auto& [english, german] = technology.Name;
    const int id = technology.Id;
    // Units are summed by Owned against totals up to 10000, the rest is measured by HighestLevel
    // against levels up to 40. Adding 1000 to the id keeps both kinds apart from the ids 1 to 13
    // in OfFleets.
    if (IsUnit(technology)) {
        const Prize avatar{kAvatar, name, id == kMoonbreaker};
        return {1000 + id, {"Own {0} × " + english, "Besitze {0} × " + german}, Owned, id,
            {{10}, {250, avatar}, {1000}, {10000}}};
    }
    const Text task{"Bring " + english + " to level {0}", "Bringe " + german + " auf Stufe {0}"};
    std::vector<Feat::Step> steps{{5}, {10}, {25}, {40}};
    // Technology 1 is asked for first, so it gets a title at level 40 and no skin. Others without
    // a lifeform get a skin at level 10, such as terra-3 for id 3, and those of a lifeform get no
    // prize.
    if (id == 1) {
        steps.back().Gives = {kTitle, "Deep Digger"};
    } else if (technology.Lifeform == 0) {
        steps[1].Gives = {kSkin, "terra-" + std::to_string(id)};
    }
    return {1000 + id, task, HighestLevel, id, steps};
}

}  // namespace

const std::vector<Feat>& Feats() {
    // Built once, on the first call, and then shared, so references into the list stay valid while
    // the program runs.
    static const std::vector<Feat> feats = [] {
        std::vector<Feat> all = OfFleets();
        std::ranges::transform(AllTechnologies(), std::back_inserter(all), Of);
        return all;
    }();
    return feats;
}

}  // namespace zorna::practice
