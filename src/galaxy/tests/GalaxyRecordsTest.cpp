#include <gmock/gmock.h>

#include "core/enums/EnumTexts.h"
#include "core/enums/Galaxy.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/Resources.h"
#include "core/json/Json.h"
#include "core/storage/MemoryPreferences.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/models/GalaxyModel.h"

namespace zorna {
namespace {

using testing::ElementsAre;

template <class T>
T Read(const std::string& json) {
    return FromJson<T>(json).value();
}

TEST(GalaxyRecordsTest, AReasonThatNobodyKnowsStandsInNobodysWay) {
    const auto action = Read<SystemAction>(
        R"({"type": "RelocatePlanet", "notPossibleReasons": [{"reason": "newest"}, {"reason": "cooldown", "cooldown": 7}]})");
    EXPECT_EQ(action.NotPossibleReason()->Cooldown, 7);
    EXPECT_TRUE(
        Read<SystemAction>(R"({"type": "Discover", "notPossibleReasons": [{"reason": "newest"}]})").IsPossible());

    const auto position = Read<SystemObject>(
        R"({"position": 4, "type": "newest", "actions": [{"type": "RelocatePlanet", "notPossibleReasons":
            [{"reason": "cooldown"}, {"reason": "positionAlreadyReserved"}]}, {"type": "Discover"}]})");
    using enum PositionActionType;
    EXPECT_EQ(position.Slot(), SlotType::Unoccupied);
    EXPECT_TRUE(position.HasNotPossibleSlotAction(RelocatePlanet, NotPossibleReasonType::PositionAlreadyReserved));
    EXPECT_FALSE(position.HasNotPossibleSlotAction(Discover, NotPossibleReasonType::PositionAlreadyReserved));
    EXPECT_FALSE(position.HasNotPossibleSlotAction(Colonize, NotPossibleReasonType::None));
}

TEST(GalaxyRecordsTest, ErrorsSayWhatIsInTheWay) {
    const auto text = []<class T>(std::type_identity<T>, const char* names) {
        return Read<T>("{\"errorTypes\": " + std::string(names) + "}").LocalizedError().Key;
    };
    constexpr std::type_identity<Galaxy::GameplayError> refused;
    constexpr std::type_identity<Galaxy::ForbiddenError> forbidden;
    constexpr std::type_identity<RelocationError> moved;
    EXPECT_EQ(text(refused, R"(["INVALID_API_SECURITY_TOKEN", "NEWEST", "PHALANX_OUT_OF_RANGE"])"),
        "LOCA_SYSTEM_PHALANX_OUT_OF_RANGE");
    EXPECT_EQ(text(refused, R"(["phalanx_out_of_range"])"), "LOCA_UNKNOWN_ERROR");
    EXPECT_EQ(text(refused, R"(["SERVICE_ERROR", "FLEET_OCCUPIED"])"), "Error.ServiceError");
    EXPECT_EQ(text(forbidden, R"(["NEWEST", "VACATION_MODE"])"), "LOCA_UNKNOWN_ERROR");
    EXPECT_EQ(text(forbidden, R"(["VACATION_MODE"])"), "ForbiddenError.VacationMode");
    EXPECT_EQ(text(moved, R"(["SERVICE_ERROR", "POSITION_RESERVED"])"), "GalaxyOverview.APIError.POSITION_RESERVED");

    using Reasons = Galaxy::NotPossibleReasons;
    const auto reasons = Read<Reasons>(R"({"discoverSystem": [{"reason": "MissingResources", "resources":
        [{"resource": "metal"}, {"resource": "newest"}, {"resource": "deuterium"}]}]})");
    EXPECT_THAT(reasons.DiscoverSystem.front().GetLocalizable().Parameters,
        ElementsAre(TextParameter(Localize(ResourceType::Metal) + ", " + Localize(ResourceType::Deuterium))));
}

struct Facts : IGameFacts {
    std::string TechnologyName(std::int64_t id) const override { return std::to_string(id); }
    std::string MissionName(std::int64_t /*id*/) const override { return ""; }
    std::optional<PlayerClassTypes> PlayerClass() const override { return {}; }
};

TEST(GalaxyRecordsTest, WhatIsMissingIsWhatTheOrderNeeds) {
    const Facts facts;
    const char* missing = R"({"errorTypes": ["TECHNOLOGY_REQUIRED"]})";
    EXPECT_THAT(Read<Galaxy::GameplayError>(missing).LocalizedError().Parameters, ElementsAre(TextParameter("42")));
    EXPECT_THAT(Read<Galaxy::MissileError>(missing).LocalizedError().Parameters, ElementsAre(TextParameter("44, 117")));
}

TEST(GalaxyRecordsTest, TheFilterHidesWhatThePlayerDoesNotWantToSee) {
    using enum GalaxyModel::HideOptions;
    const auto taken = [](const char* status) {
        return Read<SystemObject>("{\"occupier\": {\"id\": 5, \"status\": [" + std::string(status) + "]}}");
    };
    const SystemObject free;
    const SystemObject space{.Type = PositionType::InfiniteSpace};
    const struct {
        GalaxyModel::HideOptions option;
        std::vector<bool> hidden;
    } cases[] = {
        {Unknown, {false, false, false, false, false, false}},
        {Unoccupied, {true, false, false, false, false, false}},
        {Inactive, {false, false, false, true, true, false}},
        {Active, {false, false, true, false, false, true}},
        {Vacation, {false, false, false, false, false, true}},
    };
    MemoryPreferences device;
    for (const auto& [option, hidden] : cases) {
        GalaxyModel(device).VisibilityOption = option;
        const GalaxyModel model(device);
        std::vector<bool> seen;
        for (const SystemObject& position : {free, space, taken(""), taken(R"("Inactive", "vacation")"),
                 taken(R"("long-inactive")"), taken(R"("Vacation")")}) {
            seen.push_back(model.IsFilteredOut(position));
        }
        if (option == Vacation) {
            EXPECT_TRUE(seen[3]) << "he is on holiday as well";
            seen[3] = false;
        }
        EXPECT_EQ(seen, hidden) << static_cast<int>(option);
    }
}

}  // namespace
}  // namespace zorna
