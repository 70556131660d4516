#include <fmt/format.h>

#include "core/enums/panels/FleetPanels.h"
#include "fleet/controllers/JumpGateController.h"
#include "fleet/controllers/JumpGateResponse.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/UnionModel.h"
#include "planet/tests/PlanetControllerTest.h"
#include "practice/game/UnixTime.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::Contains;
using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::SizeIs;

struct UnionControllerTest : PlanetControllerTest {
    UnionModel Unions{Rules};
    UnionController Operations{Tokens, Api, Planets, Fleets, Unions};
};

TEST_F(UnionControllerTest, AUnionIsFoundedReadAndChanged) {
    Answer("player/me/fleet/{}/union", "", 201);
    EXPECT_TRUE(Result(Operations.CreateUnion(7, "Strike", {5, 6})).IsSuccess());
    EXPECT_EQ(Server.Requests().front().Body, R"({"name":"Strike","members":[{"playerId":5},{"playerId":6}]})");
    EXPECT_THAT(Sent(), ElementsAre("POST player/me/fleet/7/union", "GET player/me/fleetOperations"));
    Answer("player/me/unionFleet/{}", R"({"id": 7, "name": "Strike", "members": [{"playerId": 5, "name": "Lyra"}]})");
    EXPECT_EQ(Result(Operations.GetUnion(7)).Success().Members, (std::vector<Unions::Member>{{5, "Lyra"}}));
    Answer("player/me/unionFleet/{}", "", 204);
    EXPECT_TRUE(Result(Operations.ModifyUnion(7, "Strike", {})).IsSuccess());
    EXPECT_THAT(Sent(), Contains("PATCH player/me/unionFleet/7"));
}

TEST_F(UnionControllerTest, ARefusalSaysWhy) {
    const struct {
        int status;
        const char* names;
        const char* text;
    } cases[] = {
        {403, R"("RESOURCE_NOT_OWNED")", "Union.ForbiddenError.ResourceNotOwned"},
        {404, R"("RESOURCE_NOT_FOUND")", "Union.ResourceNotFound.ResourceNotFound"},
        {409, R"("SERVICE_ERROR", "FLEET_UNION_ALREADY_MEMBER")", "Union.GamePlayError.FleetUnionAlreadyMember"},
        {409, R"("SERVICE_ERROR", "SOMETHING_NEW")", "LOCA_UNKNOWN_ERROR"},
    };
    for (const auto& [status, names, text] : cases) {
        Answer("player/me/fleet/{}/union", fmt::format(R"({{"errorTypes": [{}]}})", names), status);
        EXPECT_EQ(Result(Operations.CreateUnion(7, "Strike", {})).LocalizedError().Key, text);
    }
}

TEST_F(UnionControllerTest, InvitationsStandInTheModelUntilAFetchFails) {
    Answer("player/me/unionFleets", R"([{"id": 7, "name": "Strike", "owner": {"id": 5, "name": "Lyra"},
        "arrivalTime": 90, "target": {"id": 3, "name": "Red Harbour", "player": {"id": 9, "status": ["inactive"]}}}])");
    EXPECT_TRUE(Result(Operations.UpdateUnions()).IsSuccess());
    ASSERT_THAT(Unions.Invitations().Value().value(), SizeIs(1));
    EXPECT_EQ(Unions.Invitations().Value()->front().Target.Name, "Red Harbour");
    Server.Disturb({.Path = "player/me/unionFleets", .Status = 403});
    EXPECT_FALSE(Result(Operations.UpdateUnions()).IsSuccess());
    EXPECT_EQ(Unions.Invitations().Value(), std::nullopt);
}

TEST_F(UnionControllerTest, ALateAnswerTakesNoInvitationAway) {
    const int held = Server.Disturb({.Path = "player/me/unionFleets", .Body = "[]", .Hold = true});
    const auto late = Operations.UpdateUnions();
    EXPECT_TRUE(WaitForRequests(1));
    Answer("player/me/unionFleets", R"([{"id": 7, "name": "Strike", "owner": {"id": 5, "name": "Lyra"},
        "arrivalTime": 90, "target": {"id": 3, "name": "Red Harbour", "player": {"id": 9, "status": ["inactive"]}}}])");
    EXPECT_TRUE(Result(Operations.UpdateUnions()).IsSuccess());
    ASSERT_THAT(Unions.Invitations().Value().value(), SizeIs(1));
    Server.Release(held);
    Collect(late);
    EXPECT_THAT(Unions.Invitations().Value().value(), SizeIs(1));
}

struct WreckFieldControllerTest : PlanetControllerTest {
    WreckFieldController Wrecks{Tokens, Api, Players, Planets, Planet};
};

TEST_F(WreckFieldControllerTest, PlanetAndPlayerAreFreshAfterACommand) {
    Arrive();
    const struct {
        Observable<WreckFieldResponse> (WreckFieldController::*command)();
        const char* path;
        int status;
    } cases[] = {
        {&WreckFieldController::Repair, "player/me/spaceObject/current/wreckfield/repair", 201},
        {&WreckFieldController::Delete, "player/me/spaceObject/current/wreckfield", 204},
        // Another device has given up the wrecks before.
        {&WreckFieldController::Delete, "player/me/spaceObject/current/wreckfield", 404},
        {&WreckFieldController::Claim, "player/me/spaceObject/current/technology/{}/repairedTechnologies/claim", 200},
    };
    for (const auto& [command, path, status] : cases) {
        Answer(path, R"({"currentSpaceObject": {"technologies": [{"id": 202, "amount": 12}]}})", status);
        if (status == 201) {
            // The command has worked, whatever becomes of the refresh.
            Server.Disturb({.Method = "GET", .Path = "player/me", .Status = 500});
        }
        EXPECT_TRUE(Result((Wrecks.*command)()).IsSuccess()) << path;
        EXPECT_THAT(Sent(), IsSupersetOf({"GET player/me/spaceObject/current", "GET player/me"})) << path;
    }
    EXPECT_EQ(Technologies.GetPlanetaryTechnology(202)->Amount, 12);
    EXPECT_FALSE(Planet.BuildList.Value()->Construction.empty());

    Answer(cases[0].path, R"({"errorTypes": ["FLEET_OCCUPIED", "TECHNOLOGY_IS_BUSY"]})", 409);
    EXPECT_EQ(Result(Wrecks.Repair()).LocalizedError().Key, "Wreckfield.Request.GamePlayError.FleetOccupied");
}

TEST_F(WreckFieldControllerTest, ClaimedShipsAreRecognisedAlsoWhenOthersAreReadySince) {
    const auto dock = [](int ready, int left) {
        return fmt::format(R"({{"id": 1, "repairOrder": {{"actions": ["Claim"], "technologies":
            [{{"technologyId": 202, "amountReadyToClaim": {}, "amount": {}}}]}}}})",
            ready, left);
    };
    LookAt(dock(5, 20));
    for (const bool isClaimed : {false, true}) {
        Server.Disturb({.Method = "POST", .Status = 500});
        Answer("player/me/spaceObject/current", isClaimed ? dock(1, 15) : dock(6, 20));
        EXPECT_EQ(Result(Wrecks.Claim()).IsSuccess(), isClaimed);
    }
}

constexpr const char* kTargets = "player/me/spaceObject/current/technology/{}/jumpGate/targets";
constexpr const char* kMoon = R"({"id": 7, "type": "moon"})";

struct JumpGateControllerTest : PlanetControllerTest {
    JumpGateControllerTest() {
        Know({43});
        // The server's clock is known from its first answer on.
        Collect(Planets.UpdateFleetOperations());
        LookAt(kMoon);
        Server.Disturb({.Method = "GET", .Path = "player/me/spaceObject/current", .Times = 100, .Body = kMoon});
        Sent();
    }
    std::string Targets(const std::string& cooldown) {
        return R"({"cooldown": )" + cooldown + R"(, "targets": [{"id": 9, "name": "Moon", "type": "moon"}]})";
    }
    JumpGateStatus Refresh() {
        Collect(Gates.RefreshJumpGateStatus());
        return Model.JumpGate->Status;
    }

    JumpGateModel Model{Planet, Technologies};
    JumpGateController Gates{Tokens, Api, Signals, Planets, Technologies, Planet, Model, Navigation};
};

TEST_F(JumpGateControllerTest, KnowsWhetherTheMoonHasAGate) {
    Answer(kTargets, Targets("null"));
    EXPECT_EQ(Refresh(), JumpGateStatus::Available);
    EXPECT_FALSE(Model.CanShowJumpGate());
    Server.Disturb({.Path = kTargets, .Status = 409});
    EXPECT_EQ(Refresh(), JumpGateStatus::Unknown);
    Sent();
    Time.Advance(1h);
    Server.Disturb({.Path = kTargets, .Status = 500});
    EXPECT_EQ(Refresh(), JumpGateStatus::Unknown);
    EXPECT_THAT(Sent(), SizeIs(1)) << "a refusal is an answer";
    Answer(kTargets, Targets("null"));
    Time.Advance(10s);
    Collect(Model.JumpGate.Filter([](const auto& gate) { return !gate.Targets.empty(); }).Take(1));
    Has(43, 0);
    EXPECT_EQ(Refresh(), JumpGateStatus::RequirementNotMet);
    Has(43, 1);
    EXPECT_TRUE(Model.CanShowJumpGate());
    LookAt(R"({"id": 7, "type": "planet"})");
    EXPECT_EQ(Refresh(), JumpGateStatus::NotOnMoon);
}

TEST_F(JumpGateControllerTest, ACooldownAsksTheServerOnceAtItsEnd) {
    // Every answer sets the clock, so these ends are told in the time of the server, which stands still.
    Server.StopClock();
    std::int64_t now = 0;
    Server.Visit([&](const practice::World& world) { now = practice::UnixTime(world.Now()); });
    const auto ends = [&](std::chrono::seconds time) { return Targets(std::to_string(now + time.count())); };
    const auto changesTo = [this](JumpGateStatus status) {
        Collect(Model.JumpGate.Filter([status](const auto& gate) { return gate.Status == status; }).Take(1));
    };
    Answer(kTargets, ends(90s));
    EXPECT_EQ(Refresh(), JumpGateStatus::Cooldown);
    EXPECT_THAT(Model.JumpGate->Targets, SizeIs(1));
    Time.Advance(80s);
    EXPECT_EQ(Model.JumpGate->Status, JumpGateStatus::Cooldown);
    Answer(kTargets, ends(9s));
    for (int i = 0; i < 10 && Model.JumpGate->Status == JumpGateStatus::Cooldown; ++i) {
        Time.Advance(1s);
    }
    changesTo(JumpGateStatus::Cooldown);
    Time.Advance(9s);
    EXPECT_EQ(Model.JumpGate->Status, JumpGateStatus::Cooldown);
    Answer(kTargets, ends(0s));
    Time.Advance(1s);
    changesTo(JumpGateStatus::Available);
    Time.Advance(1h);
    EXPECT_EQ(Model.JumpGate->Status, JumpGateStatus::Available);
}

TEST_F(JumpGateControllerTest, AnAnswerOfTheMoonBeforeIsTooLate) {
    const int held = Server.Disturb({.Path = kTargets, .Body = Targets("null"), .Hold = true});
    const auto refreshing = Gates.RefreshJumpGateStatus();
    EXPECT_TRUE(WaitForRequests(1));
    Planet.IsSwitchingPlanets = true;
    LookAt(R"({"id": 1, "type": "planet"})");
    Planet.IsSwitchingPlanets = false;
    Server.Release(held);
    Collect(refreshing);
    EXPECT_EQ(Model.JumpGate.Value(), (JumpGateModel::State{JumpGateStatus::NotOnMoon}));
}

TEST_F(JumpGateControllerTest, OpensWhenThereIsAWayAndSomethingToSend) {
    EXPECT_EQ(Gates.PrepareJump()->Key, "Generic.OneMoment");
    EXPECT_TRUE(WaitForRequests(1));
    Server.Disturb({.Path = kTargets, .Status = 409});
    Refresh();
    EXPECT_EQ(Gates.PrepareJump()->Key, "LOCA_STATION_JUMPGATES_NOT_READY");
    EXPECT_TRUE(WaitForRequests(3));
    Planet.IsSwitchingPlanets = true;
    EXPECT_EQ(Gates.PrepareJump()->Key, "Generic.OneMoment") << "the next moon was not refused";
    EXPECT_TRUE(WaitForRequests(4));
    Answer(kTargets, R"({"targets": []})");
    Refresh();
    EXPECT_EQ(Gates.PrepareJump()->Key, "LOCA_STATION_JUMPGATES_NOT_READY");
    EXPECT_TRUE(WaitForRequests(6));
    Answer(kTargets, Targets("null"));
    Refresh();
    EXPECT_EQ(Gates.PrepareJump()->Key, "SendFleet.NoShipsError");
    Has(202, 0, 7, R"("type": "ship", "amount": 5)");
    EXPECT_EQ(Gates.PrepareJump(), std::nullopt);
    EXPECT_THAT(Navigation.Opened, ElementsAre(Game_JumpGate));
}

TEST_F(JumpGateControllerTest, AJumpLeavesTheGateCoolingDown) {
    Answer("player/me/spaceObject/current/technology/{}/jumpGate", "");
    Answer(kTargets, Targets(In(90s)));
    EXPECT_TRUE(Result(Gates.Jump(9, {{202, 10}})).IsSuccess());
    EXPECT_EQ(Server.Requests().front().Body,
        R"({"targetSpaceObjectId":9,"technologies":[{"technologyId":202,"amount":10}]})");
    EXPECT_EQ(Model.JumpGate->Status, JumpGateStatus::Cooldown);
    Answer("player/me/spaceObject/current/technology/{}/jumpGate",
        R"({"errorTypes": ["SERVICE_ERROR", "JUMPGATE_TARGET_SPACE_OBJECT_COOLDOWN"]})", 409);
    EXPECT_EQ(Result(Gates.Jump(9, {{202, 10}})).LocalizedError().Key, "LOCA_JUMPGATE_TARGET_SPACE_OBJECT_COOLDOWN");
    Answer("player/me/spaceObject/current/technology/{}/jumpGate", R"({"errorTypes": ["TECHNOLOGY_REQUIRED"]})", 409);
    EXPECT_THAT(Result(Gates.Jump(9, {{202, 10}})).LocalizedError().Parameters, SizeIs(1));
}

}  // namespace
}  // namespace zorna
