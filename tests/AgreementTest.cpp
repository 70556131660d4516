#include "api/staticdata/records/Technology.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/time/ApplicationEvent.h"
#include "events/controllers/EventsController.h"
#include "merchants/controllers/MerchantController.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/BuildMenuFooter.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "player/models/PlayerModel.h"
#include "tests/ClientTest.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::Not;
using namespace std::chrono_literals;

/// Tests that the player sees what the server has, whatever gets lost between the two.
struct AgreementTest : ClientTest {
    AgreementTest() {
        OpenInStillTime();
        EnterGame();
        AwaitAnswers();
        Sent();
    }
    void SetFocus(bool hasFocus) { Client->Services().Get<ApplicationEvent>().SetFocus(hasFocus); }
    std::int64_t CurrentOnServer() {
        std::int64_t id = 0;
        Server.Visit([&](practice::World& world) { id = world.Player.Record.at("currentSpaceObjectId"); });
        return id;
    }
    /// Expects all models to speak of the planet that the server calls the current one.
    void ExpectOnePlanet() {
        const std::int64_t id = CurrentOnServer();
        Await("the planet", [&] { return Get<PlanetModel>().CurrentSpaceObjectId() == id; });
        Await("the end of the switch", [this] { return !Get<PlanetModel>().IsSwitchingPlanets.Value(); });
        AwaitAnswers();
        EXPECT_EQ(Get<PlayerModel>().CurrentSpaceObjectId().Value(), id);
        EXPECT_FALSE(Get<TechnologyModel>().Technologies()->empty());
        std::set<std::int64_t> queued;
        Server.Visit([&](practice::World& world) {
            for (const practice::Order& order : world.Planets.Find(id).Queues["construction"]) {
                queued.insert(order.Id);
            }
        });
        std::set<std::int64_t> shown;
        for (const BuildListEntry& entry : Get<PlanetModel>().Construction().Value()) {
            shown.insert(entry.ListId);
        }
        EXPECT_EQ(shown, queued);
    }
    Observable<BuildListsResponse> Upgrade(std::int64_t building) {
        return Get<BuildListController>().BuildConstructionOrResearch(
            *Get<TechnologyModel>().GetStaticTechnology(building), 0, BuildListAction::Upgrade);
    }
};

constexpr const char* kOrders = "player/me/spaceObject/current/buildLists";

TEST_F(AgreementTest, ASwitchWithoutAnAnswerIsFoundOut) {
    auto& planets = Get<PlanetController>();
    LookAwayDuring("player/me", [&] { planets.ChangeToPlanet(3); });
    // The order comes at once, before the server has told where the player is.
    EXPECT_EQ(Result(Upgrade(4)).LocalizedError().Key, "CLIENT_OTHER_PLANET");
    ExpectOnePlanet();
    EXPECT_EQ(CurrentOnServer(), 3);

    const int silent = Server.Disturb({.Method = "PATCH", .Path = "player/me", .Hold = true});
    Sent();
    const auto switching = planets.ChangeToPlanet(7);
    AwaitRequest("PATCH player/me");
    Results(Get<PlanetController>().UpdateFleetOperations());
    Time.Advance(30s);
    EXPECT_TRUE(Result(switching).IsSuccess());
    ExpectOnePlanet();
    EXPECT_EQ(CurrentOnServer(), 7);
    Server.Release(silent);
    EXPECT_TRUE(Result(Upgrade(1)).IsSuccess());
}

/// Levels, ships and missiles are those of the planet before until the player's record has come.
TEST_F(AgreementTest, WhatStandsOnThePlanetBeforeLeadsToNoOrder) {
    constexpr std::int64_t kSilo = 44;
    auto& technologies = Get<TechnologyModel>();
    technologies.SetSelectedTechnology(BuildPage::Facilities, technologies.GetStaticTechnology(kSilo));
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_FacilityConstruction);
    const auto& shown = technologies.SelectedPlanetaryTechnology;
    Await("the silo", [&] { return shown.Value() && shown.Value()->Demolish; });
    const PlanetTechnology silo = *shown.Value();
    Server.Disturb({.Method = "GET", .Path = "player/me", .Times = 2, .Status = 500});
    Results(Get<PlanetController>().ChangeToPlanet(7));
    EXPECT_EQ(Get<PlanetModel>().CurrentSpaceObjectId(), 7);
    AwaitAnswers();
    const std::pair<const char*, std::function<void()>> questions[] = {
        {"tearing down", [&] { Get<ConstructionManager>().ShowDemolishBuildingDialog(silo); }},
        {"destroying missiles", [&] { Find<BuildMenuFooter>().OnFillUpResourcesClicked(); }}};
    for (const auto& [order, ask] : questions) {
        ask();
        EXPECT_EQ(Get<ModalFactory>().CurrentModal(), nullptr) << order;
        Get<ModalFactory>().CloseAll();
    }
    const auto scrapping = Get<MerchantController>().ScrapTechnologies({{202, 5}}, 202, {});
    EXPECT_EQ(Result(scrapping).LocalizedError().Key, "CLIENT_OTHER_PLANET");
    const auto claiming = Get<EventsController>().ClaimOnboardingReward(OnboardingRewardType::RewardDay1);
    EXPECT_TRUE(Result(claiming).IsSuccess()) << "it relies on nothing that stands there";
    PassTime(1s);
    ExpectOnePlanet();
    EXPECT_TRUE(Result(Upgrade(1)).IsSuccess());
}

TEST_F(AgreementTest, APauseInTheMiddleOfASwitchMixesNothing) {
    for (const char* path :
        {"player/me/spaceObject/current", "player/me", "player/me/spaceObject/{}/technologies/minimal"}) {
        const std::int64_t next = CurrentOnServer() == 3 ? 5 : 3;
        const int held = Server.Disturb({.Method = "GET", .Path = path, .Times = 2, .Hold = true});
        Sent();
        Get<PlanetController>().ChangeToPlanet(next);
        AwaitRequest("PATCH player/me");
        AwaitRequest("GET player/me/fleetOperations");
        SetFocus(false);
        Server.Release(held);
        SetFocus(true);
        ExpectOnePlanet();
        EXPECT_EQ(CurrentOnServer(), next) << path;
    }
}

TEST_F(AgreementTest, ASwitchOnAnotherDeviceIsFollowed) {
    const auto leaveFor = [this](int planet) {
        Server.Visit([=](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = planet; });
    };
    for (const int planet : {7, 9}) {
        // The player needs a moment to take up the other device.
        PassTime(10s);
        leaveFor(planet);
        EXPECT_EQ(Result(Upgrade(1)).LocalizedError().Key, "CLIENT_OTHER_PLANET");
        ExpectOnePlanet();
    }
}

TEST_F(AgreementTest, AnOrderWithoutAnAnswerIsShownAndNotGivenTwice) {
    Results(Get<PlanetController>().ChangeToPlanet(7));
    LookAwayDuring(kOrders, [&] { Upgrade(1); });
    EXPECT_TRUE(Result(Upgrade(1)).IsSuccess()) << "it is the same one";
    ExpectOnePlanet();
    EXPECT_EQ(Get<PlanetModel>().Construction()->size(), 1U);

    Server.Disturb({.Method = "POST", .Path = kOrders, .Body = "", .Cut = true});
    Results(Upgrade(2));
    Await("the second order", [this] { return Get<PlanetModel>().Construction()->size() == 2; });
}

TEST_F(AgreementTest, WhatTheHeaderCountsIsWhatTheServerSays) {
    const auto amounts = [this] {
        std::vector<std::int64_t> all;
        for (const auto& resource : Get<ResourcesModel>().Resources()) {
            all.push_back(resource.Value() ? static_cast<std::int64_t>(std::floor(resource.Value()->Amount)) : -1);
        }
        return all;
    };
    // The people of this planet eat up what is left.
    Server.Visit([](practice::World& world) { world.Planets.Find(8).Stock["food"] = 30; });
    for (const std::int64_t planet : {8, 1, 2, 3, 5, 6, 7}) {
        SCOPED_TRACE(planet);
        Results(Get<PlanetController>().ChangeToPlanet(planet));
        for (int minute = 0; minute < 3; ++minute) {
            Results(Get<PlanetController>().UpdateCurrentPlanet());
            const auto before = amounts();
            for (int tick = 0; tick < 11; ++tick) {
                PassTime(5s);
                AwaitAnswers();
            }
            const auto counted = amounts();
            Results(Get<PlanetController>().UpdateCurrentPlanet());
            EXPECT_EQ(counted, amounts()) << testing::PrintToString(before);
        }
    }
}

}  // namespace
}  // namespace zorna
