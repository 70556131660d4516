#include "planet/screens/construction/ConstructionManager.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/formatting/Dates.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/BuildListController.h"
#include "planet/screens/construction/actions/BuildDecisions.h"
#include "planet/tests/PlanetControllerTest.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct ConstructionManagerTest : PlanetControllerTest {
    ConstructionManagerTest() { Arrive(); }
    void Hold(const char* resources) { Resources.SetResources(Read<std::vector<Resource>>(resources)); }
    std::string Availability(const char* costs) {
        return Manager.CalculateAvailabilityTime(
            Read<PlanetTechnology>(std::string(R"({"upgrade": {"costs": [)") + costs + "]}}"));
    }
    std::int64_t Most(std::int64_t id, const char* costs) {
        auto unit = Read<PlanetTechnology>(std::string(R"({"build": {"costs": [)") + costs + "]}}");
        unit.Technology = std::make_shared<Static::Technology>(Static::Technology{.Id = id});
        return Manager.CalculateMaxBuildAmount(unit);
    }
    TestEvents Events;
    BuildListController BuildLists{Tokens, Api, Players, Planets, Technologies, Planet, Signals, Events, Preferences};
    ModalFactory Modals;
    ToolTipController Toasts{Preferences};
    ConstructionManager Manager{BuildLists, Planet, Resources, Technologies, Player, Texts, Modals, Toasts, Questions};
};

TEST_F(ConstructionManagerTest, TellsWhenAnUpgradeCanBePaid) {
    Hold(R"([{"resource": "metal", "amount": 400, "production": 3600, "storageCapacity": 10000},
        {"resource": "crystal", "amount": 0, "storageCapacity": 10000},
        {"resource": "deuterium", "amount": 0, "production": 9000, "consumption": 5400, "storageCapacity": 10000}])");
    EXPECT_EQ(Availability(R"({"resource": "metal", "amount": 1000, "missing": 600})"), FormatTimeSpan(10min));
    EXPECT_EQ(Availability(R"({"resource": "metal", "amount": 500, "missing": 100},
        {"resource": "deuterium", "amount": 250, "missing": 250})"),
        FormatTimeSpan(250s));
    EXPECT_EQ(Availability(R"({"resource": "crystal", "amount": 500})"), "");
    for (const char* never : {R"({"resource": "metal", "amount": 10001, "missing": 9601})",
             R"({"resource": "crystal", "amount": 1, "missing": 1})"}) {
        EXPECT_EQ(Availability(never), "UpgradeAvailable.Unknown");
    }

    // The harvest feeds 2000 people.
    LookAt(R"({"id": 1, "type": "planet", "lifeform": {"id": 1}})");
    Hold(R"([{"resource": "population", "amount": 1000, "storageCapacity": 5000,
        "growth": {"rate": 10, "consumes": [{"resource": "food", "perUnitConsumption": 0.01}]}},
        {"resource": "food", "storageCapacity": 200, "production": 72000}])");
    EXPECT_EQ(Availability(R"({"resource": "population", "amount": 1600, "missing": 600})"), FormatTimeSpan(1min));
    EXPECT_EQ(
        Availability(R"({"resource": "population", "amount": 2001, "missing": 1001})"), "UpgradeAvailable.Unknown");
}

TEST_F(ConstructionManagerTest, OffersNoMoreThanTheServerTakes) {
    Hold(R"([{"resource": "metal", "amount": 10000}, {"resource": "crystal", "amount": 1200}])");
    const char* const some = R"({"resource": "metal", "amount": 2000}, {"resource": "crystal", "amount": 500})";
    EXPECT_EQ(Most(202, some), 2);
    EXPECT_EQ(Most(202, R"({"resource": "metal", "amount": 0})"), ConstructionManager::MaxBuildableAmount);
    EXPECT_EQ(Most(407, some), 1);
    EXPECT_EQ(Most(408, R"({"resource": "metal", "amount": 20000})"), 0);
    EXPECT_EQ(Manager.CalculateMaxBuildAmount({}), 0);

    const struct {
        int silo;
        int interceptors;
        int interplanetary;
        std::int64_t mostInterceptors;
        std::int64_t mostInterplanetary;
    } silos[] = {{2, 0, 0, 0, 0}, {3, 25, 0, 5, 0}, {4, 0, 0, 40, 20}, {4, 25, 5, 5, 2}, {4, 50, 0, 0, 0}};
    for (const auto& [silo, interceptors, interplanetary, most, mostInterplanetary] : silos) {
        Has(44, silo, 1);
        Has(502, 0, 1, R"("type": "missile", "amount": )" + std::to_string(interceptors));
        Has(503, 0, 1, R"("type": "missile", "amount": )" + std::to_string(interplanetary));
        EXPECT_EQ(Most(502, R"({"resource": "metal", "amount": 1})"), most) << silo;
        EXPECT_EQ(Most(503, R"({"resource": "metal", "amount": 1})"), mostInterplanetary) << silo;
    }
}

TEST_F(ConstructionManagerTest, OnlyBuildingsNeedAField) {
    LookAt(R"({"id": 1, "fields": {"used": 163, "total": 163}})");
    const auto hasSpace = [this](const char* type) {
        return Manager.HasSpaceForTechnology(Read<PlanetTechnology>(std::string(R"({"type": ")") + type + "\"}"));
    };
    EXPECT_FALSE(hasSpace("building"));
    EXPECT_FALSE(hasSpace("odd"));
    EXPECT_TRUE(hasSpace("lfbuilding"));
    LookAt(R"({"id": 1, "fields": {"used": 162, "total": 163}})");
    EXPECT_TRUE(hasSpace("building"));
}

struct BuildDecisionsTest : ConstructionManagerTest {
    BuildDecisionsTest() {
        Know({4, 14, 21, 31, 33, 109});
        Player.PlayerResponse = zorna::Player{.Id = 1, .CurrentPlanetId = 1, .BuildListSlots = 2};
        Planet.CurrentPlanetResponse = Read<SpaceObject>(R"({"id": 1, "fields": {"used": 1, "total": 9}})");
        Hold(R"([{"resource": "metal", "amount": 100, "storageCapacity": 1000}])");
        Technologies.CurrentBuildPage = BuildPage::Facilities;
        Build({});
    }
    PlanetTechnology Technology(std::int64_t id, const std::string& json) {
        auto technology = Read<PlanetTechnology>(json);
        technology.Technology = Technologies.GetStaticTechnology(id);
        return technology;
    }
    /// Orders in the queue of buildings, the first one running for that much longer.
    void Build(std::initializer_list<std::int64_t> ids, Milliseconds remaining = 0s) {
        BuildList lists;
        for (const std::int64_t id : ids) {
            lists.Construction.push_back({.BuildType = {BuildTypes::Building},
                .Technology = std::make_shared<Static::Technology>(Static::Technology{
                    .Id = id, .QualifiedName = ToEnumMemberString(static_cast<BuildingTypes>(id))})});
        }
        if (!lists.Construction.empty()) {
            BuildListEntry& first = lists.Construction.front();
            first.State = BuildListState::InProgress;
            first.EndTime = ServerDateTime::UtcNow() + remaining;
            first.StartTime = *first.EndTime - 1000s;
            first.Accelerate = Accelerate();
        }
        Planet.BuildList = lists;
    }
    BuildDecisions Decisions{Player, Planet, Technologies, Resources, Rules, Manager};
};

TEST_F(BuildDecisionsTest, AnUpgradeIsOfferedOrSaysWhatIsInItsWay) {
    using enum BuildButtonState;
    const struct {
        const char* Upgrade;
        BuildButtonState State;
    } cases[] = {
        {R"("possible": true)", UpgradeEnabled},
        {R"("notPossibleReasons": [{"reason": "MissingPrerequisites"}])", ShowTechTree},
        {R"("costs": [{"resource": "metal", "amount": 101}])", MissingResources},
        {R"("costs": [{"resource": "metal", "amount": 101}], "purchasable": true, "darkMatterCost": 1)",
            BuyWithDarkMatter},
        {R"("costs": [{"resource": "metal", "amount": 1001}], "purchasable": true, "darkMatterCost": 1)",
            MissingResources},
        {R"("costs": [{"resource": "metal", "amount": 100}])", UpgradeDisabled},
    };
    for (const auto& [upgrade, state] : cases) {
        const auto mine = Technology(4, std::string(R"({"type": "building", "upgrade": {)") + upgrade + "}}");
        EXPECT_EQ(Decisions.Build(mine), BuildDecisions::Offer{state}) << upgrade;
    }
    // The answers for a whole planet tell no more than this of a technology.
    EXPECT_EQ(Decisions.Build(Technology(4, R"({"type": "building"})")), BuildDecisions::Offer{ShowTechTree});
    EXPECT_EQ(Decisions.Build(Technology(4, R"({"type": "building", "requirementsMet": true})")),
        BuildDecisions::Offer{UpgradeEnabled});
}

TEST_F(BuildDecisionsTest, WhatIsUnderWayDecides) {
    using enum BuildButtonState;
    const auto plant = Technology(4, R"({"type": "building", "level": 3, "upgrade": {"possible": true}})");
    Build({4}, 700s);
    EXPECT_EQ(Decisions.Build(plant), (BuildDecisions::Offer{AccelerateHalveTime, UpgradeEnabled}));
    EXPECT_EQ(Decisions.TearDown(plant), Cancel);
    EXPECT_EQ(Decisions.TearDown(Technology(4, R"({"type": "ship"})")), Hide);
    Build({4}, 400s);
    EXPECT_EQ(Decisions.Build(plant), (BuildDecisions::Offer{AccelerateFinish, UpgradeEnabled}));

    Build({31, 14}, 700s);
    EXPECT_EQ(Decisions.Build(Technology(109, R"({"type": "research", "upgrade": {"possible": true}})")),
        BuildDecisions::Offer{ResearchUpgradeProgress});
    EXPECT_EQ(
        Decisions.Build(Technology(4, R"({"type": "building", "upgrade": {}})")), BuildDecisions::Offer{HireCommander});
    EXPECT_EQ(Decisions.TearDown(plant), TearDownDisabled);
    EXPECT_EQ(Decisions.TearDown(Technology(33, R"({"type": "building", "level": 3})")), Hide);
    Planet.CurrentPlanetResponse = Read<SpaceObject>(R"({"id": 1, "type": "moon", "fields": {"used": 9, "total": 9}})");
    EXPECT_EQ(Decisions.Build(plant), BuildDecisions::Offer{MoonFull});
}

}  // namespace
}  // namespace zorna
