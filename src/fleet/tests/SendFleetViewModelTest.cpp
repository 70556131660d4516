#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <limits>

#include <fmt/format.h>

#include "core/enums/Officers.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"
#include "fleet/models/PlainSendFleetViewModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using enum MissionTypes;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

constexpr std::int64_t kAll = std::numeric_limits<std::int64_t>::max();

/// A speed of a mission, with the fuel for each hour at the target.
std::string Speed(int percent, std::vector<int> fuel = {10}) {
    std::string consumptions;
    for (std::size_t hours = 0; hours < fuel.size(); ++hours) {
        consumptions +=
            fmt::format(R"({}{{"holdingTime": {}, "amount": {}}})", hours == 0 ? "" : ", ", hours, fuel[hours]);
    }
    return fmt::format(
        R"({{"speed": {}, "flightDuration": {}, "fuelConsumptions": [{}]}})", percent, 360000 / percent, consumptions);
}
std::string Mission(MissionTypes mission, const std::string& speeds) {
    return fmt::format(R"({{"missionId": {}, "speeds": [{}]}})", static_cast<int>(mission), speeds);
}

struct SendFleetViewModelTest : testing::Test, protected PlanetModels {
    SendFleetViewModelTest() {
        Rules.Settings = StaticSettings{.Features = {.Lifeform = {.Enabled = true}}};
        Catalogue.StaticResources = {
            std::make_shared<Static::ResourceDetail>(Static::ResourceDetail{.Type = ResourceType::Food})};
        Has(ResourceType::Metal, 800);
        Has(ResourceType::Crystal, 20000);
        Has(ResourceType::Deuterium, 3040);
        Has(ResourceType::Food, 50);
    }
    void Has(ResourceType type, double amount) { Resources.SetResources({Resource{.Type = type, .Amount = amount}}); }
    static std::shared_ptr<const CheckTargetResponse> Answer(
        const std::string& missions, std::int64_t capacity = 1000) {
        return std::make_shared<const CheckTargetResponse>(Read<FleetCheckResult>(
            fmt::format(R"({{"availableMissions": [{}], "briefing": {{"cargoCapacity": {}}}}})", missions, capacity)));
    }
    void Check(const std::string& missions, std::int64_t capacity = 1000) {
        Fleet.CheckTargetResponse = Answer(missions, capacity);
    }
    void LoadCargo(ResourceType type, std::int64_t amount) { Fleet.Cargo(type)->SetValue(amount); }
    std::vector<std::int64_t> Loaded() {
        return {Fleet.Cargo(ResourceType::Metal)->Value(), Fleet.Cargo(ResourceType::Crystal)->Value(),
            Fleet.Cargo(ResourceType::Deuterium)->Value(), Fleet.Cargo(ResourceType::Food)->Value()};
    }
    std::int64_t ChosenSpeed() { return Fleet.Speed.Value() ? Fleet.Speed.Value()->Speed : 0; }

    ManualClock Time;
    ServerDateTime ServerTime;
    SendFleetViewModel Fleet{Resources, Player, Rules};
};

TEST_F(SendFleetViewModelTest, OnlyWhatIsOfferedStaysChosen) {
    const std::string both = Mission(Attacking, Speed(10)) + ", " + Mission(Transport, Speed(10) + ", " + Speed(50));
    const struct {
        MissionTypes wanted;
        std::string offered;
        MissionTypes mission;
        std::int64_t speed;
    } cases[] = {
        {Transport, both, Transport, 50},
        {Expedition, both, Attacking, 10},
        {Expedition, "", None, 0},
        // A fleet that joins a union may wait until the server lets it.
        {AcsAttack, both, AcsAttack, 0},
        {Transport, R"({"missionId": 3})", Transport, 0},
    };
    for (const auto& each : cases) {
        Fleet.Reset();
        Fleet.MissionType = each.wanted;
        Check(each.offered);
        EXPECT_EQ(Fleet.MissionType.Value(), each.mission);
        EXPECT_EQ(ChosenSpeed(), each.speed);
    }
    Check(both);
    Fleet.CheckTargetResponse = std::make_shared<const CheckTargetResponse>(General::Error("E_ARGUMENTS"));
    EXPECT_THAT(Fleet.AvailableMissionTypes().Value(), IsEmpty());
    EXPECT_EQ(Fleet.MissionType.Value(), Transport);
    EXPECT_FALSE(Fleet.Speed.Value() || Fleet.BriefingResponse().Value());
}

TEST_F(SendFleetViewModelTest, WhatWasAskedForComesBackWhenItIsPossible) {
    const std::string attack = Mission(Attacking, Speed(10));
    const std::string both = attack + ", " + Mission(MoonDestruction, Speed(10));
    Fleet.Reset();
    Fleet.MissionType = MoonDestruction;
    Check(attack);
    EXPECT_EQ(Fleet.MissionType.Value(), Attacking);
    Check(both);
    EXPECT_EQ(Fleet.MissionType.Value(), MoonDestruction);
    Check("");
    Fleet.ChooseMission(Attacking);
    Check(both);
    EXPECT_EQ(Fleet.MissionType.Value(), Attacking);

    Fleet.JoinUnion(7, {1, 2, 3}, SpaceObjectType::Planet);
    Check(both);
    EXPECT_EQ(Fleet.MissionType.Value(), AcsAttack);
    // Who wanted to fly with others does not attack alone unless he says so.
    Fleet.KeepOfferedMission();
    EXPECT_EQ(Fleet.MissionType.Value(), None);
    EXPECT_EQ(ChosenSpeed(), 0);
    EXPECT_EQ(Fleet.UnionId.Value(), 7);
    // To another target he flies with what is possible there.
    Fleet.ToLocation = Coordinate{1, 2, 4};
    Check(Mission(Transport, Speed(10)));
    EXPECT_EQ(Fleet.MissionType.Value(), Transport);
    Fleet.JoinUnion(7, {1, 2, 3}, SpaceObjectType::Planet);
    Check(Mission(AcsAttack, Speed(10)) + ", " + both);
    EXPECT_EQ(Fleet.MissionType.Value(), AcsAttack);
    Fleet.LeaveUnion();
    EXPECT_EQ(Fleet.MissionType.Value(), Attacking);
}

TEST_F(SendFleetViewModelTest, AChosenSpeedStaysWhileTheSameAreOffered) {
    const std::string speeds = Speed(50) + ", " + Speed(100) + ", " + Speed(110);
    Check(Mission(Transport, speeds));
    EXPECT_EQ(ChosenSpeed(), 110);
    Fleet.Reset();
    Check(Mission(Transport, speeds));
    EXPECT_EQ(ChosenSpeed(), 100);
    Fleet.Speed = Fleet.AvailableSpeeds()->front();
    Check(Mission(Transport, speeds));
    EXPECT_EQ(ChosenSpeed(), 50);
    Check(Mission(Transport, Speed(50) + ", " + Speed(100, {11})));
    EXPECT_EQ(ChosenSpeed(), 100);
}

TEST_F(SendFleetViewModelTest, OnlyMissionsWithAChoiceOfHoursWaitAtTheTarget) {
    Fleet.Reset();
    Check(Mission(Expedition, Speed(100, {10, 20, 30})));
    Fleet.HoldingTime = 25h;
    Check(Mission(Expedition, Speed(100, {10, 20})));
    EXPECT_EQ(Fleet.HoldingTime.Value(), 25h);
    Check(Mission(Transport, Speed(100)));
    EXPECT_EQ(Fleet.HoldingTime.Value(), 0h);
}

TEST_F(SendFleetViewModelTest, ATargetIsAPlaceOfOneKind) {
    int told = 0;
    const auto following = Fleet.IsValidTarget().Subscribe([&](bool) { ++told; });
    Fleet.ToLocation = Coordinate{1, 2, 3};
    EXPECT_TRUE(Fleet.IsValidTarget().Value());
    Fleet.ToLocationType = SpaceObjectType::Unknown;
    EXPECT_FALSE(Fleet.IsValidTarget().Value());
    Fleet.ToLocationType = SpaceObjectType::PlanetAndMoon;
    EXPECT_FALSE(Fleet.IsValidTarget().Value());
    EXPECT_EQ(told, 4);
    Fleet.ToLocation = std::nullopt;
    Fleet.ToLocationType = SpaceObjectType::Moon;
    EXPECT_FALSE(Fleet.IsValidTarget().Value());
    Fleet.ToPlanetId = 5;
    EXPECT_TRUE(Fleet.IsValidTarget().Value());
}

TEST_F(SendFleetViewModelTest, AFleetFliesWithOthersOnlyWhereTheyFly) {
    const Coordinate target{1, 2, 3};
    const std::function<void()> detours[] = {[this] { Fleet.ToLocation = Coordinate{1, 2, 4}; },
        [this] { Fleet.ToLocationType = SpaceObjectType::Moon; }, [this] { Fleet.LeaveUnion(); },
        [this] { Fleet.Reset(); }};
    for (const auto& fly : detours) {
        Fleet.JoinUnion(7, target, SpaceObjectType::Planet);
        EXPECT_EQ(Fleet.UnionId.Value(), 7);
        EXPECT_EQ(Fleet.MissionType.Value(), AcsAttack);
        fly();
        EXPECT_FALSE(Fleet.UnionId.Value());
        Fleet.ToLocation = target;
        Fleet.ToLocationType = SpaceObjectType::Planet;
        Fleet.MissionType = AcsAttack;
        EXPECT_FALSE(Fleet.UnionId.Value()) << "who has left joins again only when he says so";
    }
    Fleet.JoinUnion(7, target, SpaceObjectType::Planet);
    Fleet.MissionType = Attacking;
    EXPECT_FALSE(Fleet.UnionId.Value());
    Fleet.MissionType = AcsAttack;
    EXPECT_EQ(Fleet.UnionId.Value(), 7) << "who only looks at another mission has not left";
}

TEST_F(SendFleetViewModelTest, TheCargoIsNeverMoreThanThereIsAndFitsIn) {
    LoadCargo(ResourceType::Metal, kAll);
    LoadCargo(ResourceType::Crystal, kAll);
    EXPECT_EQ(Fleet.TotalCargoLoaded().Value(), 20800) << "nobody knows the room, but what there is";
    Fleet.Reset();

    Check(Mission(Expedition, Speed(100, {40, 3100})), 10000);
    for (const ResourceType type :
        {ResourceType::Deuterium, ResourceType::Crystal, ResourceType::Metal, ResourceType::Food}) {
        LoadCargo(type, kAll);
    }
    EXPECT_THAT(Loaded(), ElementsAre(0, 7000, 3000, 0));
    EXPECT_TRUE(Fleet.IsCargoFull());
    EXPECT_TRUE(Fleet.IsTransportableResourceAmountHigherThanCargoCapacity());

    // The flight now needs more than there is.
    Fleet.HoldingTime = 1h;
    LoadCargo(ResourceType::Deuterium, -5);
    EXPECT_THAT(Loaded(), ElementsAre(0, 7000, 0, 0));
    Check(Mission(Expedition, Speed(100, {40, 3100})), 600);
    EXPECT_THAT(Loaded(), ElementsAre(0, 600, 0, 0));
    Check(Mission(Expedition, Speed(100, {40, 3100})), 10000);
    EXPECT_THAT(Loaded(), ElementsAre(0, 7000, 0, 0)) << "the ships were only being chosen anew";
    Has(ResourceType::Crystal, 500);
    EXPECT_THAT(Loaded(), ElementsAre(0, 500, 0, 0));
    Check(Mission(Expedition, Speed(100, {-9000, 1})), 10000);
    Fleet.HoldingTime = 0h;
    LoadCargo(ResourceType::Deuterium, kAll);
    EXPECT_THAT(Loaded(), ElementsAre(0, 500, 3040, 0)) << "no flight brings fuel";
    LoadCargo(ResourceType::Deuterium, 0);
    Check(Mission(Expedition, Speed(100, {40, 3100})), 600);

    std::vector<std::int64_t> shown;
    const auto input =
        Fleet.Cargo(ResourceType::Metal)->Subscribe([&](std::int64_t amount) { shown.push_back(amount); });
    LoadCargo(ResourceType::Metal, 700);
    LoadCargo(ResourceType::Metal, 900);
    EXPECT_THAT(shown, ElementsAre(0, 100, 100)) << "an input that shows too much is corrected each time";
    Rules.Settings = StaticSettings();
    LoadCargo(ResourceType::Metal, 0);
    LoadCargo(ResourceType::Food, 10);
    EXPECT_THAT(Loaded(), ElementsAre(0, 500, 0, 0));
}

TEST_F(SendFleetViewModelTest, WithoutTheAdmiralTheLootComesAsUsual) {
    const auto hire = [this](std::chrono::hours time) {
        Player.PlayerResponse =
            zorna::Player{.Officers = {{.Type = StaticOfficerType::Admiral, .Expires = Time.UtcNow() + time}}};
    };
    hire(1h);
    EXPECT_TRUE(Fleet.IsLootPrioritySelectable().Value());
    Fleet.Priority(ResourceType::Metal) = 4;
    hire(-1h);
    EXPECT_EQ(Fleet.Priority(ResourceType::Metal).Value(), 1);
    EXPECT_THROW(Fleet.Priority(ResourceType::Energy), std::invalid_argument);
    EXPECT_EQ(Fleet.Cargo(ResourceType::Energy), nullptr);
}

TEST_F(SendFleetViewModelTest, TheCommandNamesAllThatWasChosen) {
    EXPECT_FALSE(Fleet.ToJson()) << "there is no target yet";
    Fleet.Reset();
    Fleet.ToLocation = Coordinate{1, 2, 3};
    Fleet.ToLocationType = SpaceObjectType::Planet;
    Fleet.MissionType = Transport;
    Fleet.ShipsOnMission.Set(ShipTypes::SmallCargoShip, 10);
    EXPECT_FALSE(Fleet.ToJson()) << "there is no speed yet";
    Check(Mission(Transport, Speed(50) + ", " + Speed(100)));
    const std::string start =
        R"({"mode":"normal","target":{"coordinates":{"galaxy":1,"system":2,"position":3},"spaceObjectType":"planet"},)"
        R"("missionId":3,"ships":[{"technologyId":202,"amount":10}],"options":{"holdingtime":0,)";
    EXPECT_EQ(Fleet.ToJson(), start + R"("retreatAfterDefenderRetreat":false,"speed":100}})");

    LoadCargo(ResourceType::Metal, 500);
    Fleet.UnionId = 7;
    Fleet.ReturnOnRetreat = true;
    Fleet.Priority(ResourceType::Metal) = 2;
    Fleet.Priority(ResourceType::Crystal) = 1;
    EXPECT_EQ(Fleet.ToJson(),
        start +
            R"("retreatAfterDefenderRetreat":true,"speed":100,"unionId":7},"cargo":[{"resource":"metal","amount":500},)"
            R"({"resource":"crystal","amount":0},{"resource":"deuterium","amount":0},{"resource":"food","amount":0}],)"
            R"("lootPriority":[{"resource":"metal","priority":2},{"resource":"crystal","priority":1},)"
            R"({"resource":"deuterium","priority":3},{"resource":"food","priority":4}]})");
    Rules.Settings = StaticSettings();
    Catalogue.StaticResources = SharedRecords<Static::ResourceDetail>();
    EXPECT_THAT(Fleet.ToJson().value(), Not(HasSubstr("food")));

    PlainSendFleetViewModel plain;
    plain.ToLocation = Coordinate{1, 2, 3};
    plain.ShipsOnMission.Set(Fleet.ShipsOnMission);
    plain.MissionType = Transport;
    plain.CheckTargetResponse = Fleet.CheckTargetResponse.Value();
    EXPECT_EQ(plain.ToJson(), start + R"("speed":100}})");
}

TEST(ChosenShipsTest, OnlyRealChangesAreTold) {
    ChosenShips ships;
    int told = 0;
    const auto following = ships.Entries().Subscribe([&](const auto&) { ++told; });
    ships.Clear();
    ships.Set(ShipTypes::Unknown, 5);
    ships.Set(ShipTypes::Cruiser, -1);
    ships.Set(ShipTypes::Cruiser, 0);
    EXPECT_EQ(told, 1);
    ships.Set(ShipTypes::Cruiser, 3);
    ships.Set(ShipTypes::Bomber, kAll);
    ships.Set(ShipTypes::Cruiser, 3);
    EXPECT_EQ(told, 3);
    EXPECT_EQ(ships.Total(), kAll);
    ships.Set({{211, std::nullopt}, {205, 4}});
    EXPECT_THAT(ships.ForRequest(), ElementsAre(Ship{206, 3}, Ship{205, 4}));
}

}  // namespace
}  // namespace zorna
