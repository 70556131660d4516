#include "fleet/controllers/FleetController.h"

#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/PlainSendFleetViewModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/records/TacticalRetreat.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/models/GalaxyModel.h"
#include "planet/tests/PlanetControllerTest.h"
#include "practice/game/Fleets.h"
#include "practice/tests/TimeLapse.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::Disturbance;
using testing::Contains;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

constexpr const char* kSend = "player/me/fleets";
constexpr const char* kSent = "POST player/me/fleets";
constexpr const char* kShips = "GET player/me/spaceObject/1/technologies/minimal?type=ship";
constexpr const char* kCheck = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget";
constexpr const char* kOffer =
    R"({"availableMissions": [{"missionId": 3, "speeds": [{"speed": 100, "flightDuration": 60}]}]})";

struct FleetControllerTest : PlanetControllerTest {
    FleetControllerTest() {
        Rules.Settings = StaticSettings{.Galaxy = {.MaxGalaxy = 5, .MaxSystem = 499, .MaxPosition = 15}};
        Catalogue.StaticTechnologies = SharedRecords<Static::Technology>{Known(202, "transporterSmall"),
            Known(209, "recycler"), Known(210, "espionageProbe"), Known(401, "rocketLauncher")};
        Arrive();
    }
    static std::shared_ptr<const Static::Technology> Known(std::int64_t id, std::string name) {
        return std::make_shared<const Static::Technology>(
            Static::Technology{.Id = id, .QualifiedName = std::move(name)});
    }
    /// Ten transporters are about to leave for the planet of that id.
    void Plan(std::int64_t planet = 3) {
        Fleet.Reset();
        Fleet.ToLocation = Player.GetSpaceObject(planet)->Coordinates;
        Fleet.ToLocationType = SpaceObjectType::Planet;
        Fleet.MissionType = MissionTypes::Transport;
        Fleet.ShipsOnMission.Set(ShipTypes::SmallCargoShip, 10);
        Fleet.CheckTargetResponse = std::make_shared<const CheckTargetResponse>(Read<FleetCheckResult>(kOffer));
    }
    /// The text of the error that ended an operation; empty after a success.
    template <class R>
    std::string ErrorOf(const Observable<R>& operation) {
        const R result = Result(operation);
        return result.IsSuccess() ? "" : result.LocalizedError().Key;
    }
    /// The same, however long it takes until the server shows what has become of an order.
    template <class R>
    std::string OutlastError(const Observable<R>& operation) {
        const practice::TimeLapse lapse(Time, Server, [this] { return Transport.IsBusy(); });
        return ErrorOf(operation);
    }
    std::string LastBody() { return Server.Requests().empty() ? "" : Server.Requests().front().Body; }
    std::size_t FleetsUnderWay() {
        std::size_t count = 0;
        Server.Visit([&](practice::World& world) { count = world.Fleets.Flights.size(); });
        return count;
    }

    SendFleetViewModel Fleet{Resources, Player, Rules};
    GalaxyModel Seen{Preferences};
    GalaxyController Galaxy{Tokens, Api, Seen, Planets, Planet, SettingsOperations, Technologies, Players, Fleet};
    FleetPresetsModel Presets;
    FleetController Controller{
        Tokens, Api, Fleet, Planets, Galaxy, Technologies, Player, Resources, Presets, Rules, Fleets};
};

TEST_F(FleetControllerTest, ASentFleetIsToldOnceThePlanetKnowsOfIt) {
    Plan();
    const auto body = Fleet.ToJson();
    const auto sending = Controller.SendFleet(Fleet);
    Fleet.Reset();
    Answer("player/me/spaceObject/current/buildLists", "", 500);
    EXPECT_TRUE(Result(sending).IsSuccess());
    EXPECT_EQ(LastBody(), body);
    const auto sent = SentWithQueries();
    EXPECT_THAT(sent.at(0), HasSubstr(kSent));
    for (const char* refreshed :
        {"GET player/me/fleetOperations", "GET player/me/spaceObject/current/buildLists", kShips}) {
        EXPECT_THAT(sent, Contains(refreshed));
    }
}

TEST_F(FleetControllerTest, ARefusedFleetSaysWhy) {
    const struct {
        int status;
        const char* body;
        const char* text;
    } cases[] = {
        {400, R"({"message": "invalid"})", "invalid"},
        {403, R"({"errorTypes": ["PLAYER_BANNED"]})", "ForbiddenError.PlayerBanned"},
        {404, R"({"resourceType": "SpaceObject"})", "FleetBriefing.ResourceNotFoundError"},
        {409, R"({"errorTypes": ["FLEET_LIMIT"]})", "SendFleet.GamePlayError.FleetLimit"},
        {500, R"({"message": "broken"})", "broken"},
        {422, R"({"errorTypes": ["TOO_LATE"]})", "TOO_LATE"},
    };
    for (const auto& [status, body, text] : cases) {
        Plan();
        Answer(kSend, body, status);
        EXPECT_EQ(ErrorOf(Controller.SendFleet(Fleet)), text);
        EXPECT_EQ(Sent().size() > 1, status >= 500) << "a failure of the server's own does not say where it is";
    }
    Answer(kSend, R"({"errorTypes": ["INSUFFICIENT_RESOURCES"], "resources": [{"resource": "metal", "amount": 77}]})",
        409);
    EXPECT_TRUE(Result(Controller.SendFleet(Fleet)).IsInsufficientResourcesError());
    EXPECT_EQ(Resources.GetResourceAmount(ResourceType::Metal), 77);
    Fleet.Speed = std::nullopt;
    Sent();
    EXPECT_EQ(ErrorOf(Controller.SendFleet(Fleet)), "LOCA_FLEET_NO_ACTION_AVAILABLE");
    EXPECT_THAT(Sent(), IsEmpty());
}

TEST_F(FleetControllerTest, AFleetWhoseAnswerIsLostIsSentOnceAndFound) {
    const Disturbance lost{.Method = "POST", .Path = kSend, .Body = "broken off", .Cut = true};
    Plan();
    Server.Disturb(lost);
    EXPECT_EQ(ErrorOf(Controller.SendFleet(Fleet)), "") << "the fleet is under way all the same";
    EXPECT_EQ(FleetsUnderWay(), 1);

    Server.Disturb({.Method = "POST", .Path = kSend, .Unheard = true});
    EXPECT_EQ(OutlastError(Controller.SendFleet(Fleet)), "CLIENT_ANSWER_LOST");
    EXPECT_EQ(ErrorOf(Controller.SendFleet(Fleet)), "") << "the player gives it again";
    EXPECT_EQ(FleetsUnderWay(), 2);

    Server.Disturb(lost);
    const int unreachable = Server.Disturb({.Path = "player/me/fleetOperations", .Times = 100, .Status = 500});
    Sent();
    EXPECT_EQ(OutlastError(Controller.SendFleet(Fleet)), "CLIENT_ANSWER_LOST");
    Server.Release(unreachable);
    EXPECT_EQ(FleetsUnderWay(), 3);
    EXPECT_EQ(ErrorOf(Controller.SendFleet(Fleet)), "");
    EXPECT_EQ(FleetsUnderWay(), 4) << "another one like it is the player's wish";
}

TEST_F(FleetControllerTest, AFleetThatHasArrivedWithoutAWordIsMissedAtHome) {
    Plan();
    const int held = Server.Disturb({.Method = "POST", .Path = kSend, .Status = 504, .Hold = true});
    const auto sending = Controller.SendFleet(Fleet);
    EXPECT_TRUE(WaitForRequests(1));
    Server.Visit([](practice::World& world) { world.Planets.Find(1).Has[202] -= 10; });
    Server.Release(held);
    EXPECT_EQ(ErrorOf(sending), "");
}

TEST_F(FleetControllerTest, ShipsThatAnotherDeviceHasSentElsewhereSayNothing) {
    Plan();
    const int held = Server.Disturb({.Method = "POST", .Path = kSend, .Status = 504, .Hold = true});
    const auto sending = Controller.SendFleet(Fleet);
    EXPECT_TRUE(WaitForRequests(1));
    Server.Visit([](practice::World& world) {
        practice::OrderFleets(world, {});
        world.Fleets.Flights.back().Ships = {{202, 10}};
        world.Fleets.Flights.back().To = {{1, 2, 3}};
        world.Planets.Find(1).Has[202] -= 10;
    });
    Server.Release(held);
    EXPECT_NE(OutlastError(sending), "");
}

TEST_F(FleetControllerTest, APauseTakesNoFleetBack) {
    Plan();
    const int held = Server.Disturb({.Method = "POST", .Path = kSend, .Hold = true});
    const auto sending = Controller.SendFleet(Fleet);
    EXPECT_TRUE(WaitForRequests(1));
    std::exchange(Tokens.Source, std::stop_source()).request_stop();
    Server.Release(held);
    EXPECT_EQ(ErrorOf(sending), "");
    EXPECT_EQ(FleetsUnderWay(), 1);
}

TEST_F(FleetControllerTest, WhatIsPlainlyWrongIsNotAsked) {
    using SpaceObjectType::Planet;
    const struct {
        std::optional<Coordinate> target;
        SpaceObjectType type;
        std::int64_t ships;
        const char* text;
    } cases[] = {
        {std::nullopt, Planet, 1, "E_ARGUMENTS"},
        {Coordinate{1, 1, 1}, SpaceObjectType::Unknown, 1, "E_ARGUMENTS"},
        {Coordinate{6, 1, 1}, Planet, 1, "FleetDestination.ResourceNotFoundError.ResourceTypesGalaxy"},
        {Coordinate{1, 500, 1}, Planet, 1, "FleetDestination.ResourceNotFoundError.ResourceTypesSystem"},
        {Coordinate{1, 1, 0}, Planet, 1, "FleetDestination.ResourceNotFoundError.ResourceTypesPosition"},
        {Coordinate{1, 1, 1}, Planet, 0, "SendFleet.GamePlayError.NoShipSelected"},
    };
    for (const auto& [target, type, ships, text] : cases) {
        Fleet.Reset();
        Fleet.ToLocation = target;
        Fleet.ToLocationType = type;
        Fleet.ShipsOnMission.Set(ShipTypes::Cruiser, ships);
        EXPECT_EQ(ErrorOf(Controller.CheckTarget(Fleet)), text);
        EXPECT_EQ(Fleet.CheckTargetResponse.Value()->LocalizedError().Key, text);
    }
    EXPECT_THAT(Sent(), IsEmpty());
}

TEST_F(FleetControllerTest, OnlyTheFleetAsItIsCounts) {
    Plan();
    Fleet.ToLocation = Coordinate{1, 2, 16};
    Fleet.UnionId = 5'000'000'000;
    const int held = Server.Disturb({.Path = kCheck, .Status = 200, .Body = kOffer, .Hold = true});
    const auto slow = Controller.CheckTarget(Fleet);
    EXPECT_TRUE(WaitForRequests(1));
    EXPECT_THAT(LastBody(), HasSubstr(R"("options":{"speedPercentage":100,"unionId":5000000000})"));
    Fleet.ShipsOnMission.Clear();
    EXPECT_EQ(ErrorOf(Controller.CheckTarget(Fleet)), "SendFleet.GamePlayError.NoShipSelected");
    Server.Release(held);
    Collect(slow);
    EXPECT_EQ(Fleet.CheckResult(), nullptr);

    // Of all that the player types while a check is under way, only the last is asked.
    Plan();
    Sent();
    const int first = Server.Disturb({.Path = kCheck, .Status = 200, .Body = kOffer, .Hold = true});
    const auto earliest = Controller.CheckTarget(Fleet).Subscribe([](const auto&) {});
    EXPECT_TRUE(WaitForRequests(1));
    for (const int ships : {12, 123}) {
        Fleet.ShipsOnMission.Set(ShipTypes::SmallCargoShip, ships);
        Controller.CheckTarget(Fleet);
    }
    Server.Release(first);
    EXPECT_TRUE(Result(Controller.CheckTarget(Fleet)).IsSuccess());
    EXPECT_THAT(Server.Requests().back().Body, HasSubstr("123"));
    EXPECT_THAT(Sent(), Contains(EndsWith("/checkTarget")).Times(2));

    // Ships may have come home since the question: a later question gets an answer of its own.
    const int early = Server.Disturb({.Path = kCheck, .Status = 409, .Hold = true});
    const auto before = Controller.CheckTarget(Fleet).Subscribe([](const auto&) {});
    EXPECT_TRUE(WaitForRequests(1));
    Server.Disturb({.Path = kCheck, .Status = 200, .Body = kOffer});
    const auto later = Controller.CheckTarget(Fleet);
    Server.Release(early);
    EXPECT_TRUE(Result(later).IsSuccess());
    Sent();

    // An answer about one target says nothing of the next one.
    Plan();
    const int unanswered = Server.Disturb({.Path = kCheck, .Hold = true});
    const auto cancelled = Controller.CheckTarget(Fleet);
    EXPECT_TRUE(WaitForRequests(1));
    std::exchange(Tokens.Source, std::stop_source()).request_stop();
    EXPECT_THAT(Collect(cancelled), IsEmpty());
    EXPECT_EQ(Fleet.CheckTargetResponse.Value(), nullptr);
    Server.Release(unanswered);

    auto widget = std::make_unique<PlainSendFleetViewModel>();
    widget->ToLocation = Coordinate{1, 2, 3};
    widget->ShipsOnMission.Set(ShipTypes::Cruiser, 1);
    const auto abandoned = Controller.CheckTarget(*widget);
    widget.reset();
    EXPECT_THAT(Collect(abandoned), IsEmpty());
}

TEST_F(FleetControllerTest, ALostAnswerKeepsNobodyWaiting) {
    std::vector<int> lost;
    for (const bool isLeft : {false, true}) {
        Plan();
        lost.push_back(Server.Disturb({.Path = kCheck, .Hold = true}));
        Server.Disturb({.Path = kCheck, .Status = 200, .Body = kOffer});
        bool isFirstTold = false;
        auto first =
            Controller.CheckTarget(Fleet).Subscribe([&](const auto& response) { isFirstTold = response.IsSuccess(); });
        EXPECT_TRUE(WaitForRequests(1));
        if (isLeft) {
            // The next question goes off at once when nobody wants to know the answer to this one.
            first.Dispose();
        }
        Fleet.ShipsOnMission.Set(ShipTypes::SmallCargoShip, 123);
        const auto latest = Controller.CheckTarget(Fleet);
        if (!isLeft) {
            Time.Advance(300ms);
        }
        EXPECT_TRUE(Result(latest).IsSuccess());
        EXPECT_EQ(isFirstTold, !isLeft);
        EXPECT_THAT(Server.Requests().back().Body, HasSubstr("123"));
        EXPECT_THAT(Sent(), Contains(EndsWith("/checkTarget")).Times(2));
    }
    std::ranges::for_each(lost, [this](int each) { Server.Release(each); });
}

TEST_F(FleetControllerTest, WhatIsNoAnswerIsAskedAgain) {
    Plan();
    Server.Disturb({.Path = kCheck, .Times = 2, .Status = 500});
    std::vector<bool> told;
    const auto following =
        Controller.CheckTarget(Fleet).Subscribe([&](const auto& response) { told.push_back(response.IsSuccess()); });
    const auto awaitTold = [&](std::size_t count) {
        while (told.size() < count) {
            Collect(EndOfFrame());
        }
    };
    awaitTold(1);
    EXPECT_FALSE(Fleet.CheckTargetResponse.Value()->IsSuccess());
    // A player who does not want to wait asks at once.
    Controller.CheckTarget(Fleet);
    awaitTold(2);
    Time.Advance(5s);
    awaitTold(3);
    EXPECT_THAT(told, ElementsAre(false, false, true));
    EXPECT_TRUE(following.IsDisposed());
    EXPECT_NE(Fleet.CheckResult(), nullptr);
}

TEST_F(FleetControllerTest, AFleetIsCalledBack) {
    const struct {
        int status;
        const char* body;
        const char* text;
    } cases[] = {
        {204, "", ""},
        {403, R"({"errorTypes": ["RESOURCE_NOT_OWNED"]})", "RecallFleet.UnionError.ResourceNotOwned"},
        {404, R"({"resourceType": "fleetUnion"})", "RecallFleet.ResourceNotFoundError.Fleet"},
        {409, R"({"errorTypes": ["FLEET_UNION_INVITE_PLAYER_FORBIDDEN"]})",
            "RecallFleet.GamePlayError.PlayerForbidden"},
        {402, "{}", "LOCA_UNKNOWN_ERROR"},
    };
    for (const auto& [status, body, text] : cases) {
        Answer("player/me/fleet/{}/recall", body, status);
        EXPECT_EQ(ErrorOf(Controller.Recall(7)), text);
        const auto sent = Sent();
        const bool hasTurned = status == 204 || status == 404 || status == 409;
        EXPECT_EQ(std::ranges::count(sent, "GET player/me/fleetOperations"), hasTurned ? 1 : 0);
    }
    EXPECT_EQ(ErrorOf(Controller.Recall(-1)), "E_ARGUMENTS");
}

TEST_F(FleetControllerTest, AFleetThatWasCalledBackWithoutAnAnswerTellsItself) {
    Plan();
    EXPECT_TRUE(Result(Controller.SendFleet(Fleet)).IsSuccess());
    const std::int64_t id = Fleets.Grouped()->front().FleetId();
    Server.SetClockOffset(1min);
    const auto recall = [&](int status) {
        Server.Disturb({.Path = "player/me/fleet/{}/recall", .Status = status, .Body = "x", .Cut = true});
        return OutlastError(Controller.Recall(id));
    };
    EXPECT_EQ(recall(504), "CLIENT_ANSWER_LOST");
    EXPECT_EQ(recall(0), "");
    EXPECT_TRUE(Result(Controller.Recall(id)).IsSuccess()) << "another device was faster";
    EXPECT_TRUE(Result(Controller.SendFleet(Fleet)).IsSuccess());
    const auto late =
        std::ranges::find_if(Fleets.Grouped().Value(), [&](const auto& each) { return each.FleetId() != id; });
    const std::int64_t other = late->FleetId();
    const auto arrival = late->Current().OperationCompletionTime - ServerDateTime::UtcNow();
    const int held = Server.Disturb({.Path = "player/me/fleet/{}/recall", .Status = 504, .Hold = true});
    const auto recalling = Controller.Recall(other);
    Sent();
    EXPECT_TRUE(WaitForRequests(1));
    Server.SetClockOffset(1min + std::chrono::ceil<std::chrono::seconds>(arrival) + 30s);
    Server.Release(held);
    EXPECT_EQ(ErrorOf(recalling), "RecallFleet.Error.WasThere");
}

TEST_F(FleetControllerTest, ShipsLeaveBeforeAFightAsThePlayerWants) {
    const auto setting = Result(Controller.GetTacticalRetreat());
    EXPECT_THAT(setting.Success().States(), Contains(3));
    EXPECT_TRUE(Result(Controller.SetTacticalRetreat(3)).IsSuccess());
    Answer("player/me/fleets/tacticalRetreat", "", 409);
    EXPECT_FALSE(Result(Controller.SetTacticalRetreat(3)).IsSuccess());
}

struct OneTapSendsTest : FleetControllerTest {
    static constexpr Coordinate kTarget{1, 2, 3};

    /// Three probes and three recyclers are at one planet only, and the player likes to send ten probes.
    void Prepare(std::int64_t planet) {
        zorna::Player player = *Player.Player().Value();
        player.Settings.DefaultEspionageProbeAmount = 10;
        Player.PlayerResponse = player;
        for (const int ship : {209, 210}) {
            for (const std::int64_t place : {1, 3}) {
                Has(ship, 0, place, R"("type": "ship", "amount": )" + std::to_string(place == planet ? 3 : 0));
            }
        }
    }
};

TEST_F(OneTapSendsTest, EachHasItsOwnCommand) {
    const std::string place = R"("target":{"coordinates":{"galaxy":1,"system":2,"position":3},"spaceObjectType":)";
    const std::string options = R"("options":{"holdingtime":0,"retreatAfterDefenderRetreat":false,"speed":100}})";
    const struct {
        std::function<Observable<Unit>()> run;
        std::string body;
        std::string refreshed;
    } cases[] = {
        {[this] {
             return Controller.IpmNukePlanet(kTarget, SpaceObjectType::Moon, DefenseTypes::RocketLauncher, 5).AsUnit();
         },
            R"({"mode":"missileAttack",)" + place + R"("moon"},"missileAmount":5,"primaryMissileTargetId":401})",
            "GET player/me"},
        {[this] {
             return Controller.IpmNukePlanet(kTarget, SpaceObjectType::Planet, DefenseTypes::Unknown, 0).AsUnit();
         },
            R"({"mode":"missileAttack",)" + place + R"("planet"},"missileAmount":0})", "GET player/me"},
        {[this] { return Controller.SpySystem(kTarget).AsUnit(); }, R"({"mode":"spySystem",)" + place + R"("planet"}})",
            kShips},
        {[this] { return Controller.SendDefaultEspionageMission(kTarget, SpaceObjectType::Planet).AsUnit(); },
            R"({"mode":"normal",)" + place + R"("planet"},"missionId":6,"ships":[{"technologyId":210,"amount":10}],)" +
                options,
            "GET player/me"},
        {[this] { return Controller.RecycleDebris(kTarget, 5, ShipTypes::Recycler).AsUnit(); },
            R"({"mode":"normal",)" + place + R"("debris"},"missionId":8,"ships":[{"technologyId":209,"amount":3}],)" +
                options,
            kShips},
        {[this] { return Controller.DiscoverSystem(kTarget).AsUnit(); },
            R"({"mode":"discoverSystem",)" + place + R"("planet"},"missionId":18,)" + options,
            "GET player/me/fleetOperations"},
        {[this] { return Controller.SendLifeformsDiscoveryMission(kTarget).AsUnit(); },
            R"({"mode":"discover",)" + place + R"("planet"},"missionId":18,)" + options, "POST galaxy/1/system/2"},
    };
    for (const auto& [run, body, refreshed] : cases) {
        Prepare(1);
        Answer(kSend, "{}", 201);
        EXPECT_THAT(Collect(run()), SizeIs(1));
        EXPECT_EQ(LastBody(), body);
        EXPECT_THAT(SentWithQueries(), Contains(refreshed));
    }
}

TEST_F(OneTapSendsTest, TwoPressesSendOneFleet) {
    Prepare(1);
    const int held = Server.Disturb({.Method = "POST", .Path = kSend, .Status = 201, .Body = "{}", .Hold = true});
    const auto first = Controller.SendDefaultEspionageMission(kTarget, SpaceObjectType::Planet);
    const auto second = Controller.SendDefaultEspionageMission(kTarget, SpaceObjectType::Planet);
    EXPECT_TRUE(WaitForRequests(1));
    Server.Release(held);
    EXPECT_EQ(ErrorOf(second), "");
    const auto sent = Sent();
    EXPECT_EQ(std::ranges::count(sent, kSent), 1);
}

TEST_F(OneTapSendsTest, WhatTheServerRefusesDidNotLeave) {
    Prepare(1);
    const auto refuse = [this] { Answer(kSend, R"({"errorTypes": ["FLEET_LIMIT"]})", 409); };
    refuse();
    EXPECT_EQ(ErrorOf(Controller.SpySystem(kTarget)), "FLEET_LIMIT");
    refuse();
    EXPECT_EQ(ErrorOf(Controller.RecycleDebris(kTarget, 5, ShipTypes::Recycler)), "SendFleet.GamePlayError.FleetLimit");
    // Only the recyclers take every kind of success.
    for (const bool isRecycling : {true, false}) {
        Answer(kSend, "", 200);
        EXPECT_EQ(isRecycling ? Result(Controller.RecycleDebris(kTarget, 2, ShipTypes::Recycler)).IsSuccess()
                              : Result(Controller.SpySystem(kTarget)).IsSuccess(),
            isRecycling);
    }
}

TEST_F(OneTapSendsTest, WithoutShipsNothingIsSent) {
    Prepare(3);
    Fleet.MissionType = MissionTypes::Attacking;
    EXPECT_EQ(ErrorOf(Controller.SendDefaultEspionageMission(kTarget, SpaceObjectType::Planet)),
        "General.Error.EspionageProbeMissing");
    EXPECT_EQ(Fleet.MissionType.Value(), MissionTypes::Attacking);
    EXPECT_EQ(ErrorOf(Controller.RecycleDebris(kTarget, 5, ShipTypes::Recycler)), "Generic.NoTechOnCurrentPlanet");
    EXPECT_EQ(Fleet.MissionType.Value(), MissionTypes::None);
    EXPECT_THAT(Sent(), IsEmpty());
}

TEST_F(OneTapSendsTest, AMissionLeadsToTheShips) {
    struct : INavigation {
        void GoTo(PanelEnum panel, PanelEnum back) override { Seen = {panel, back}; }
        std::pair<PanelEnum, PanelEnum> Seen;
    } screens;
    Plan();
    Controller.Plan(MissionTypes::Attacking, kTarget, SpaceObjectType::Moon, screens, Game_Messages_Overview_Detail);
    EXPECT_EQ(screens.Seen, std::pair(Game_HomePlanet_SendFleet_ShipSelection, Game_Messages_Overview_Detail));
    EXPECT_TRUE(Fleet.ShipsOnMission.IsEmpty());
    EXPECT_EQ(Fleet.MissionType.Value(), MissionTypes::Attacking);
    EXPECT_EQ(Fleet.ToLocation.Value(), kTarget);
}

struct FleetTemplatesTest : FleetControllerTest {
    std::vector<std::string> Names() {
        std::vector<std::string> names;
        for (const FleetTemplate& each : Presets.FleetTemplates().Value()) {
            names.push_back(each.Name);
        }
        return names;
    }
    static FleetTemplate New(const char* name, FleetPresetType type) {
        return {.Name = name, .Ships = {{202, 10}}, .Type = type};
    }
};

TEST_F(FleetTemplatesTest, TheModelHasWhatTheServerKeeps) {
    using enum FleetPresetType;
    FleetTemplate far = New("Far", Expedition);
    // The presets of each type have numbers of their own.
    far.Id = 42;
    Presets.Set(FleetTemplates{far, New("Old", Standard)}, Expedition);
    Answer(
        "player/me/fleetTemplates/{}", R"([{"id": 5, "name": "Raid", "ships": [{"technologyId": 204, "amount": 3}]}])");
    EXPECT_TRUE(Result(Controller.GetFleetTemplates(Standard)).IsSuccess());
    EXPECT_THAT(Names(), ElementsAre("Far", "Old", "Raid"));

    Answer("player/me/fleetTemplates/{}", R"({"id": 42, "name": "as the server has it"})", 201);
    FleetTemplate traders = Result(Controller.PostFleetTemplate(New("Traders", Standard))).Success();
    EXPECT_EQ(traders.Id, 42);
    EXPECT_THAT(Server.Requests().back().Body, HasSubstr(R"("expeditionTime":null,"fleetSpeed":null)"));
    traders.Name = "Merchants";
    Answer("player/me/fleetTemplates/{}", "{}", 201);
    EXPECT_TRUE(Result(Controller.PostFleetTemplate(traders)).IsSuccess());
    EXPECT_THAT(Names(), ElementsAre("Far", "Old", "Raid", "Merchants"));

    Server.Disturb(
        {.Method = "POST", .Path = "player/me/fleetTemplates/{}", .Status = 409, .ErrorTypes = {"NAME_ALREADY_USED"}});
    EXPECT_EQ(
        ErrorOf(Controller.PostFleetTemplate(New("Harvest", Standard))), "FleetPreset.GamePlayError.NameAlreadyUsed");
    // Another device may have deleted the preset before.
    Answer("player/me/fleetTemplates/{}/{}", "", 404);
    EXPECT_TRUE(Result(Controller.DeleteFleetTemplate(Presets.FleetTemplates()->back())).IsSuccess());
    EXPECT_THAT(Names(), ElementsAre("Far", "Old", "Raid"));

    Presets.SelectedFleetPreset = traders;
    Answer("player/me/fleetTemplates/{}", "null");
    EXPECT_TRUE(Result(Controller.GetFleetTemplates(Expedition)).IsSuccess());
    EXPECT_THAT(Names(), ElementsAre("Raid"));
    EXPECT_FALSE(Presets.SelectedFleetPreset.Value());
}

TEST_F(FleetTemplatesTest, AListFromBeforeBringsNothingBack) {
    const FleetTemplate first = Result(Controller.GetFleetTemplates(FleetPresetType::Standard)).Success().at(0);
    Server.ForgetRequests();
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/fleetTemplates/{}", .Hold = true});
    const auto late = Controller.GetFleetTemplates(FleetPresetType::Standard);
    ASSERT_TRUE(WaitForRequests(1));
    EXPECT_TRUE(Result(Controller.DeleteFleetTemplate(first)).IsSuccess());
    Server.Release(held);
    Result(late);
    EXPECT_THAT(Names(), Not(Contains(first.Name)));
}

TEST_F(FleetTemplatesTest, WhatBecameOfANewOneShowsAlsoInAListFromBefore) {
    const FleetTemplate first = Result(Controller.GetFleetTemplates(FleetPresetType::Standard)).Success().at(0);
    Server.ForgetRequests();
    Server.Disturb({.Method = "POST", .Status = 504, .Does = true});
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/fleetTemplates/{}", .Hold = true});
    const auto saving = Controller.PostFleetTemplate(New("Traders", FleetPresetType::Standard));
    ASSERT_TRUE(WaitForRequests(2)) << "it looks at what the server has";
    EXPECT_TRUE(Result(Controller.DeleteFleetTemplate(first)).IsSuccess());
    Server.Release(held);
    EXPECT_EQ(ErrorOf(saving), "");
}

}  // namespace
}  // namespace zorna
