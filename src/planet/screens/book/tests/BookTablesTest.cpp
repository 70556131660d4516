#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/time/ManualClock.h"
#include "planet/records/TechLevelItems.h"
#include "planet/records/TechnologyBonus.h"
#include "planet/screens/book/tables/BookTable.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::SizeIs;

struct HasClock {
    ManualClock Time;
};

struct BookTablesTest : testing::Test, HasClock, PlanetModels {
    /// What stands in each row, with "good" or "bad" behind what is so, and "*" where the row is the planet's own.
    static std::vector<std::string> Rows(const BookTable& table) {
        std::vector<std::string> rows;
        for (std::size_t place = 0; place < table.Cells.size(); ++place) {
            const CellContent& cell = table.Cells[place];
            if (place % table.Titles.size() == 0) {
                rows.emplace_back(cell.In == CellContent::Row::Chosen  ? "*"
                                  : cell.In == CellContent::Row::Quiet ? "~"
                                                                       : "");
            } else {
                rows.back() += " | ";
            }
            rows.back() += cell.Text + (cell.Sign > 0 ? " good" : cell.Sign < 0 ? " bad" : "");
        }
        return rows;
    }
    BookTable Levels(const char* levels, std::int64_t planetLevel, bool isAstrophysics = false) {
        return TableOfLevels(Read<TechLevelItems>(std::string(R"({"levels": [)") + levels + "]}"), planetLevel,
            isAstrophysics, Resources, Catalogue);
    }
};

TEST_F(BookTablesTest, LevelsAreComparedWithThePlanetsOwnAndWithTheOneBeside) {
    const BookTable mine = Levels(R"(
        {"level": 2, "production": [{"resource": "metal", "amount": 200}, {"resource": "crystal", "amount": 20}],
            "consumption": [{"resource": "energy", "amount": 30}]},
        {"level": 3, "production": [{"resource": "metal", "amount": 300}, {"resource": "crystal", "amount": 40}],
            "consumption": [{"resource": "energy", "amount": 50}]},
        {"level": 4, "production": [{"resource": "metal", "amount": 450}, {"resource": "crystal", "amount": 90}],
            "consumption": [{"resource": "energy", "amount": 80}]},
        {"level": 5, "production": [{"resource": "metal", "amount": 700}],
            "consumption": [{"resource": "energy", "amount": 120}]})",
        3);
    EXPECT_THAT(mine.Titles, SizeIs(9));
    EXPECT_THAT(Rows(mine),
        ElementsAre("~2 | 200 | -100 bad | -100 bad | 20 | -20 bad | -20 bad | -30 | 20 good",
            "*3 | 300 | 0 | 0 | 40 | 0 | 0 | -50 | 0",
            "4 | 450 | 150 good | 150 good | 90 | 50 good | 50 good | -80 | -30 bad",
            // This level tells less than the others; each number stays in its column.
            "5 | 700 | 400 good | 250 good |  |  |  | -120 | -70 bad"));
}

TEST_F(BookTablesTest, StoragesAreComparedWithWhatThePlanetHolds) {
    Resources.SetResources(Read<std::vector<Resource>>(R"([{"resource": "metal", "amount": 12000}])"));
    EXPECT_THAT(Rows(Levels(R"({"level": 1, "storageCapacity": [{"resource": "metal", "amount": 10000}]},
        {"level": 2, "storageCapacity": [{"resource": "metal", "amount": 20000}]})",
                    0)),
        ElementsAre("1 | 10,000 | -2,000 bad | -10,000 bad", "2 | 20,000 | 8,000 good | 10,000 good"));
}

TEST_F(BookTablesTest, OnlyWhatALevelDoesHasAColumn) {
    const struct {
        const char* level;
        const char* row;
        bool isAstrophysics = false;
    } cases[] = {
        {R"({"level": 3})", "*3"},
        {R"({"level": 3, "wrackFieldRepairPercentage": 0})", "*3"},
        {R"({"level": 3, "wrackFieldRepairPercentage": 33.5})", "*3 | 33.5 | 0"},
        {R"({"level": 3, "colonies": 2, "expeditions": 1})", "*3 | 2 | 1", true},
        {R"({"level": 3, "colonies": -1, "expeditions": 1})", "*3 | 1", true},
        {R"({"level": 3, "buildCostReductionPerTechnology": [{"percentage": 2.5}, {"percentage": -2.5}]})",
            "*3 | 2.50 bad | -2.50 good"},
        {R"({"level": 3, "phalanxRangeBonusPercentage": 1.5, "moonChancePercentageBonus": 4})", "*3 | 4 | 1.50"},
    };
    for (const auto& [level, row, isAstrophysics] : cases) {
        EXPECT_THAT(Rows(Levels(level, 3, isAstrophysics)), ElementsAre(row)) << level;
    }
    EXPECT_THAT(Levels("", 3).Titles, SizeIs(1));
    // The technology has no effect yet at its first level.
    EXPECT_THAT(
        Rows(Levels(
            R"({"level": 1, "wrackFieldRepairPercentage": 0}, {"level": 2, "wrackFieldRepairPercentage": 31.5})", 1)),
        ElementsAre("*1 |  | ", "2 | 31.5 | 31.50 good"));
}

TEST_F(BookTablesTest, AUnitTellsWhereItsValuesComeFrom) {
    Know({202, 204});
    auto bonus = Read<TechnologyBonus>(R"({
        "integralStructure": {"baseValue": 4000, "value": 9200, "bonus": {"research": 5200}},
        "shieldStrength": {"baseValue": 10, "value": 21, "bonus": {"research": 12, "characterClass": -1}},
        "attackStrength": {}, "cargoCapacity": {"value": 5},
        "rapidfire": {"against": [{"value": 5, "percentage": 80}], "from": [{"value": 3}]}})");
    const BookTable table = TableOfBonuses(bonus, false);
    EXPECT_THAT(table.Titles, SizeIs(6));
    EXPECT_THAT(Rows(table),
        ElementsAre(HasSubstr(" | 9,200 | 4,000 | 5,200 good | 0 | 0"), HasSubstr(" | 21 | 10 | 12 good | -1 bad | 0"),
            HasSubstr(" | 0 | 0 | 0 | 0 | 0"), HasSubstr(" | 5 | 0 | 0 | 0 | 0")));
    EXPECT_THAT(TableOfBonuses(bonus, true).Titles, SizeIs(7));

    bonus.RapidFire->Against[0].Technology =
        std::make_shared<Static::Technology>(Static::Technology{.Name = "<b>Probe"});
    EXPECT_THAT(RapidFireOf(bonus), Not(HasSubstr("<b>")));
    EXPECT_EQ(std::ranges::count(RapidFireOf(bonus), '\n'), 2);
    bonus.RapidFire.reset();
    EXPECT_EQ(RapidFireOf(bonus), "");
}

}  // namespace
}  // namespace zorna
