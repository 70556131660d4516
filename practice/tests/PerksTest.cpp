/*
 * Measures what a class, an officer or a lifeform technology does to the figures the server hands
 * out. Every case takes a figure, writes the perk into the world through Visit, takes the figure
 * again and compares the two by factor and addend, so no absolute values need to be kept here. The
 * figures come from requests like a client's, except for the yield of expeditions, which is read
 * from the world while a flight is played through. Cases share one world, so each must take its
 * perk away again before the next one measures its baseline.
 */
#include "practice/game/Perks.h"

#include "practice/game/fleets/Launch.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

/// A player whom nobody serves, on a colony without people.
class PerksTest : public GameTest {
protected:
    PerksTest() {
        // Planet 7 becomes the current one, so requests for "current" and for 7 mean the same
        // planet. It gets ships for the expeditions below, which send 99 of 203 and 9 of 206.
        m_server.Visit([](World& world) {
            world.Player.Record.update({{"classId", 0}, {"currentSpaceObjectId", 7}});
            world.Player.Record["alliance"]["classId"] = 0;
            world.Planets.Officers.clear();
            world.Planets.Find(7).Has.insert({{202, 100}, {203, 100}, {206, 1000}});
        });
    }

public:
    // Looks the resource up by name in the current planet's answer. One that isn't listed counts
    // as zero.
    double Made(const std::string& resource) {
        const Json planet = Ask("GET", "player/me/spaceObject/current");
        for (const Json& each : planet.at("resources")) {
            if (each.at("resource") == resource) {
                return each.at("production");
            }
        }
        return 0;
    }
    double Slots(const char* name) { return Ask("GET", "player/me").at(name); }
    // The option picks the part of the answer to read: "upgrade" for what is raised by a level,
    // "build" for ships, as with 207 below.
    double TimeFor(int technology, const char* option = "upgrade") {
        return Ask("GET", "player/me/spaceObject/7/technology/" + std::to_string(technology)).at(option).at("duration");
    }
    double StudyTime() { return TimeFor(113); }
    // The ship's number is pasted between two raw strings, which together make the JSON body. The
    // amount is fixed at 100, so figures for one ship can be compared before and after a perk.
    Json Check(int ship) {
        return Ask("POST", "galaxy/4/system/221/position/7/spaceObject/planet/checkTarget",
            R"({"ships": [{"technologyId": )" + std::to_string(ship) +
                R"(, "amount": 100}], "options": {"speedPercentage": 100, "unionId": null}})");
    }
    // Reads the last speed of the first mission offered, so both measurements of a case look at
    // the same place in the answer.
    double Fuel(int ship) {
        const Json fastest = Check(ship).at("availableMissions").at(0).at("speeds").back();
        return fastest.at("fuelConsumptions").at(0).at("amount");
    }
    double MaxSpeed(int ship) { return Check(ship).at("briefing").at("maxSpeed"); }
    double Hold(int ship) { return Check(ship).at("briefing").at("cargoCapacity"); }
    /// How much metal an expedition brings that finds some.
    double Harvest() {
        double found = 0;
        m_server.Visit([&](World& world) {
            // This is a reference and follows the stock as time passes, while the next line keeps
            // a copy of the old value.
            const double& metal = world.Planets.Find(7).Stock["metal"];
            const double before = metal;
            // Both measurements of a case start from the same last flight number. Found does
            // likewise with a number of its own.
            world.Fleets.LastFlight = 185;
            Flight flight{
                .OwnerId = 1, .Mission = kExpedition, .From = {{1, 44, 12}}, .To = {{1, 44, 16}}, .Ships = {{203, 99}}};
            // The flight is set ten seconds into the past, so living on for one more second is
            // enough for its gain to have arrived.
            flight.Schedule(world.Now() - 10s, 5s);
            SetOut(world, std::move(flight));
            world.LiveUntil(world.Now() + 1s);
            found = metal - before;
        });
        return found;
    }
    /// What an expedition brings that finds dark matter.
    double Found() {
        double found = 0;
        m_server.Visit([&](World& world) {
            // Dark matter belongs to the player, not to the planet, so the difference is taken
            // there, in whole numbers, and converted only at the end.
            const std::int64_t before = world.Player.DarkMatter();
            world.Fleets.LastFlight = 183;
            Flight flight{
                .OwnerId = 1, .Mission = kExpedition, .From = {{1, 44, 12}}, .To = {{1, 44, 16}}, .Ships = {{206, 9}}};
            flight.Schedule(world.Now() - 10s, 5s);
            SetOut(world, std::move(flight));
            world.LiveUntil(world.Now() + 1s);
            found = static_cast<double>(world.Player.DarkMatter() - before);
        });
        return found;
    }
};

TEST_F(PerksTest, WhatTheTextsPromiseIsThere) {
    // These helpers return functions that run long after the helper has ended, so they hold the id
    // or the officers by value.
    const auto ofClass = [](int id) { return [id](World& world) { world.Player.Record["classId"] = id; }; };
    const auto inAlliance = [](int id) {
        return [id](World& world) { world.Player.Record["alliance"]["classId"] = id; };
    };
    const auto with = [](std::vector<int> officers) {
        return [officers](World& world) {
            for (const int each : officers) {
                // An officer is entered with the time the service ends. A day is ample for a
                // measurement that lives on by seconds.
                world.Planets.Officers[each] = world.Now() + 24h;
            }
        };
    };
    const std::vector<int> staff(std::begin(kFiveOfficers), std::end(kFiveOfficers));
    // The figure expected is the one without the perk, times Times, plus More. Five orders in
    // place of two make 2.5; two more fleets make 1 and 2; the whole staff makes 1 and 3, the
    // admiral's two and one more.
    const struct {
        const char* Promise;
        std::function<void(World&)> Give;
        std::function<double(PerksTest&)> Figure;
        double Times;
        double More = 0;
    } cases[] = {
        {"Mines yield a fifth more", ofClass(kCollector), [](auto& at) { return at.Made("metal"); }, 1.2},
        {"Civil ships fly twice as fast", ofClass(kCollector), [](auto& at) { return at.MaxSpeed(202); }, 2},
        {"Warships burn half the deuterium", ofClass(kGeneral), [](auto& at) { return at.Fuel(206); }, 0.5},
        {"Two more fleets", ofClass(kGeneral), [](auto& at) { return at.Slots("fleetSlots"); }, 1, 2},
        {"Research takes a quarter less", ofClass(kDiscoverer), [](auto& at) { return at.StudyTime(); }, 0.75},
        {"Expeditions find half as much again", ofClass(kDiscoverer), [](auto& at) { return at.Found(); }, 1.5},
        {"Every ship holds a tenth more", inAlliance(kTraders), [](auto& at) { return at.Hold(202); }, 1.1},
        {"Five orders in place of two", with({kCommander}), [](auto& at) { return at.Slots("buildListSlots"); }, 2.5},
        {"Two more fleets", with({kAdmiral}), [](auto& at) { return at.Slots("fleetSlots"); }, 1, 2},
        {"One more expedition", with({kAdmiral}), [](auto& at) { return at.Slots("expeditionSlots"); }, 1, 1},
        {"A tenth more energy", with({kEngineer}), [](auto& at) { return at.Made("energy"); }, 1.1},
        {"Mines: a tenth more", with({kGeologist}), [](auto& at) { return at.Made("metal"); }, 1.1},
        {"A Collector's mines: a tenth more, too",
            [&](World& world) {
                // The two bonuses multiply: 1.2 * 1.1 is 1.32, and a plain sum of 1.3 would miss
                // by more than the tolerance.
                ofClass(kCollector)(world);
                with({kGeologist})(world);
            },
            [](auto& at) { return at.Made("metal"); }, 1.2 * 1.1},
        {"Research: a quarter less", with({kTechnocrat}), [](auto& at) { return at.StudyTime(); }, 0.75},
        {"All five: one more fleet than the admiral's", with(staff), [](auto& at) { return at.Slots("fleetSlots"); }, 1,
            3},
        {"All five: 2 % more than the geologist's", with(staff), [](auto& at) { return at.Made("metal"); }, 1.1 * 1.02},
    };
    for (const auto& [promise, give, figure, times, more] : cases) {
        const double without = figure(*this);
        m_server.Visit([&](World& world) { give(world); });
        // A five-hundredth of the baseline leaves room for rounding. For slots, which are small
        // whole numbers, it is less than one, so they have to match exactly.
        EXPECT_NEAR(figure(*this), without * times + more, without / 500) << promise << ", without: " << without;
        // Without this the next baseline would already hold this case's perk.
        m_server.Visit([](World& world) {
            world.Player.Record["classId"] = world.Player.Record["alliance"]["classId"] = 0;
            world.Planets.Officers.clear();
        });
    }
}

TEST_F(PerksTest, WhatLifeformsPromiseIsThere) {
    // A factor of 1 says that the technology leaves the figure alone, as 13201 does with metal,
    // while 13206 raises it.
    const struct {
        int Technology;
        std::function<double(PerksTest&)> Figure;
        double Times;  ///< at the tenth level
    } cases[] = {
        {11103, [](auto& at) { return at.StudyTime(); }, 0.665},
        {13111, [](auto& at) { return at.TimeFor(15); }, 0.665},
        {13109, [](auto& at) { return at.TimeFor(207, "build"); }, 0.817},
        {13201, [](auto& at) { return at.Made("metal"); }, 1},
        {13206, [](auto& at) { return at.Made("metal"); }, 1.3},
        {13202, [](auto& at) { return at.MaxSpeed(203); }, 1.3},
        {12204, [](auto& at) { return at.Hold(202); }, 1.1},
        {13203, [](auto& at) { return at.Fuel(203); }, 0.665},
        {14205, [](auto& at) { return at.Harvest(); }, 1.2},
    };
    for (const auto& [technology, figure, times] : cases) {
        const double without = figure(*this);
        m_server.Visit([&, id = technology](World& world) {
            Planet& planet = world.Planets.Find(7);
            // The lifeform is the fourth digit from the right: 13206 / 1000 is 13, and 13 % 10 is
            // 3.
            planet.Lifeform = id / 1000 % 10;
            planet.Has[id] = 10;
            // The tree is worked out from the lifeform and the levels, so both have to be set
            // first.
            planet.Tree = TreeOf(planet.Lifeform, planet.Has);
        });
        // Whoever has met a lifeform often has a little more of it.
        EXPECT_NEAR(figure(*this), without * times, without / 200) << technology << ", without: " << without;
        m_server.Visit([&, id = technology](World& world) { world.Planets.Find(7).Has.erase(id); });
    }
}

}  // namespace
}  // namespace zorna::practice
