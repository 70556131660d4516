#include "practice/game/Newcomers.h"
#include "practice/game/fleets/Expeditions.h"
#include "practice/game/fleets/SendRules.h"
#include "practice/game/fleets/Sending.h"
#include "practice/game/introduction/Progress.h"
#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Prices.h"
#include "practice/tests/GameTest.h"

namespace zorna::practice {
namespace {

using std::chrono::seconds;

const std::string kCurrent = "player/me/spaceObject/current";
const std::string kBuildLists = "/buildLists?minimalStructure=true";

/// A newcomer who does what the introduction asks for, as fast as the server lets him.
class IntroductionTest : public GameTest {
protected:
    IntroductionTest() { m_server.StopClock(); }

    /// Begins as a newcomer who can choose among all peoples.
    void Begin(int people) {
        m_people = people;
        const std::string session = "newcomer-" + std::to_string(people);
        m_server.Visit([&](World& world) {
            const std::int64_t id = SettleNewcomer(world, session);
            world.Session.Open[session] = id;
            Json& known = world.Others.at(id).Player.Record["lifeforms"]["discovered"];
            known = Json::array({NewLifeform(people)});
        });
        m_client.Headers["wm-game-session"] = session;
    }
    template <class F>
    auto Look(F look) {
        decltype(look(std::declval<World&>())) seen{};
        m_server.Visit([&](World& world) {
            const Turn turn(world, world.Session.Open.at(m_client.Headers["wm-game-session"]));
            seen = look(world);
        });
        return seen;
    }
    template <class F>
    void WaitUntil(F isThere) {
        while (!HasFailure() && !isThere()) {
            ASSERT_LT(m_waited, seconds(120)) << "he is held up";
            m_waited += seconds(2);
            m_server.SetClockOffset(m_passed += seconds(2));
        }
    }
    double Has(const std::string& resource) {
        const Json planet = Ask("GET", kCurrent);
        for (const Json& each : planet.at("resources")) {
            if (each.at("resource") == resource) {
                return each.at("amount");
            }
        }
        return 0;
    }
    Json RecordOf(int technology) {
        const Json planet = Ask("GET", "player/me").at("currentSpaceObjectId");
        return Ask("GET", "player/me/spaceObject/" + planet.dump() + "/technology/" + std::to_string(technology));
    }
    /// Builds a level, or a unit, with all that it needs. What he lacks he buys.
    void Build(int id, std::int64_t level) {
        const Technology& technology = TechnologyOf(id);
        const char* kind = IsUnit(technology) ? "amount" : "level";
        for (std::size_t place = 0; place < technology.Needs.size(); ++place) {
            Build(technology.Needs[place], NeededLevel(place));
        }
        while (!HasFailure() && RecordOf(id).at(kind) < level) {
            Json option;
            WaitUntil([&] {
                option = RecordOf(id).at(IsUnit(technology) ? "build" : "upgrade");
                return option.at("possible") == true || option.at("purchasable") == true;
            });
            Json order{{"type", technology.Type}, {"technologyId", id}};
            order.update(IsUnit(technology) ? Json{{"amount", 1}} : Json{{"action", "upgrade"}});
            if (option.at("possible") == false) {
                order["buyMissingResourcesWithDM"] = option.at("darkMatterCost");
            }
            const Json before = RecordOf(id).at(kind);
            Ask("POST", kCurrent + (IsUnit(technology) ? "/buildLists" : kBuildLists), order.dump(), 201);
            WaitUntil([&] { return RecordOf(id).at(kind) > before; });
        }
    }
    void Send(const ChapterAction& action) {
        const int mission = action.Details.at("missionId");
        const int ship = action.Details.at("requiredTechnologies").at(0).at("technologyId");
        Build(ship, 1);
        Store("metal", 100);
        Store("deuterium", 500);
        const Place target = Look([&](World& world) {
            const Place home = world.CurrentPlanet().Where().At;
            for (Place place = home;; ++place.System) {
                for (place.Position = 5; place.Position <= 11; ++place.Position) {
                    Voyage voyage{.In = world, .From = world.CurrentPlanet(), .To = {place, "planet"}};
                    voyage.Ships = {{ship, 1}};
                    if (std::ranges::count(MissionsFor(voyage), mission)) {
                        return place;
                    }
                }
            }
        });
        Json order{{"mode", "normal"}, {"target", {{"coordinates", target}, {"spaceObjectType", "planet"}}},
            {"missionId", mission}, {"ships", {{{"technologyId", ship}, {"amount", 1}}}}};
        if (action.Details.at("requiresCargo") == true) {
            order["cargo"] = {{{"resource", "metal"}, {"amount", 100}}, {{"resource", "food"}, {"amount", 0}}};
        }
        Ask("POST", "player/me/fleets", order.dump(), 201);
    }
    void Store(const std::string& resource, std::int64_t amount) {
        const auto lacking = static_cast<std::int64_t>(std::ceil(static_cast<double>(amount) - Has(resource)));
        if (lacking > 0) {
            const auto price =
                Look([&](World& world) { return InDarkMatter(world, {{resource, static_cast<double>(lacking)}}); });
            const Json order{{"resources", {{{"resource", resource}, {"amount", lacking}}}}, {"displayedCosts", price}};
            Ask("POST", "player/me/shop/resource/package/" + resource + "/buy", order.dump());
        }
    }
    void ChooseResearch(int slot, const Json& wanted) {
        const Json tiers = Ask("GET", kCurrent + "/lifeform/research/tiers");
        const double needed =
            tiers.at(0).at("slots").at(slot - 1).at("requiredPopulation").at(0).at("amount").get<double>();
        WaitUntil([&] { return Has("population") >= needed; });
        Ask("POST", kCurrent + "/lifeform/research/tier/1/slot/" + std::to_string(slot), wanted.dump(), 204);
    }
    void Do(const ChapterAction& action) {
        const std::string& type = action.Type;
        const std::string chapter = std::to_string(action.Id / 100);
        if (type == "set_ipi_mode" || type == "visit_tech_tree") {
            Ask("PATCH",
                "player/me/immersivePlayerIntroduction/chapters/" + chapter + "/tasks/" +
                    std::to_string(action.Id / 10) + "/actions/" + std::to_string(action.Id) + "/done",
                "", 204);
        } else if (type == "build_technology") {
            const int id = action.Details.at("technologyId");
            Build(id, IsUnit(TechnologyOf(id)) ? RecordOf(id).at("amount").get<int>() + 1
                                               : action.Details.at("level").get<int>());
        } else if (type == "rename_space_object") {
            Ask("PATCH", kCurrent, R"({"name": "Aurora"})", 204);
        } else if (type == "select_character_class") {
            Ask("PATCH", "player/me/characterClass", R"({"id": "2"})", 204);
        } else if (type == "reach_resource_amount") {
            Store("metal", 2000);
        } else if (type == "send_fleet") {
            Send(action);
        } else if (type == "recall_fleet") {
            for (const Json& fleet : Ask("GET", "player/me/fleetOperations")) {
                if (fleet.at("missionId") == action.Details.at("missionId") && !fleet.at("actions").empty()) {
                    Ask("POST", "player/me/fleet/" + fleet.at("fleetId").dump() + "/recall");
                    break;
                }
            }
        } else if (type == "send_buddy_request") {
            Ask("POST", "player/me/buddyRequests", R"({"receiverId": 102, "text": "Hello"})", 204);
        } else if (type == "join_alliance") {
            Ask("POST", "alliance/7/applications", R"({"text": "Hello"})", 201);
        } else if (type == "call_resource_trader") {
            Ask("POST", kCurrent + "/resources/exchange/call", R"({"resource": "metal"})", 201);
            Ask("POST", kCurrent + "/resources/exchange/trade",
                R"({"resources": [{"resource": "crystal", "amount": 9, "recycled": 0}]})", 201);
        } else if (type == "select_lifeform") {
            Ask("PATCH", kCurrent + "/lifeform", Json{{"id", std::to_string(m_people)}}.dump(), 204);
        } else if (type == "unlock_lifeform_research_slot") {
            Build(10103 + 1000 * m_people, 1);
        } else if (type == "fill_lifeform_tech_slot") {
            ChooseResearch(1, {{"option", "guaranteed"}});
        } else if (type == "artifact_purchase") {
            ChooseResearch(2, {{"option", "artifacts"}, {"lifeformId", std::to_string(m_people % 4 + 1)}});
        } else if (type == "mission_result") {
            const Place home = Look([](World& world) { return world.CurrentPlanet().Where().At; });
            const Json target{{"coordinates", Place{home.Galaxy, home.System, 3}}, {"spaceObjectType", "planet"}};
            for (const auto& [resource, amount] : PriceOfDiscovery()) {
                Store(resource, static_cast<std::int64_t>(amount));
            }
            Ask("POST", "player/me/fleets", Json{{"mode", "discover"}, {"target", target}}.dump(), 201);
        } else if (type == "modify_resource_settings") {
            WaitUntil([&] { return Ask("GET", "player/me").at("spaceObjects").size() == 2; });
            const auto go = [&](std::size_t planet) {
                const int id = Look([&](World& world) { return world.Planets.All.at(planet).Id; });
                Ask("PATCH", "player/me", Json{{"currentSpaceObjectId", std::to_string(id)}}.dump(), 204);
            };
            go(1);
            Build(1, 1);
            Ask("PATCH", kCurrent + "/technology/1/workload", R"({"techId": 1, "workload": 80})");
            go(0);
        } else if (type == "demolish_technology") {
            Store("metal", 500);
            Store("crystal", 500);
            Ask("POST", kCurrent + kBuildLists, R"({"type": "building", "action": "demolish", "technologyId": 4})",
                201);
        } else {
            FAIL() << "nobody knows how to do this: " << type;
        }
        WaitUntil([&] {
            Ask("GET", "player/me/immersivePlayerIntroduction/chapters");
            return Look([&](World& world) { return StateOf(world, action) == "done"; });
        });
    }
    void Claim(const std::string& what) {
        Ask("POST", "player/me/immersivePlayerIntroduction/chapters/" + what + "/rewards/claim", "", 204);
    }

    int m_people = 1;
    seconds m_passed{0};
    seconds m_waited{0};
};

TEST_F(IntroductionTest, NobodyWaitsLongForHisNextStepWhateverPeopleHeChoosesAndWhateverHeSpends) {
    for (int people = 1; people <= 4; ++people) {
        Begin(people);
        const bool isCurious = people % 2 == 0;
        for (const Chapter& chapter : Chapters()) {
            for (const ChapterTask& task : chapter.Tasks) {
                SCOPED_TRACE("people " + std::to_string(people) + ", task " + std::to_string(task.Id));
                m_waited = seconds(0);
                if (isCurious) {
                    Look([](World& world) { return world.CurrentPlanet().Stock["metal"] /= 2; });
                }
                for (const ChapterAction& action : task.Actions) {
                    Do(action);
                    ASSERT_FALSE(HasFailure()) << action.Id;
                }
                if (!isCurious) {
                    Claim(std::to_string(chapter.Id) + "/tasks/" + std::to_string(task.Id));
                }
            }
            if (!isCurious) {
                Claim(std::to_string(chapter.Id));
            }
        }
    }
}

}  // namespace
}  // namespace zorna::practice
