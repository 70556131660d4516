#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Classes.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/enums/Units.h"
#include "core/json/Json.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"
#include "planet/records/BuildListAnswers.h"
#include "planet/records/BuildListErrors.h"
#include "planet/records/PlanetErrors.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "planet/records/Resources.h"
#include "planet/records/TechLevelItems.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/records/WorkloadOverload.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

template <class T>
T Read(const std::string& json) {
    std::string problem;
    auto value = FromJson<T>(json, &problem);
    EXPECT_TRUE(value) << problem;
    return value.value_or(T());
}

struct BuildListEntryTest : testing::Test {
    /// An entry that began and ends so many seconds from now.
    BuildListEntry Entry(int start, int end, const std::string& more = R"("state": "in-progress")") {
        const auto at = [this](int seconds) { return std::to_string(Time.UtcNow().time_since_epoch() / 1s + seconds); };
        return Read<BuildListEntry>(R"({"startTime": )" + at(start) + R"(, "endTime": )" + at(end) + ", " + more + "}");
    }
    ManualClock Time;
    ServerDateTime ServerTime;
};

TEST_F(BuildListEntryTest, TellsHowFarItIs) {
    const BuildListEntry entry = Entry(-150, 450);
    EXPECT_FLOAT_EQ(entry.CompletionPercentage(), 0.75F);
    EXPECT_EQ(entry.RemainingTimeSpan(), 450s);
    EXPECT_FALSE(entry.IsFinished());
    Time.Advance(570s);
    EXPECT_FLOAT_EQ(entry.CompletionPercentage(), -0.2F);
    EXPECT_TRUE(entry.IsFinished());
    EXPECT_FALSE(entry.WasFinishedUponRetrieval);
    EXPECT_TRUE(Entry(-20, -10).WasFinishedUponRetrieval);
    EXPECT_EQ(Entry(10, 10).CompletionPercentage(), 0);

    const auto endless = Read<BuildListEntry>(R"({"amount": 5, "buildTimePerUnit": 60, "accelerate": {}})");
    EXPECT_FALSE(endless.IsFinished());
    EXPECT_EQ(endless.RemainingTimeSpan(), 0s);
    EXPECT_EQ(endless.CompletionPercentage(), 0);
    EXPECT_EQ(endless.UnitsBuilt(), 5);
    EXPECT_FALSE(endless.CanBeAccelerated());
}

TEST_F(BuildListEntryTest, CountsTheUnitsOfAnOrder) {
    const struct {
        int secondsLeft;
        const char* secondsPerUnit;
        int remaining;
        int built;
    } cases[] = {{125, "60", 3, 7}, {0, "60", 0, 10}, {-400, "60", -6, 10}, {125, "0", 0, 10}};
    for (const auto& [left, perUnit, remaining, built] : cases) {
        const auto order = Entry(-475, left, std::string(R"("amount": 10, "buildTimePerUnit": )") + perUnit);
        EXPECT_EQ(order.UnitsRemaining(), remaining) << left;
        EXPECT_EQ(order.UnitsBuilt(), built) << left;
    }
}

TEST_F(BuildListEntryTest, OnlyLongEntriesThatRunCanBeAccelerated) {
    const std::string running = R"("state": "in-progress", "accelerate": {"darkMatterCost": 750})";
    EXPECT_TRUE(Entry(-1, 30, running).CanBeAccelerated());
    EXPECT_FALSE(Entry(0, 30, running).CanBeAccelerated());
    EXPECT_FALSE(Entry(-1, 30, R"("state": "pending", "accelerate": {})").CanBeAccelerated());
    EXPECT_FALSE(Entry(-1, 30).CanBeAccelerated());
}

TEST_F(BuildListEntryTest, ReadsWhatTheServerLeavesOut) {
    const auto bare = Read<BuildListEntry>("{}");
    EXPECT_EQ(bare.Mode, BuildMode::Build);
    EXPECT_EQ(bare.State, BuildListState::Pending);
    EXPECT_EQ(Read<BuildListEntry>(R"({"state": "odd"})").State, BuildListState::Unknown);
    EXPECT_EQ(FromJson<BuildListEntry>(R"({"endTime": "soon"})"), std::nullopt);

    const auto second = Read<BuildListEntry>(R"({"type": "ship_2nd"})");
    EXPECT_EQ(second.ShipyardType(), ShipyardType::MechaShipyard);
    EXPECT_FALSE(second.IsCancelable());
    EXPECT_NE(second, Read<BuildListEntry>(R"({"type": "ship"})"));
    BuildListEntry same = second;
    same.Technology = std::make_shared<Static::Technology>();
    EXPECT_EQ(same, second);
}

TEST(BuildListTest, ResearchComesSecond) {
    const auto lists = Read<BuildList>(R"({"construction": [{"listId": 1}], "production": [{"listId": 3}],
        "research": [{"listId": 2}], "lifeformResearch": null})");
    std::vector<std::int64_t> ids;
    for (const BuildListEntry* entry : lists.All()) {
        ids.push_back(entry->ListId);
    }
    EXPECT_THAT(ids, ElementsAre(1, 2, 3));
    EXPECT_EQ(Read<BuildList>(R"({"research": []})"), BuildList());
}

TEST(PlanetErrorsTest, TheFirstKnownNameDecides) {
    const auto refused = [](const char* json) { return Read<BuildList::GamePlayError>(json).LocalizedError(); };
    EXPECT_EQ(refused(R"({"errorTypes": ["ODD", "QUEUE_FULL", "MISSING_RESOURCES"]})"),
        Localizable("LOCA_ALL_BUILDLIST_FULL"));
    EXPECT_EQ(refused("{}"), Localizable("LOCA_UNKNOWN_ERROR"));
    EXPECT_EQ(refused(R"({"ErrorTypes": ["MISSING_RESOURCES"], "MissingResources": [{"name": "metal"}]})").Key,
        "Error.BuildList.MissingResources");
    EXPECT_EQ(Read<BuildList::ResourceNotFoundError>(R"({"resourceType": "buildListEntry"})").LocalizedError().Key,
        "Error.BuildList.BuildListEntry");

    const auto kept = [](const char* json) { return Read<Planet::Delete::GamePlayError>(json); };
    EXPECT_EQ(kept(R"({"errorTypes": ["ACTION_IN_PROGRESS"], "action": "research"})").LocalizedError().Key,
        "Planet.Delete.GamePlayError.Research");
    EXPECT_EQ(kept(R"({"errorTypes": ["SERVICE_ERROR", "LAST_PLANET"]})").LocalizedError().Key,
        "Planet.Delete.GamePlayError.LastPlanet");
    EXPECT_EQ(Read<Planet::Costs::GamePlayError>(R"({"errorTypes": ["SERVICE_ERROR"]})").LocalizedError().Key,
        "Error.ServiceError");
}

TEST(PlanetTechnologyTest, ReadsItsOptions) {
    const std::string json = R"({"planetId": 7, "type": "building", "level": 3, "upgrade": {"possible": true,
        "costs": [{"amount": 60, "missing": 5}], "warnings": [{"type": "bonusCapReached"}, {"type": "lastField"}],
        "notPossibleReasons": [{"reason": "capacityfull", "cooldown": 90}]}, "demolish": {"possible": true},
        "workload": {"current": 100, "options": [{"value": 110, "overload": "classRequired"}]}})";
    const auto mine = Read<PlanetTechnology>(json);
    EXPECT_TRUE(mine.Upgrade->HasLastSlotWarning());
    EXPECT_TRUE(Contains(mine.Upgrade->NotPossibleReasons, NotPossibleReason::CapacityFull));
    EXPECT_EQ(mine.Upgrade->Costs->at(0).Resource, ResourceType::Metal);
    EXPECT_EQ(mine.Workload->Options[0].Overload, WorkloadOverload::ClassRequired);
    EXPECT_TRUE(mine.CanDemolish());
    EXPECT_TRUE(mine.IsBuilding());
    EXPECT_FALSE(Read<PlanetTechnology>(R"({"upgrade": {}})").Upgrade->HasLastSlotWarning());

    PlanetTechnology same = mine;
    same.BuildingPossible = true;
    same.ResearchNetwork = ResearchNetwork{12};
    EXPECT_EQ(same, mine);
    same.Level = 4;
    EXPECT_NE(same, mine);
    EXPECT_EQ(IdentityOf(same), IdentityOf(mine));
}

TEST(PlanetTechnologyTest, KnowsItsShip) {
    const auto cruiser = std::make_shared<Static::Technology>(Static::Technology{.QualifiedName = "interceptor"});
    EXPECT_EQ(ShipType({.Technology = cruiser}), ShipTypes::Battlecruiser);
    EXPECT_EQ(ShipType({}), ShipTypes::Unknown);
}

TEST(TechnologyBonusTest, ComparesWhatIsShown) {
    const auto bonus = [](const std::string& source) { return Read<TechnologyBonus::BonusSource>(source); };
    EXPECT_EQ(bonus(R"({"research": 0.1})"), (TechnologyBonus::BonusSource{0.1 + 1e-16}));
    EXPECT_NE(bonus(R"({"research": 0.1})"), (TechnologyBonus::BonusSource{0.1 + 1e-14}));
    EXPECT_NE(bonus(R"({"research": 0.1, "characterClass": 0})"), bonus(R"({"research": 0.1})"));
    EXPECT_EQ(Read<TechnologyBonus>(R"({"rapidfire": {"against": [{"value": 5}]}})").RapidFire->Against[0].Value, 5);
}

TEST(TechLevelItemsTest, RowsAreWhatTheirLevelsAre) {
    const auto table = [](const std::string& rows) { return Read<TechLevelItems>(R"({"levels": [)" + rows + "]}"); };
    const auto rich = table(R"({"level": 3, "production": [{"resource": "crystal", "amount": 20, "percentage": 1.5}],
        "characterClassBonus": [{"characterClassId": 2}]}, {"level": 4})");
    EXPECT_EQ(rich.Levels[0].Production[0].Percentage, 1.5F);
    EXPECT_EQ(rich.Levels[0].CharacterClassBonus[0].CharacterClassId, PlayerClassTypes::General);
    EXPECT_EQ(rich, table(R"({"level": 3}, {"level": 4})"));
    EXPECT_NE(rich, table(R"({"level": 4}, {"level": 3})"));
}

}  // namespace
}  // namespace zorna
