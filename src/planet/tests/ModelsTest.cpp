#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/enums/BuildLists.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Resources.h"
#include "core/enums/Technologies.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"
#include "planet/records/TechLevelItems.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

struct ModelsTest : testing::Test {
    ManualClock Time;
    ServerDateTime ServerTime;
};

struct PlanetModelTest : ModelsTest, PlanetModels {
    std::vector<std::int64_t> Queue(const BuildListEntries& entries) {
        std::vector<std::int64_t> ids;
        for (const BuildListEntry& entry : entries) {
            ids.push_back(entry.ListId);
        }
        return ids;
    }
    std::optional<std::int64_t> ShownOn(BuildPage page) {
        Technologies.CurrentBuildPage = page;
        const auto& shown = Planet.ActiveInProgressTechnology().Value();
        return shown ? std::optional(shown->ListId) : std::nullopt;
    }
};

TEST_F(PlanetModelTest, AFailedFetchKeepsThePlanet) {
    Planet.CurrentPlanetResponse = General::Error("E_NO_SPACEOBJECT");
    EXPECT_FALSE(Planet.CurrentSpaceObject().Value());
    LookAt(R"({"id": 7, "buffs": [{"effectEndTime": 90}]})");
    Planet.CurrentPlanetResponse = General::Error("E_NO_SPACEOBJECT");
    EXPECT_EQ(Planet.CurrentSpaceObjectId(), 7);
    EXPECT_THAT(Planet.Buffs().Value(), SizeIs(1));
}

TEST_F(PlanetModelTest, AMoonMovesWithItsPlanet) {
    const char* const moon = R"({"id": 8, "type": "moon", "siblingSpaceObjects": [{"id": 7, "type": "planet"}]})";
    const auto isMoving = [this] { return Planet.CurrentSpaceObject().Value()->Relocation.has_value(); };
    const std::int64_t soon =
        std::chrono::duration_cast<std::chrono::seconds>(Time.UtcNow().time_since_epoch()).count() + 60;
    LookAt(moon);
    EXPECT_FALSE(isMoving()) << "nobody has told";
    LookAt(R"({"id": 7, "type": "planet", "relocation": {"state": "pending", "executionTime": )" +
           std::to_string(soon) + "}}");
    for (const bool isBefore : {true, false}) {
        LookAt(R"({"id": 9, "type": "planet"})");
        LookAt(moon);
        EXPECT_EQ(isMoving(), isBefore);
        Time.Advance(61s);
    }
}

TEST_F(PlanetModelTest, ACommandChangesTheFieldsWithoutAWord) {
    BuildListSuccessResponse answer;
    answer.CurrentSpaceObject.Fields = Fields{12, 163};
    Planet.UpdateCurrentPlanet(answer);
    EXPECT_FALSE(Planet.CurrentPlanetResponse.Value());

    LookAt(R"({"id": 7, "fields": {"used": 11, "total": 163}})");
    int told = 0;
    int toldOfResponse = 0;
    const Subscription following[] = {Planet.CurrentSpaceObject().Subscribe([&](const auto&) { ++told; }),
        Planet.CurrentPlanetResponse.Subscribe([&](const auto&) { ++toldOfResponse; })};
    Planet.UpdateCurrentPlanet(answer);
    EXPECT_EQ(Planet.CurrentSpaceObject().Value()->Fields->Used, 12);
    EXPECT_EQ(told, 1);
    EXPECT_EQ(toldOfResponse, 2);
}

TEST_F(PlanetModelTest, EachPageShowsWhatRunsThere) {
    Planet.BuildList = Read<BuildList>(R"({
        "construction": [{"listId": 1, "type": "building", "state": "in-progress"}, {"listId": 2, "type": "building"}],
        "research": [{"listId": 3, "type": "research", "state": "in-progress"}],
        "production": [{"listId": 4, "type": "ship", "state": "in-progress"}]})");
    EXPECT_THAT(Queue(Planet.InProgressTechnologies().Value()), ElementsAre(1, 3, 4));
    EXPECT_EQ(ShownOn(BuildPage::Supplies), 1);
    EXPECT_EQ(ShownOn(BuildPage::Research), 3);
    EXPECT_EQ(ShownOn(BuildPage::LifeformResearch), std::nullopt);
    EXPECT_EQ(ShownOn(BuildPage::Defenses), 4);
    Technologies.ToggleSelectedShipyard();
    EXPECT_EQ(ShownOn(BuildPage::Defenses), std::nullopt);

    EXPECT_TRUE(Planet.IsQueued(BuildTypes::Building));
    EXPECT_FALSE(Planet.IsQueued(BuildTypes::Research));
    EXPECT_EQ(Planet.GetQueueOccupiedSlotCount(BuildTypes::Building), 2);
    EXPECT_THAT(Planet.GetBuildListForBuildPage(BuildPage::Unknown), IsEmpty());

    Planet.BuildList = Read<BuildList>(R"({"production": [{"listId": 4, "type": "ship", "state": "in-progress"}]})");
    EXPECT_EQ(ShownOn(BuildPage::Defenses), 4) << "it is the only order, though the other yard's";
}

TEST_F(PlanetModelTest, OnlyQueuesThatChangedTellTheirFollowers) {
    Planet.BuildList = Read<BuildList>(R"({"construction": [{"listId": 1}], "research": [{"listId": 2}]})");
    int told = 0;
    const auto following = Planet.Construction().Subscribe([&](const auto&) { ++told; });
    Planet.BuildList = Read<BuildList>(R"({"construction": [{"listId": 1}]})");
    EXPECT_EQ(told, 1);
    EXPECT_THAT(Planet.Research().Value(), IsEmpty());
}

TEST_F(PlanetModelTest, SatellitesAreFoundInTheShipyardsQueue) {
    Know({212});
    Planet.BuildList = Read<BuildList>(R"({"production": [{"technologyId": 212, "type": "ship"}]})");
    EXPECT_NE(Planet.GetBuildListEntryForTechnology(BuildPage::Supplies, 212, false), nullptr);
    EXPECT_EQ(Planet.GetBuildListEntryForTechnology(BuildPage::Supplies, 212, true), nullptr);
    EXPECT_EQ(Planet.GetBuildListEntryForTechnology(BuildPage::Research, 212, false), nullptr);
}

TEST_F(PlanetModelTest, TheNextOrderGoesToTheShipyardThatIsFreeFirst) {
    using enum ShipyardType;
    LookAt(R"({"id": 7})");
    Know({13106});
    const struct {
        int level;
        const char* lists;
        ShipyardType free;
    } cases[] = {
        {20, R"({"productionextended": []})", PrimaryShipyard},
        {19, R"({"production": [{"endTime": 90}]})", PrimaryShipyard},
        {20, R"({"production": [{"endTime": 90}]})", MechaShipyard},
        {20, R"({"production": [{"endTime": 90}], "productionextended": [{"endTime": 90}]})", MechaShipyard},
        {20, R"({"production": [{"endTime": 90}], "productionextended": [{"endTime": 91}]})", PrimaryShipyard},
    };
    for (const auto& [level, lists, free] : cases) {
        Has(13106, level);
        Planet.BuildList = Read<BuildList>(lists);
        EXPECT_EQ(Planet.GetNextFreeShipyard(), free) << level << lists;
    }
    Technologies.SelectedShipyard = MechaShipyard;
    Technologies.Clear();
    EXPECT_EQ(Technologies.SelectedShipyard.Value(), PrimaryShipyard) << "it went with those who had built it";
}

struct TechnologyModelTest : ModelsTest, PlanetModels {};

TEST_F(TechnologyModelTest, ARecordStaysTheSameUntilItChanges) {
    Know({1, 36});
    LookAt(R"({"id": 7})");
    Has(1, 3);
    Has(1, 5, 8);
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(1), 3);
    Technologies.SetTechLevels(1, TechLevelItems());
    const PlanetTechnologyPtr mine = Technologies.GetPlanetaryTechnology(1);

    Has(1, 3);
    EXPECT_EQ(Technologies.GetPlanetaryTechnology(1), mine);
    EXPECT_THAT(Technologies.TechLevels().Value(), SizeIs(1));
    Has(1, 4);
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(1), 4);
    EXPECT_EQ(mine->Level, 3);
    EXPECT_THAT(Technologies.TechLevels().Value(), IsEmpty());

    Technologies.SetTechLevels(1, TechLevelItems());
    LookAt(R"({"id": 8})");
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(1), 5);
    EXPECT_THAT(Technologies.TechLevels().Value(), IsEmpty());
}

TEST_F(TechnologyModelTest, ResearchIsAsFarAsItsLatestRecordSays) {
    Know({1, 108});
    LookAt(R"({"id": 8, "type": "moon"})");
    for (const std::int64_t planet : {5, 6, 7}) {
        Has(108, planet == 6 ? 9 : 3, planet, R"("type": "research")");
        Has(1, 20, planet, R"("type": "building")");
    }
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(108), 9);
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(1), 0);
}

TEST_F(TechnologyModelTest, AMoonUsesTheDockOfItsPlanet) {
    Know({36});
    Has(36, 1, 7);
    Has(36, 0, 9);
    EXPECT_TRUE(Technologies.HasRepairDock(Read<SpaceObject>(R"({"id": 7, "type": "planet"})")));
    EXPECT_FALSE(Technologies.HasRepairDock(Read<SpaceObject>(R"({"id": 9, "type": "planet"})")));
    EXPECT_TRUE(Technologies.HasRepairDock(
        Read<SpaceObject>(R"({"id": 8, "type": "moon", "siblingSpaceObjects": [{"id": 7, "type": "planet"}]})")));
    EXPECT_FALSE(Technologies.HasRepairDock(Read<SpaceObject>(R"({"id": 8, "type": "moon"})")));
}

TEST_F(TechnologyModelTest, ForgetsByType) {
    Know({1, 202});
    LookAt(R"({"id": 7})");
    Has(1, 3);
    Has(202, 0, 7, R"("type": "ship", "amount": 5)");
    EXPECT_THAT(Technologies.AsSelectableShip(), SizeIs(1));
    Technologies.Clear({BuildTypes::Ship});
    EXPECT_THAT(Technologies.Ships(), IsEmpty());
    Has(1, 4);
    EXPECT_THAT(Technologies.AllTechnologies().Value(), SizeIs(1));
    Signals.Fire(SigningOut());
    EXPECT_EQ(Technologies.CurrentTechLevelForPlanet(1), 0);
}

TEST_F(TechnologyModelTest, AnOrderIsFoundOnThePageOfItsKind) {
    using enum BuildPage;
    const std::pair<std::vector<BuildPage>, BuildPage> cases[] = {
        {{Facilities, Supplies}, Supplies}, {{Supplies, Shipyard}, Shipyard}, {{Supplies}, Supplies}, {{}, Unknown}};
    for (const auto& [pages, page] : cases) {
        const auto ordered = std::make_shared<Static::Technology>(Static::Technology{.BuildPages = pages});
        EXPECT_EQ(Technologies.SelectOrdered({.Technology = ordered}), page);
        EXPECT_EQ(Technologies.GetSelectedTechnology(page), page == Unknown ? nullptr : ordered);
    }
}

struct ResourcesModelTest : ModelsTest, PlanetModels {
    void Hold(const char* resources) { Resources.SetResources(Read<std::vector<Resource>>(resources)); }
    double Amount(ResourceType type) { return Resources.GetResourceAmount(type); }
};

TEST_F(ResourcesModelTest, TellsWhatCanBePaidNow) {
    Hold(R"([{"resource": "metal", "amount": 99.6, "storageCapacity": 5000}, {"resource": "energy", "amount": -5}])");
    const auto covers = [this](ResourceType type, std::int64_t amount) {
        return Resources.CanCoverCosts({{type, amount}});
    };
    EXPECT_TRUE(covers(ResourceType::Metal, 99));
    EXPECT_FALSE(covers(ResourceType::Metal, 100));
    EXPECT_TRUE(covers(ResourceType::Energy, 0));
    EXPECT_FALSE(Resources.CanCoverConsumption({{ResourceType::Energy, 0}}));
    EXPECT_TRUE(covers(ResourceType::Crystal, 100));
    EXPECT_TRUE(covers(ResourceType::DarkMatter, 100));

    const auto option = [](const char* json) { return std::optional(Read<BuildOption>(json)); };
    const struct {
        std::optional<BuildOption> upgrade;
        bool isPaid;
        bool fits;
    } cases[] = {
        {{}, false, false},
        {option("{}"), false, true},
        {option(R"({"costs": []})"), true, true},
        {option(R"({"costs": [{"resource": "metal", "amount": 5000}]})"), false, true},
        {option(R"({"costs": [{"resource": "metal", "amount": 5001}]})"), false, false},
        {option(R"({"costs": [{"resource": "energy", "amount": 5000}]})"), false, true},
        {option(R"({"costs": [{"resource": "darkMatter", "amount": 1}]})"), true, false},
        {option(R"({"costs": [], "notPossibleReasons": [{"reason": "CapacityFull"}]})"), true, false},
    };
    for (const auto& [upgrade, isPaid, fits] : cases) {
        EXPECT_EQ(Resources.CanCoverCostsForBuildOption(upgrade), isPaid);
        EXPECT_EQ(Resources.HasEnoughStorageCapacityForBuildOption(upgrade), fits);
    }
}

TEST_F(ResourcesModelTest, EnoughFuelIsMoreThanIsNeeded) {
    EXPECT_FALSE(Resources.HasEnoughFuel(0));
    Hold(R"([{"resource": "deuterium", "amount": 100.9}])");
    EXPECT_TRUE(Resources.HasEnoughFuel(99));
    EXPECT_FALSE(Resources.HasEnoughFuel(100));
}

TEST_F(ResourcesModelTest, NothingIsLeftOfAnotherPlanet) {
    LookAt(R"({"id": 7})");
    Hold(R"([{"resource": "metal", "amount": 5}, {"resource": "food", "amount": 9}])");
    Hold(R"([{"resource": "metal", "amount": 6}, {"resource": "tritium", "amount": 9}])");
    EXPECT_EQ(Amount(ResourceType::Food), 9);
    LookAt(R"({"id": 8})");
    Hold(R"([{"resource": "metal", "amount": 7}])");
    EXPECT_EQ(Amount(ResourceType::Metal), 7);
    EXPECT_FALSE(Resources.Food().Value());
}

TEST_F(ResourcesModelTest, AmountsAloneChangeOnlyWhatIsKnown) {
    Hold(R"([{"resource": "metal", "amount": 5, "production": 30}])");
    Time.Advance(5s);
    int told = 0;
    const auto following = Resources.Metal().Subscribe([&](const auto&) { ++told; });
    Resources.SetResources({ResourceAmount{ResourceType::Metal, 5}, ResourceAmount{ResourceType::Crystal, 5}});
    EXPECT_EQ(told, 1);
    EXPECT_EQ(Resources.LastResourcesUpdate().Value(), Time.UtcNow());
    EXPECT_FALSE(Resources.Crystal().Value());
    Resources.SetResources({ResourceAmount{ResourceType::Metal, 6}});
    EXPECT_EQ(told, 2);
    EXPECT_EQ(Resources.Metal().Value()->Production, 30);
}

TEST_F(ResourcesModelTest, PlayersOwnDideZizaraBoughtAndFound) {
    EXPECT_TRUE(Resources.HasEnoughDarkMatter(0));
    Resources.SetPlayerResources(Read<std::vector<PlayerResource>>(
        R"([{"resource": "metal"}, {"resource": "darkMatter", "bought": 5, "found": 2},
            {"resource": "honorScore", "amount": 12}])"));
    EXPECT_EQ(Resources.GetDarkMatterAmount(), 7);
    EXPECT_EQ(Resources.HonorScore().Value()->Amount, 12);
}

TEST_F(ResourcesModelTest, TiersShareThePeople) {
    Hold(R"([{"resource": "population", "amount": 5000000}])");
    EXPECT_EQ(Resources.T3LifeFormAmount(), std::numeric_limits<double>::max());
    LookAt(R"({"id": 7, "lifeform": {"id": 1, "tiers": [{"tier": 2, "populationPercentage": 10},
        {"tier": 3, "populationPercentage": 50}]}})");
    EXPECT_EQ(Resources.GetPopulationAmountForTier(LifeformTierTypes::TierTwo), 500000);
    EXPECT_EQ(Resources.GetPopulationAmountForTier(LifeformTierTypes::TierThree), 250000);
}

TEST_F(ResourcesModelTest, ResourcesGrowBetweenTwoAnswers) {
    ResourceManager manager(Rules, Planet, Resources);
    const auto after = [&](Milliseconds time) {
        Time.Advance(time);
        manager.ProcessResources();
    };
    Hold(R"([{"resource": "metal", "amount": 1000, "production": 3600, "storageCapacity": 1007},
        {"resource": "crystal", "amount": 12, "production": 3600, "storageCapacity": 10},
        {"resource": "deuterium", "amount": 50, "consumption": 360000, "storageCapacity": 100},
        {"resource": "energy", "amount": 5, "production": 3600, "storageCapacity": 100}])");
    after(5s);
    EXPECT_EQ(Amount(ResourceType::Metal), 1000);
    LookAt(R"({"id": 7})");
    Resources.SetUpdated();
    after(5s);
    EXPECT_EQ(Amount(ResourceType::Metal), 1005);
    EXPECT_EQ(Amount(ResourceType::Crystal), 12);
    EXPECT_EQ(Amount(ResourceType::Deuterium), 0);
    EXPECT_EQ(Amount(ResourceType::Energy), 5);
    after(800ms);
    EXPECT_EQ(Amount(ResourceType::Metal), 1005);
    after(1500ms);
    EXPECT_EQ(Amount(ResourceType::Metal), 1006.5);
    Time.Advance(-1h);
    after(0s);
    EXPECT_EQ(Amount(ResourceType::Metal), 1006.5);
    after(5s);
    EXPECT_EQ(Amount(ResourceType::Metal), 1007);
}

constexpr const char* kPeople = R"([{"resource": "population", "amount": 1000, "storageCapacity": 5000,
        "growth": {"rate": 10, "consumes": [{"resource": "food", "perUnitConsumption": 0.01}]}},
    {"resource": "food", "amount": 100, "storageCapacity": 200, "production": 72000}])";

TEST_F(ResourcesModelTest, PeopleGrowOnlyWhereTheyLive) {
    ResourceManager manager(Rules, Planet, Resources);
    StaticSettings rules;
    rules.Features.Lifeform.Enabled = true;
    const char* const inhabited = R"({"id": 7, "type": "planet", "lifeform": {"id": 1}})";
    const struct {
        const char* planet;
        bool isEnabled;
        double people;
    } cases[] = {
        {inhabited, false, 1000},
        {R"({"id": 7, "type": "moon", "lifeform": {"id": 1}})", true, 1000},
        {R"({"id": 7, "type": "planet"})", true, 1000},
        {inhabited, true, 1050},
    };
    for (const auto& [planet, isEnabled, people] : cases) {
        rules.Features.Lifeform.Enabled = isEnabled;
        Rules.Settings = rules;
        LookAt(planet);
        Hold(kPeople);
        Time.Advance(5s);
        manager.ProcessResources();
        EXPECT_EQ(Amount(ResourceType::Population), people) << planet;
    }
    EXPECT_GT(Amount(ResourceType::Food), 100);
    Hold(kPeople);
    EXPECT_EQ(Resources.Production().OverProduction(), 10) << "known before any time has passed";
}

TEST(LifeformProductionTest, PeopleLiveOnWhatIsThere) {
    struct Case {
        const char* name;
        double people;
        double room;
        double food;
        double foodPerHour;
        double population;
        double foodChange;
        double starving;
    };
    // In these cases, each person eats a hundredth of a unit a second, and ten are born in that time.
    const Case cases[] = {
        {"grow towards what feeds them", 1000, 5000, 100, 72000, 50, 47.5, 0},
        {"grow on from the store", 2000, 5000, 100, 72000, 50, -2.5, 50},
        {"fill their room", 1990, 2000, 100, 720000, 10, 100, 0},
        {"starve without a store", 3000, 5000, 0, 72000, -50, 0, 1000},
        {"live on the store for a while", 3000, 5000, 100, 72000, 50, -52.5, 1050},
    };
    for (const Case& each : cases) {
        LifeformProduction production;
        const Resource population{.Type = ResourceType::Population,
            .Amount = each.people,
            .StorageCapacity = each.room,
            .Growth = ResourceGrowth{.Rate = 10, .Consumables = {{ResourceType::Food, 0.01}}}};
        const Resource food{
            .Type = ResourceType::Food, .Amount = each.food, .Production = each.foodPerHour, .StorageCapacity = 200};
        production.Calculate(population, food, 5);
        EXPECT_NEAR(production.Population(), each.population, 1e-6) << each.name;
        EXPECT_NEAR(production.Food(), each.foodChange, 1e-6) << each.name;
        EXPECT_NEAR(production.Starving(), each.starving, 1e-6) << each.name;

        production.Calculate(Resource(), food, 50);
        EXPECT_NEAR(production.Population(), each.population, 1e-6) << "nobody eats";
    }
}

TEST(LifeformProductionTest, NumbersWithoutSenseDoNoHarm) {
    LifeformProduction production;
    for (const double perHead : {0.0, 1e-300}) {
        const Resource population{
            .Amount = 1000, .Growth = ResourceGrowth{.Consumables = {{ResourceType::Food, perHead}}}};
        production.Calculate(population, {.Amount = 1e300}, 5);
        EXPECT_EQ(production.SustainableAmount(), 0);
        EXPECT_GE(production.TimeWithSupplies(), 0s);
    }
}

}  // namespace
}  // namespace zorna
