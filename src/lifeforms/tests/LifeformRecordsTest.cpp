#include <gtest/gtest.h>

#include "api/staticdata/records/Technology.h"
#include "core/json/Json.h"
#include "lifeforms/records/LifeformResponses.h"

namespace zorna {
namespace {

TEST(LifeformRecordsTest, AReasonLocksASlotBeforeItsPeopleCount) {
    using enum LifeformTechtreeSlotState;
    const auto technology = std::make_shared<Static::Technology>();
    const std::vector<RequiredPopulation> people{{LifeformTierTypes::TierOne, 70}, {LifeformTierTypes::TierTwo, 30}};
    struct Case {
        bool IsLocked;
        bool IsTaken;
        bool NeedsPeople;
        double Population;
        LifeformTechtreeSlotState State;
    };
    for (const Case& each : {Case{true, true, true, 500, Locked}, Case{true, false, true, 500, Locked},
             Case{false, true, false, 500, Locked}, Case{false, true, true, 100, Active},
             Case{false, true, true, 99.9, Inactive}, Case{false, false, true, 100, Free},
             Case{false, false, true, 99.9, NonSelectable}, Case{false, false, false, 0, Free}}) {
        LifeformResearchTierSlot slot;
        slot.Technology = each.IsTaken ? technology : nullptr;
        slot.RequiredPopulation = each.NeedsPeople ? people : std::vector<RequiredPopulation>();
        slot.LockedReasons.resize(each.IsLocked ? 1 : 0);
        EXPECT_EQ(slot.StateWith(each.Population), each.State) << each.IsLocked << each.IsTaken << each.Population;
    }
}

TEST(LifeformRecordsTest, TheFirstNameThatTellsSomethingDecides) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({"errorTypes": ["SERVICE_ERROR", "LIFEFORM_NOT_DISCOVERED"]})",
            "Lifeforms.GameplayError.LifeformNotDiscovered"},
        {R"({"errorTypes": ["LIFEFORM_MISSING_ARTIFACTS"]})", "LOCA_LIFEFORM_ARTIFACTS_INSUFFICIENT"},
        {R"({"errorTypes": []})", "LOCA_UNKNOWN_ERROR"},
    };
    for (const auto& [body, key] : cases) {
        EXPECT_EQ(FromJson<LifeformError::GameplayError>(body)->LocalizedError().Key, key);
    }
}

}  // namespace
}  // namespace zorna
