#include "fleet/models/FleetModel.h"

#include <fmt/format.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/enums/Players.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;
using Operation = FleetOperation::OperationType;
using Targets = FleetGroup::Targets;

struct Clocks {
    ManualClock Time;
    ServerDateTime ServerTime;
};

struct FleetModelTest : testing::Test, Clocks, PlanetModels {
    FleetModelTest() {
        SharedRecords<Static::Mission> missions;
        for (const std::int64_t id : {3, 7, 15}) {
            missions.push_back(std::make_shared<Static::Mission>(Static::Mission{.Id = id}));
        }
        Catalogue.StaticMissions = missions;
    }
    /// A leg that ends in some seconds.
    std::string Leg(int fleet, const char* operation, int end, int mission = 3, const std::string& more = "") {
        const auto now = Time.UtcNow().time_since_epoch() / 1s;
        return fmt::format(R"({{"fleetId": {}, "operation": "{}", "operationStartTime": {}, )"
                           R"("operationCompletionTime": {}, "missionId": {}{}}})",
            fleet, operation, now, now + end, mission, more);
    }
    template <class... Legs>
    void Answer(const Legs&... legs) {
        std::string all;
        ((all += (all.empty() ? "" : ", ") + legs), ...);
        Fleets.FleetOperationsResponse = Read<FleetOperations>("[" + all + "]");
    }
    std::vector<std::int64_t> UnderWay() {
        std::vector<std::int64_t> ids;
        for (const FleetOperation& leg : Fleets.FleetOperations().Value()) {
            ids.push_back(leg.FleetId);
        }
        return ids;
    }
    const FleetGroup& First() { return Fleets.Grouped()->front(); }

    FleetModel Fleets{Signals};
};

TEST_F(FleetModelTest, AFleetTurnsAtItsTargetAndComesHome) {
    Answer(Leg(1, "leave", 10), Leg(2, "leave", 20), Leg(1, "return", 40));
    const TimePoint start = Time.UtcNow();
    ASSERT_EQ(Fleets.Grouped()->size(), 2U);
    EXPECT_EQ(First().CurrentTarget(), Targets::TargetPlanet);
    EXPECT_EQ(First().ArrivalTime(Targets::StartPlanet), start + 10s);
    EXPECT_EQ(First().ArrivalTime(Targets::TargetPlanet), start + 40s);

    Time.Advance(4s);
    EXPECT_FLOAT_EQ(First().Progress(), 0.4F);
    EXPECT_EQ(First().WayHome(), 4s);

    Time.Advance(6s);
    const auto home = std::ranges::find(Fleets.Grouped().Value(), 1, &FleetGroup::FleetId);
    EXPECT_EQ(home->CurrentTarget(), Targets::StartPlanet);
    EXPECT_EQ(home->ArrivalTime(Targets::StartPlanet), start + 40s);
    EXPECT_EQ(home->ArrivalTime(Targets::TargetPlanet), std::nullopt);

    Time.Advance(30s);
    EXPECT_THAT(Fleets.Grouped().Value(), IsEmpty());
}

TEST_F(FleetModelTest, TheProgressOfALeg) {
    const struct {
        const char* operation;
        int end;
        const char* more;
        float progress;
    } cases[] = {
        {"hold", 10, "", 1},
        {"search", 10, "", 1},
        {"return", 10, "", 0.2F},
        {"leave", 10, R"(, "operationStartTime": 0)", 0.5F},
    };
    for (const auto& [operation, end, more, progress] : cases) {
        Answer(Leg(1, operation, end, 3, more));
        Time.Advance(2s);
        EXPECT_FLOAT_EQ(First().Progress(), progress) << operation;
    }
}

TEST_F(FleetModelTest, AFleetFliesHomeFromWhereItTurned) {
    Answer(Leg(1, "leave", 40), Leg(2, "leave", 10), Leg(2, "return", 20));
    Time.Advance(10s);
    const std::string calledBack = Leg(1, "return", 10);
    const std::string wasThere = Leg(2, "return", 10);
    for (const float left : {1.0F, 0.5F}) {
        Answer(calledBack, wasThere);
        EXPECT_FLOAT_EQ(Fleets.Grouped()->front().Place(), 0.25F * left);
        EXPECT_FLOAT_EQ(Fleets.Grouped()->back().Place(), left);
        Time.Advance(5s);
    }
}

TEST_F(FleetModelTest, WhoWaitsAtTheTargetNeedsTheWholeWayHome) {
    Answer(Leg(1, "hold", 10), Leg(1, "return", 40));
    Time.Advance(2s);
    EXPECT_EQ(First().WayHome(), 40s);
    Answer(Leg(1, "hold", 10));
    EXPECT_EQ(First().WayHome(), std::nullopt);
}

TEST_F(FleetModelTest, WhatArrivesTogetherLeavesOneEachSecond) {
    Answer(Leg(1, "return", 5), Leg(2, "return", 9), Leg(3, "return", 5), Leg(4, "return", 5));
    Time.Advance(5s);
    EXPECT_THAT(UnderWay(), ElementsAre(2, 3, 4));
    EXPECT_EQ(Fleets.Grouped()->size(), 1U);
    Time.Advance(1s);
    EXPECT_THAT(UnderWay(), ElementsAre(2, 4));
    Time.Advance(1s);
    EXPECT_THAT(UnderWay(), ElementsAre(2));
}

TEST_F(FleetModelTest, AColonyIsAnnouncedOnce) {
    int colonies = 0;
    const auto following = Signals.Subscribe<NewPlanetColonizedSignal>([&](const auto&) { ++colonies; });
    Answer(Leg(1, "leave", 5, 7), Leg(1, "return", 9, 7), Leg(2, "leave", 6, 3));
    Fleets.FleetOperationsResponse = General::Error("E_FLEET_CONVERSION_ERROR");
    EXPECT_THAT(UnderWay(), ElementsAre(1, 1, 2));
    Time.Advance(4s);
    EXPECT_EQ(colonies, 0);
    Time.Advance(20s);
    EXPECT_EQ(colonies, 1);
    EXPECT_THAT(UnderWay(), IsEmpty());
}

TEST_F(FleetModelTest, OnlyNewsWakeTheScreens) {
    int told = 0;
    const auto following = Fleets.Grouped().Subscribe([&](const auto&) { ++told; });
    Answer(Leg(1, "leave", 10), Leg(2, "leave", -1));
    EXPECT_THAT(UnderWay(), ElementsAre(1));
    EXPECT_EQ(told, 2);
    Answer(Leg(1, "leave", 10));
    EXPECT_EQ(told, 2);
    // A union waits for its slowest fleet.
    Answer(Leg(1, "leave", 15));
    EXPECT_EQ(told, 3);
    EXPECT_EQ(First().ArrivalTime(Targets::TargetPlanet), Time.UtcNow() + 15s);
    Answer(Leg(1, "leave", 15, 3, R"(, "actions": ["recall", "somethingNew"])"));
    EXPECT_TRUE(First().Current().Offers(FleetOperation::ActionType::Recall));
}

}  // namespace
}  // namespace zorna
