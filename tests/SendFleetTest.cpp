#include <QTest>

#include "account/models/SettingsModel.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/time/ApplicationEvent.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"
#include "fleet/screens/dispatch/cargo/CargoBay.h"
#include "fleet/screens/dispatch/flight/FleetBriefing.h"
#include "fleet/screens/dispatch/flight/MissionInfo.h"
#include "fleet/screens/dispatch/flight/SpeedBar.h"
#include "fleet/screens/dispatch/hub/Shortcuts.h"
#include "fleet/screens/dispatch/hub/TacticalRetreatChoice.h"
#include "fleet/screens/dispatch/ships/FleetSelection.h"
#include "fleet/screens/dispatch/ships/Ships.h"
#include "fleet/screens/dispatch/target/PlanetToggle.h"
#include "fleet/screens/dispatch/target/TargetSelectionModal.h"
#include "galaxy/screens/actions/GalaxyMissions.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "practice/game/Fleets.h"
#include "practice/game/Planets.h"
#include "tests/ClientTest.h"
#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/inputs/amounts/Coordinates.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using enum PanelEnum;

constexpr const char* kFleets = "player/me/fleets";
constexpr const char* kCheck = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget";

/// The player sends fleets from the home planet to the next one, 4:221:4.
struct SendFleetTest : ClientTest {
    SendFleetTest() {
        Start();
        EnterGame();
        StopRefreshing();
        Get<IPanelControl>().GoTo(Game_HomePlanet_SendFleet_ShipSelection);
        AwaitText({"FleetShipSelection.All"});
    }
    template <class T>
    T& PartOf(const QObject& component, const char* name) {
        return *component.property(name).value<T*>();
    }
    void Tap(const QQuickItem& item) {
        QTest::mouseClick(
            &Client->Window(), Qt::LeftButton, {}, item.mapToScene(item.boundingRect().center()).toPoint());
    }
    ButtonSimple& SendButton() { return PartOf<ButtonSimple>(Find<FleetBriefing>(), "sendFleet"); }

    /// Plans a transport to the other planet, with all ships or with those of one type.
    void Plan(ShipTypes type = ShipTypes::Unknown) {
        Get<IPanelControl>().GoTo(Game_HomePlanet_SendFleet_ShipSelection);
        AwaitText({"FleetShipSelection.All"});
        Fleet().ToLocation = Coordinate{4, 221, 4};
        if (type == ShipTypes::Unknown) {
            Press({"FleetShipSelection.All"});
        } else {
            Fleet().ShipsOnMission.Set(type, 1);
        }
        Press({"FleetShipSelection.Next"});
        AwaitText({"FleetBriefing.Speed"});
    }
    SendFleetViewModel& Fleet() { return Get<SendFleetViewModel>(); }
    bool IsOpen() {
        return Get<IPanelControl>().CurrentSubPanelType()->Contains(Game_HomePlanet_SendFleet_ShipSelection);
    }
    std::int64_t CargoShips() {
        const auto ships = Get<TechnologyModel>().GetPlanetaryTechnology(202);
        return ships ? ships->Amount : 0;
    }
    std::size_t FleetsUnderWay() {
        std::size_t count = 0;
        Server.Visit([&](practice::World& world) { count = world.Fleets.Flights.size(); });
        return count;
    }
    practice::Amounts StockOf(int planet) {
        practice::Amounts stock;
        Server.Visit([&](practice::World& world) { stock = world.Planets.Find(planet).Stock; });
        return stock;
    }
};

TEST_F(SendFleetTest, AllShipsBringAllThereIsAndComeHome) {
    const std::int64_t ships = CargoShips();
    Press({"FleetShipSelection.All"});
    AwaitText({"SendFleet.GamePlayError.SameSourceAndTarget"});
    // The player can still choose another target.
    Await("the other planet, once the row has unfolded", [this] {
        if (Screen::IsInSight(Client->Window(), "Kestrel")) {
            Screen::Click(Client->Window(), "Kestrel");
        }
        return Fleet().ToLocation.Value() == Coordinate{4, 221, 4};
    });
    Press({"FleetShipSelection.Next"});
    AwaitText({"FleetBriefing.Speed"});
    Press({"Mission.Transport"});
    Screen::Click(Client->Window(), "50");
    // Scrolling with a finger that begins on the speeds does not change the chosen one.
    const QPoint slowest = Find<SpeedBar>().mapToScene({10, 20}).toPoint();
    QTest::mousePress(&Client->Window(), Qt::LeftButton, {}, slowest);
    for (const int way : {5, 15, 40}) {
        QTest::mouseMove(&Client->Window(), slowest - QPoint(0, way));
    }
    QTest::mouseRelease(&Client->Window(), Qt::LeftButton, {}, slowest - QPoint(0, 40));
    Press({"FleetBriefing.Cargo"});
    AwaitText({"General.Ships.Cargo.Load"});
    Press({"General.Ships.Cargo.Load"});
    TapNamed("FleetBriefing.CloseCargo");
    AwaitText({"FleetBriefing.Speed"});
    const std::int64_t metal = Fleet().Cargo(ResourceType::Metal)->Value();
    const auto way = std::chrono::seconds(Fleet().Speed.Value()->FlightDuration);
    EXPECT_EQ(Fleet().Speed.Value()->Speed, 50);
    EXPECT_GT(metal, 1'000'000);
    const auto body = Fleet().ToJson();
    const double before = StockOf(3)["metal"];
    Sent();
    Tap(SendButton());
    Await("the way back", [this] { return !IsOpen(); });
    const auto requests = Server.Requests();
    const auto sent = std::ranges::find(requests, "POST", &practice::HttpRequest::Method);
    EXPECT_EQ(sent->Body, body);
    EXPECT_EQ(Get<FleetModel>().Grouped()->size(), 1U);
    EXPECT_EQ(CargoShips(), 0);

    Server.SetClockOffset(way + 2s);
    EXPECT_GE(StockOf(3)["metal"], before + static_cast<double>(metal));
    Server.SetClockOffset(2 * way + 4s);
    Get<PlanetController>().RefreshPlanetData();
    Await("the ships", [&] { return CargoShips() == ships; });
}

TEST_F(SendFleetTest, WhoMovesThereTakesAllAlongAndIsNotPromisedBack) {
    Plan();
    const auto back = [this] { return Find<MissionInfo>().property("returnTime").toString(); };
    Press({"Mission.Deployment"});
    AwaitText({"FleetBriefing.Stays"});
    EXPECT_EQ(back(), "");
    Press({"General.Ships.Cargo.Load"});
    EXPECT_GT(Fleet().TotalCargoLoaded().Value(), 0);
    Press({"Mission.Transport"});
    Await("the time of the return", [&] { return !back().isEmpty(); });
    Fleet().HoldingTime = 48h;
    EXPECT_NE(Find<MissionInfo>().property("homecoming").toString(), back()) << "that is another day";
}

TEST_F(SendFleetTest, ATransportChangesItsCargoShipsAlsoAfterAnotherMission) {
    Plan();
    for (const auto& [mission, rows] :
        {std::pair("Mission.Transport", 6U), std::pair("Mission.Deployment", 4U), std::pair("Mission.Transport", 6U)}) {
        Press({mission});
        Press({"FleetBriefing.Cargo"});
        Await("the resources, with the cargo ships of a transport",
            [&] { return ShownBelow<PlanetTechnologyItemType>(Find<CargoBay>()).size() == rows; });
        // What is in sight is laid out anew, as on a phone that is turned.
        Client->Window().setWidth(Client->Window().width() - 5);
        TapNamed("FleetBriefing.CloseCargo");
        AwaitText({"FleetBriefing.Speed"});
    }
}

TEST_F(SendFleetTest, WhatIsTypedBelongsToItsShips) {
    const auto have = [this](std::map<int, std::int64_t> ships) {
        Server.Visit([&](practice::World& world) { world.Planets.Find(1).Has = {ships.begin(), ships.end()}; });
        Get<PlanetController>().RefreshPlanetData();
        Await("the ships", [&] { return Get<TechnologyModel>().AsSelectableShip().size() == ships.size(); });
    };
    const auto chosen = [this] {
        return std::pair(
            Fleet().ShipsOnMission.Get(ShipTypes::LightFighter), Fleet().ShipsOnMission.Get(ShipTypes::Cruiser));
    };
    have({{206, 300}});
    Find<AmountInput>().TextValue().Field()->Activate();
    Screen::Type(Client->Window(), "12");
    // The shipyard has built the first fighter.
    have({{204, 1}, {206, 300}});
    Screen::Type(Client->Window(), "5");
    EXPECT_EQ(chosen(), std::pair(0L, 125L));
    for (auto* amount : ShownBelow<AmountInput>(Find<FleetSelection>())) {
        amount->TextValue().Field()->Activate();
        EXPECT_EQ(chosen(), std::pair(0L, 125L)) << "nothing was typed";
    }
    have({{204, 1}});
    Screen::Type(Client->Window(), "1");
    EXPECT_EQ(chosen(), std::pair(0L, 0L)) << "meant for ships that are gone";
}

TEST_F(SendFleetTest, AFingerBesideTheNumberOfATileOnlyEditsIt) {
    // The switch works each time that the screen opens.
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_HomeWorld);
    Await("the home screen", [this] { return ShownBelow<FleetSelection>(*Client->Window().contentItem()).empty(); });
    Get<IPanelControl>().GoTo(Game_HomePlanet_SendFleet_ShipSelection);
    AwaitText({"FleetShipSelection.All"});
    TapNamed("Fleets.ShowGrid");
    EXPECT_TRUE(Get<SettingsModel>().SendFleetGridView.Value());
    auto& number = Find<AmountInput>();
    Screen::AwaitFrame(Client->Window());
    const QPoint edge = number.mapToScene({4, number.height() / 2}).toPoint();
    static QPointingDevice* const finger = QTest::createTouchDevice();
    QTest::touchEvent(&Client->Window(), finger).press(0, edge, &Client->Window());
    QTest::touchEvent(&Client->Window(), finger).release(0, edge, &Client->Window());
    EXPECT_TRUE(number.TextValue().IsFocused());
    EXPECT_EQ(number.Value(), 0);
}

TEST_F(SendFleetTest, ARefusedFleetSaysWhyAndKeepsItsPlan) {
    Plan();
    Press({"Mission.Transport"});
    Screen::Click(Client->Window(), "30");
    // Other cargo ships change what the flight takes, but not its speed, however late the server answers.
    Press({"FleetBriefing.Cargo"});
    AwaitText({"FleetBriefing.MaxButtonText"});
    const auto speeds = Fleet().AvailableSpeeds().Value();
    const int held = Server.Disturb({.Path = kCheck, .Hold = true});
    ShownBelow<AmountInput>(Find<FleetBriefing>()).back()->SetValue(1);
    TapNamed("FleetBriefing.CloseCargo");
    AwaitText({"FleetBriefing.Speed"});
    Server.Release(held);
    Await("other speeds", [&] { return Fleet().AvailableSpeeds().Value() != speeds && SendButton().IsInteractable(); });
    EXPECT_EQ(Fleet().Speed.Value()->Speed, 30);
    const auto plan = Fleet().ToJson();
    Server.Disturb({.Method = "POST", .Path = kFleets, .Status = 409, .ErrorTypes = {"FLEET_LIMIT"}});
    Tap(SendButton());
    AwaitText({"SendFleet.GamePlayError.FleetLimit"});
    EXPECT_EQ(Fleet().ToJson(), plan);
    Tap(SendButton());
    Await("the way back", [this] { return !IsOpen(); });
    EXPECT_EQ(FleetsUnderWay(), 1U);
}

TEST_F(SendFleetTest, HoweverItsAnswerComesAFleetFliesOnce) {
    const struct {
        const char* name;
        practice::Disturbance trouble;
        bool looksAway;
    } cases[] = {{"slow", {.Hold = true}, false}, {"lost", {.Body = "broken off", .Cut = true}, false},
        {"paused", {.Hold = true}, true}};
    std::size_t flown = 0;
    for (auto [name, trouble, looksAway] : cases) {
        SCOPED_TRACE(name);
        Server.Visit([](practice::World& world) { world.Planets.Find(1).Has[202] += 10; });
        Get<PlanetController>().RefreshPlanetData();
        Await("ships", [this] { return CargoShips() > 0; });
        Plan();
        trouble.Method = "POST";
        trouble.Path = kFleets;
        const int disturbance = Server.Disturb(trouble);
        Sent();
        Tap(SendButton());
        Tap(SendButton());
        AwaitRequest(kFleets);
        if (looksAway) {
            auto& device = Client->Services().Get<ApplicationEvent>();
            device.SetFocus(false);
            device.SetFocus(true);
        }
        Server.Release(disturbance);
        Await("the way back", [this] { return !IsOpen(); });
        EXPECT_EQ(FleetsUnderWay(), ++flown);
        Await("the fleet", [&] { return Get<FleetModel>().Grouped()->size() == flown; });
    }
}

TEST_F(SendFleetTest, AFlightIsPlannedOnlyForItsOwnTarget) {
    Fleet().ToLocation = Coordinate{4, 221, 4};
    Press({"FleetShipSelection.All"});
    Await("what the fleet can do", [this] { return Fleet().Speed.Value().has_value(); });
    const auto near = Fleet().Speed.Value()->FlightDuration;
    const int held = Server.Disturb({.Method = "POST", .Path = kCheck, .Hold = true});
    Sent();
    Fleet().ToLocation = Coordinate{4, 221, 11};
    AwaitRequest("/checkTarget");
    Press({"FleetShipSelection.Next"});
    auto& device = Client->Services().Get<ApplicationEvent>();
    device.SetFocus(false);
    device.SetFocus(true);
    Server.Release(held);
    EXPECT_FALSE(Sees({"FleetBriefing.Speed"}));
    AwaitText({"FleetBriefing.Speed"});
    EXPECT_GT(Fleet().Speed.Value()->FlightDuration, near);
}

TEST_F(SendFleetTest, AFailedCheckKeepsNoFleetAtHome) {
    const auto awaitError = [this](const QObject& step) {
        Await("what went wrong", [&] { return step.property("hasError").toBool(); });
    };
    const int down = Server.Disturb({.Path = kCheck, .Times = 100, .Status = 500});
    Fleet().ToLocation = Coordinate{4, 221, 4};
    Press({"FleetShipSelection.All"});
    const auto& selection = Find<FleetSelection>();
    awaitError(selection);
    Press({"FleetShipSelection.Next"});
    Await("the next failure", [&] { return !selection.property("isWaiting").toBool(); });
    Server.Release(down);
    Press({"FleetShipSelection.Next"});
    AwaitText({"FleetBriefing.Speed"});

    Server.Disturb({.Path = kCheck, .Status = 500});
    Find<CargoBay>().CheckTarget();
    awaitError(Find<FleetBriefing>());
    Tap(SendButton());
    Await("what the fleet can do", [this] { return Fleet().CheckResult() != nullptr; });
    Tap(SendButton());
    Await("the way back", [this] { return !IsOpen(); });
    EXPECT_EQ(FleetsUnderWay(), 1U);
}

TEST_F(SendFleetTest, TheWayBackToTheShipsIsThereInEveryShape) {
    const QSize upright = Client->Window().size();
    Plan();
    for (const QSize size : {upright, upright.transposed(), QSize(320, 500), upright}) {
        Client->Window().resize(size);
        Press({"FleetBriefing.Ships", {ToStringWithCulture(Fleet().ShipsOnMission.Total())}});
        AwaitText({"FleetShipSelection.Next"});
        Press({"FleetShipSelection.Next"});
        AwaitText({"FleetBriefing.Speed"});
    }
}

TEST_F(SendFleetTest, AUnionThatIsNewerThanTheListIsKept) {
    const auto invite = [this] {
        std::int64_t id = 0;
        Server.Visit([&](practice::World& world) {
            practice::OrderFleets(world, {.Side = "union"});
            id = world.Fleets.LastUnion;
        });
        return id;
    };
    const auto& invitations = Get<UnionModel>().Invitations();
    Find<FleetSelection>().ToggleNavigationHub(false);
    const std::int64_t first = invite();
    Get<UnionController>().UpdateUnions();
    Await("the list", [&] { return invitations.Value().has_value(); });
    const std::int64_t id = invite();
    Press({"FleetShipSelection.All"});
    Fleet().JoinUnion(first, {4, 221, 2}, SpaceObjectType::Planet);
    AwaitRequest("/checkTarget");
    Await("the answer", [this] { return Fleet().CheckResult() != nullptr; });
    Sent();
    Fleet().JoinUnion(id, {4, 221, 2}, SpaceObjectType::Planet);
    AwaitRequest("/checkTarget");
    Find<FleetSelection>().ToggleNavigationHub(true);
    Await("the new list", [&] { return invitations.Value()->size() == 2; });
    EXPECT_EQ(Fleet().UnionId.Value(), id);
    // Who sees there that another mission has no union joins it again only when he says so.
    Find<FleetSelection>().ToggleNavigationHub(false);
    Await("the closed hub", [this] { return !Sees({"Fleets.Union"}); });
    Fleet().MissionType = MissionTypes::Attacking;
    Find<FleetSelection>().ToggleNavigationHub(true);
    AwaitText({"Fleets.Union"});
    Fleet().MissionType = MissionTypes::AcsAttack;
    EXPECT_FALSE(Fleet().UnionId.Value());
    Fleet().JoinUnion(id, {4, 221, 2}, SpaceObjectType::Planet);
    // The end of the union reaches the player whatever he looks at meanwhile.
    Find<FleetSelection>().ToggleNavigationHub(false);
    Server.Visit([](practice::World& world) { world.Fleets.Unions.pop_back(); });
    Get<UnionController>().UpdateUnions();
    Await("the end of the union", [this] { return !Fleet().UnionId.Value(); });
}

TEST_F(SendFleetTest, WhoHasLeftIsNotLedBack) {
    Plan(ShipTypes::SmallCargoShip);
    const int held = Server.Disturb({.Method = "POST", .Path = kFleets, .Hold = true});
    Tap(SendButton());
    Get<IPanelControl>().GoTo(Game_GalaxyOverview_Overview);
    Get<IPanelControl>().GoTo(Game_HomePlanet_SendFleet_ShipSelection);
    AwaitText({"FleetShipSelection.Next"});
    EXPECT_TRUE(Fleet().ShipsOnMission.IsEmpty());
    Fleet().ShipsOnMission.Set(ShipTypes::Cruiser, 5);
    Server.Release(held);
    Await("the fleet", [this] { return Get<FleetModel>().Grouped()->size() == 1; });
    EXPECT_TRUE(IsOpen());
    EXPECT_FALSE(Fleet().ShipsOnMission.IsEmpty());
}

TEST_F(SendFleetTest, ShipsAreNotChosenAnewWhileTheyAreBeingSent) {
    Plan(ShipTypes::SmallCargoShip);
    Server.Disturb({.Method = "POST", .Path = kFleets, .Status = 409, .ErrorTypes = {"NO_FREE_SLOTS"}});
    const ButtonSimple& button = SendButton();
    Tap(button);
    Find<FleetBriefing>().GoBack();
    EXPECT_TRUE(button.isVisible());
    Await("the refusal", [&] { return button.IsInteractable(); });
    Find<FleetBriefing>().GoBack();
    EXPECT_FALSE(button.isVisible());
    EXPECT_FALSE(Fleet().ShipsOnMission.IsEmpty());
}

TEST_F(SendFleetTest, APlanEndsWithItsScreen) {
    Plan();
    Press({"General.Ships.Cargo.Load"});
    EXPECT_GT(Fleet().TotalCargoLoaded().Value(), 0);
    Get<IPanelControl>().GoTo(Game_GalaxyOverview_Overview);
    EXPECT_TRUE(Fleet().ShipsOnMission.IsEmpty());
    EXPECT_EQ(Fleet().TotalCargoLoaded().Value(), 0);
    Get<GalaxyMissions>().Plan({4, 221, 9}, SpaceObjectType::Planet, MissionTypes::Attacking);
    AwaitText({"FleetShipSelection.Next"});
    EXPECT_EQ(Fleet().ToLocation.Value(), Coordinate(4, 221, 9));
    EXPECT_EQ(Fleet().MissionType.Value(), MissionTypes::Attacking);
}

TEST_F(SendFleetTest, TheOwnPlanetsToFlyToAreTheOthers) {
    const auto isOffered = [this](std::int64_t id) {
        const auto& own = Get<PlayerModel>().SpaceObjects().Value();
        const BasicSpaceObject& world = *std::ranges::find(own, id, &Player::SpaceObject::Id);
        return Find<Shortcuts>().property("worlds").toList().contains(QVariant::fromValue(WorldFace(world)));
    };
    const std::int64_t home = Get<PlayerModel>().CurrentSpaceObjectId().Value();
    Find<FleetSelection>().ToggleNavigationHub(true);
    AwaitText({"Kestrel"});
    Await("the other planet", [&] { return isOffered(3) && !isOffered(home); });
    Get<PlanetController>().ChangeToPlanet(3);
    Await("the way home", [&] { return isOffered(home) && !isOffered(3); });
}

TEST_F(SendFleetTest, AFlightFromAnotherPlanetBeginsWithItsShips) {
    Plan();
    Get<PlanetController>().ChangeToPlanet(3);
    AwaitText({"CLIENT_OTHER_PLANET"});
    EXPECT_TRUE(Sees({"FleetShipSelection.Next"}));
}

TEST_F(SendFleetTest, ARefusedRetreatIsToldOnceAndStaysAsItWas) {
    Server.Visit([](practice::World& world) {
        std::ranges::find(world.Galaxy.Players, practice::kFirstPlayer, &practice::Neighbour::Id)->Score = 100;
    });
    Get<PlayerController>().UpdatePlayer();
    Await("the protection of newcomers", [this] { return Get<PlayerModel>().IsNewbieProtected().Value(); });
    const int refusal = Server.Disturb({.Method = "PATCH", .Times = 9, .Status = 409});
    Sent();
    Find<FleetSelection>().ToggleNavigationHub(true);
    AwaitText({"FleetShipSelection.TacticalRetreat.Never"});
    const auto choose = [this] {
        PartOf<DataDropdown>(Find<TacticalRetreatChoice>(), "dropdown").Field()->PickEntry(1);
    };
    choose();
    AwaitText({"FleetShipSelection.TacticalRetreat.Error"});
    AwaitText({"FleetShipSelection.TacticalRetreat.Never"});
    EXPECT_EQ(std::ranges::count(Sent(), "PATCH player/me/fleets/tacticalRetreat"), 1);

    // Whoever looks again while his choice is on its way sees it as soon as it has arrived.
    Server.Release(refusal);
    const int held = Server.Disturb({.Method = "PATCH", .Hold = true});
    choose();
    Await("the order", [this] { return Server.Waiting() > 0; });
    Server.Visit([](practice::World& world) { world.Plans.RetreatFrom = 0; });
    Find<FleetSelection>().ToggleNavigationHub(false);
    Await("the closed hub", [this] { return !Screen::IsInSight(Client->Window(), "3:1"); });
    Find<FleetSelection>().ToggleNavigationHub(true);
    AwaitText({"FleetShipSelection.TacticalRetreat.Never"});
    Server.Release(held);
    AwaitWord("3:1");
}

TEST_F(SendFleetTest, ShipsAreChosenOnlyWhereTheyWillBe) {
    const int held = Server.Disturb({.Path = "player/me/spaceObject/current", .Hold = true});
    const auto planets = Get<PlayerModel>().SpaceObjects().Value();
    const auto change = Get<PlanetController>().ChangeToPlanet(planets.back().Id).Subscribe([](const auto&) {});
    const auto* ships = &Find<Ships>();
    Await("the end of the choice", [&] { return !ships->isEnabled(); });
    Server.Release(held);
    Await("the ships of the other planet", [&] { return ships->isEnabled(); });
}

/// The player has no other world that could be offered to him.
TEST_F(SendFleetTest, WhoHasOneWorldIsAskedWhereTo) {
    Server.Visit([](practice::World& world) { world.Planets.All.resize(1); });
    Results(Get<PlayerController>().UpdatePlayer());
    Press({"FleetShipSelection.All"});
    Press({"FleetShipSelection.Next"});
    AwaitText({"TargetSelection.Title"});
}

/// The player's other worlds are in sight already.
TEST_F(SendFleetTest, WhoPlansAFlightToWhereHeIsHearsWhyNot) {
    const std::string here = WordTables::Text("SendFleet.GamePlayError.SameSourceAndTarget");
    const auto said = [&] { return std::ranges::count(Screen::TextsInSight(Client->Window()), here); };
    Press({"FleetShipSelection.All"});
    Await("the reason", [&] { return said() == 1; });
    Press({"FleetShipSelection.Next"});
    Await("the answer", [&] { return said() == 2; });
}

TEST_F(SendFleetTest, OnlyWhereSomethingIsCanBeFlownTo) {
    const auto type = [this](std::int64_t position) { Find<Coordinates>().SetCoordinate({4, 221, position}); };
    Server.Visit([](practice::World& world) { world.Galaxy.Debris.clear(); });
    Server.Disturb({.Method = "POST", .Path = "galaxy/{}/system/{}", .Status = 500});
    Press({"FleetShipSelection.To", {"[4:221:7]"}});
    AwaitText({"TargetSelection.Title"});
    AwaitText({"Generic.Retry"});
    Press({"Generic.Retry"});
    AwaitText({"TargetSelection.Confirm"});
    // There can be debris in deep space, too: a player who asks for it is not sent on an expedition.
    Server.Visit([](practice::World& world) { world.Galaxy.Debris[{4, 222, 16}] = {{"metal", 50000.0}}; });
    Find<Coordinates>().SetCoordinate({4, 222, 16});
    Press({"General.SpaceObjectType.Debris"});
    auto& modal = Find<TargetSelectionModal>();
    Await("the debris", [&] { return PartOf<ButtonSimple>(modal, "confirmButton").IsInteractable(); });
    EXPECT_EQ(Find<PlanetToggle>().ActiveSpaceObject.Value(), SpaceObjectType::Debris);
    type(4);
    AwaitText({"WRECKFIELD_NO_WRECKFIELD_HERE"});
    Press({"TargetSelection.Confirm"});
    EXPECT_TRUE(Sees({"TargetSelection.Title"}));
    Press({"General.SpaceObjectType.Planet"});
    Await("a place to fly to", [this] { return !Find<TargetSelectionModal>().property("hasError").toBool(); });
    Press({"TargetSelection.Confirm"});
    AwaitText({"FleetShipSelection.To", {"[4:221:4]"}});
    EXPECT_EQ(Fleet().ToLocationType.Value(), SpaceObjectType::Planet);
}

}  // namespace
}  // namespace zorna
