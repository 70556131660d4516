#include <QQmlEngine>
#include <QTest>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ServerDateTime.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/PlainSendFleetViewModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/flight/FleetBriefing.h"
#include "fleet/screens/movements/FleetActions.h"
#include "fleet/screens/widgets/OneTapFleets.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"
#include "practice/game/Fleets.h"
#include "practice/game/UnixTime.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/PanelSlot.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/scrolling/ScrollRectExtensions.h"
#include "ui/widgets/PlanetInfoComponent.h"
#include "ui/widgets/WidgetBase.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// The player in the game, and nothing that refreshes by itself.
struct FlightsTest : ClientTest {
    void Begin(const std::function<void(practice::World&)>& prepare = {}) {
        if (prepare) {
            Server.Visit(prepare);
        }
        Start();
        SignIn();
        Play();
        AwaitGame();
        Screen::StandStill(*qmlEngine(&Get<GameScenePanelControl>()));
        Client->Services().Get<SignalBus>().Fire(StopBackgroundTasks());
    }
    void Open(PanelEnum panel, const char* key) {
        Get<IPanelControl>().GoTo(panel);
        AwaitText({key});
        Await("the screen to stand", [this] {
            return std::ranges::all_of(ShownBelow<PanelSlot>(*Client->Window().contentItem()),
                [](const PanelSlot* slot) { return slot->property("arrival").toDouble() == 1; });
        });
    }
    void TapWhatBegins(const std::string& text) {
        std::string found;
        Await(text, [&] {
            for (const std::string& seen : Screen::TextsInSight(Client->Window())) {
                found = seen.starts_with(text) ? seen : found;
            }
            return !found.empty();
        });
        Tap(found);
    }
    void LetRun(Milliseconds time) {
        const auto end = std::chrono::steady_clock::now() + time;
        Await("some time", [&] { return std::chrono::steady_clock::now() >= end; });
    }
    void LookAt(std::int64_t planet) {
        Get<PlanetController>().ChangeToPlanet(planet);
        Await("the planet", [&] {
            return Get<PlanetModel>().CurrentSpaceObjectId() == planet &&
                   !Get<PlanetModel>().IsSwitchingPlanets.Value();
        });
    }
    LoadedList& List() { return *ShownBelow<LoadedList>(*Client->Window().contentItem()).front(); }
    void AwaitInList(std::int64_t fleet) {
        Await("the fleet in its list", [&] {
            const auto place = std::ranges::find(Fleets(), fleet, &FleetGroup::FleetId) - Fleets().begin();
            QQuickItem* row = nullptr;
            QMetaObject::invokeMethod(
                List().Content(), "itemAtIndex", Q_RETURN_ARG(QQuickItem*, row), Q_ARG(int, static_cast<int>(place)));
            return row != nullptr && ScrollRectExtensions::IsItemVisible(List(), *row);
        });
    }
    const FleetGroups& Fleets() { return Get<FleetModel>().Grouped().Value(); }
};

TEST_F(FlightsTest, FiftyFleetsTurnAtTheirTargetsAndComeHome) {
    Begin([](practice::World& world) { practice::OrderFleets(world, {.Count = 50, .Way = 20s}); });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    ASSERT_EQ(Fleets().size(), 50U);
    const FleetGroup first = Fleets().front();
    const auto home = first.ArrivalTime(FleetGroup::Targets::TargetPlanet);
    const auto find = [&] { return std::ranges::find(Fleets(), first.FleetId(), &FleetGroup::FleetId); };
    Await("the turn", [&] { return find()->CurrentTarget() == FleetGroup::Targets::StartPlanet; });
    EXPECT_EQ(find()->ArrivalTime(FleetGroup::Targets::StartPlanet), home);
    EXPECT_EQ(Fleets().size(), 50U);
    Await("the first one at home", [&] { return find() == Fleets().end(); });
    EXPECT_LE(*home - ServerDateTime::UtcNow(), 0s);
    Await("the next one", [&] { return Fleets().size() <= 48U; });
}

TEST_F(FlightsTest, ATapCallsAFleetHome) {
    Begin([](practice::World& world) {
        practice::OrderFleets(world, {});
        practice::OrderFleets(world, {.Side = "hostile", .Count = 5, .Way = 10min});
    });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    const FleetGroup sent = Fleets().back();
    ScrollRectExtensions::FocusOnRow(List(), 5);
    Press({GetLocaKey(sent.Current().Type())});
    Server.Disturb({.Path = "player/me/fleet/{}/recall", .Status = 409});
    // The buttons take a tap once they are in their place.
    LetRun(1s);
    TapWhatBegins("Recall");
    AwaitRequest("/recall");
    Await("the button", [&] { return Get<FleetActions>().UnderWay()->empty(); });
    EXPECT_EQ(Fleets().back().CurrentTarget(), FleetGroup::Targets::TargetPlanet);
    TapWhatBegins("Recall");
    Await("the turn", [&] { return Fleets().front().CurrentTarget() == FleetGroup::Targets::StartPlanet; });
    EXPECT_LT(Fleets().front().ArrivalTime(FleetGroup::Targets::StartPlanet),
        sent.ArrivalTime(FleetGroup::Targets::StartPlanet));
    AwaitText({"Fleets.Recalled"});
    // It is the first one now.
    AwaitInList(sent.FleetId());
}

TEST_F(FlightsTest, WhoHasSentAFleetSeesItUnderWay) {
    Begin([](practice::World& world) { practice::OrderFleets(world, {.Side = "hostile", .Count = 5, .Way = 5min}); });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    Open(PanelEnum::Game_HomePlanet_SendFleet_ShipSelection, "FleetShipSelection.All");
    Get<SendFleetViewModel>().ToLocation = Coordinate{4, 221, 4};
    Press({"FleetShipSelection.All"});
    Press({"FleetShipSelection.Next"});
    AwaitText({"FleetBriefing.Speed"});
    Press({"Mission.Transport"});
    auto& briefing = *ShownBelow<FleetBriefing>(*Client->Window().contentItem()).front();
    briefing.property("sendFleet").value<ButtonSimple*>()->Click();
    AwaitText({"Fleets.Send"});
    AwaitInList(Fleets().back().FleetId());
}

TEST_F(FlightsTest, APresetIsMadeChangedUsedAndDeleted) {
    Begin();
    Open(PanelEnum::Game_HomePlanet_SendFleet_ShipSelection, "FleetShipSelection.Next");
    TapNamed("FleetPreset.Header");
    AwaitText({"FleetPresets.New"});
    const auto before = Get<FleetPresetsModel>().FleetTemplates()->size();
    Press({"FleetPresets.New"});
    AwaitText({"FleetPresetEdit.Save"});
    Press({"FleetPresetEdit.Name"});
    for (const char letter : std::string("Night")) {
        QTest::keyClick(&Client->Window(), letter);
    }
    Press({"FleetPresetEdit.Save"});
    AwaitText({"FleetPresets.Create.NoShipsSelected"});
    ShownBelow<AmountInput>(*Client->Window().contentItem()).front()->SetValue(7);
    Press({"FleetPresetEdit.Save"});
    AwaitWord("Night");
    EXPECT_EQ(Get<FleetPresetsModel>().FleetTemplates()->size(), before + 1);

    Tap("Night");
    AwaitText({"FleetPresetEdit.Save"});
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    AwaitText({"FleetPresets.New"});
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    AwaitText({"FleetShipSelection.Next"});
    Press({"FleetPresets.None"});
    AwaitWord("Night");
    Tap("Night");
    Await("the ships", [&] { return Get<SendFleetViewModel>().ShipsOnMission.Total() == 7; });

    TapNamed("FleetPreset.Header");
    AwaitWord("Night");
    TapNamed("Generic.Delete");
    AwaitText({"Generic.Yes"});
    Press({"Generic.Yes"});
    Await("it to go", [&] { return Get<FleetPresetsModel>().FleetTemplates()->size() == before; });
    EXPECT_FALSE(Screen::IsInSight(Client->Window(), "Night"));
}

TEST_F(FlightsTest, AUnionIsFoundedWithAFriend) {
    Begin([](practice::World& world) {
        practice::OrderFleets(world, {});
        world.Fleets.Flights.back().Mission = practice::kAttack;
        world.Fleets.Flights.back().To = {{4, 222, 8}, "planet"};
    });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    Press({"Mission.Attacking"});
    TapNamed("Fleets.Union");
    AwaitText({"UnionModal.Create"});
    AwaitWord("Marchetti");
    Tap("Marchetti");
    Press({"UnionModal.Save"});
    Await("the union", [&] { return Fleets().front().Current().UnionId().has_value(); });
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Fleets.Unions.back().Members.back(), 101); });

    auto& settings = Get<StaticSettingsModel>().Settings;
    StaticSettings old = *settings.Value();
    old.Features.Version = {11, 0, 0};
    EXPECT_TRUE(Get<FleetActions>().CanOpenUnion(Fleets().front().Current()));
    settings = old;
    EXPECT_FALSE(Get<FleetActions>().CanOpenUnion(Fleets().front().Current()));
}

TEST_F(FlightsTest, AnExpeditionIsATapAway) {
    Begin([](practice::World& world) {
        world.Planets.Find(1).Has = {{203, 100}, {206, 300}, {210, 20}};
        world.Player.Record["officers"].front() = {{"officerId", 3}, {"expires", practice::UnixTimeIn(24h)}};
    });
    auto& widgets = Get<WidgetController>();
    const WidgetCacheKey key{WidgetId::SendExpedition, 1};
    AwaitText({"HomeWorld.Widgets"});
    auto& home = *ShownBelow<PlanetInfoComponent>(*Client->Window().contentItem()).front();
    const auto widget = [&]() -> WidgetBase* {
        for (const QVariant& each : home.property("compactWidgets").toList()) {
            if (auto* found = each.value<WidgetBase*>(); found->Id == key.WidgetId) {
                return found;
            }
        }
        return nullptr;
    };
    widgets.SaveWidgetConfiguration(key, R"({"fleetPresetId":33,"fleetSpeed":100,"holdingTime":"01:00:00"})");
    widgets.AddWidgetForSpaceObject(key);
    const auto start = std::chrono::steady_clock::now();
    Await("the widget", [&] { return widget() != nullptr && widget()->IsValid; });
    EXPECT_LT(std::chrono::steady_clock::now() - start, 20s) << "it waits for its next look at the server";
    home.OnWidgetClicked(widget());
    AwaitText({"SendFleet.Generic.FleetDispatched"});
    EXPECT_EQ(Fleets().size(), 1U);

    const auto fleet = std::make_shared<PlainSendFleetViewModel>();
    fleet->ToLocation = Coordinate{4, 221, 16};
    fleet->ShipsOnMission.Set(ShipTypes::LargeCargoShip, 5);
    Get<OneTapFleets>().Send({fleet, MissionTypes::Expedition, 100, 99h, {}});
    AwaitText({"General.InvalidConfiguration"});
    EXPECT_EQ(Fleets().size(), 1U);

    home.ToggleConfigurationMode();
    home.OnWidgetClicked(widget());
    AwaitWord("Far out");
    Tap("Far out");
    Press({"FleetPresets.None"});
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    Await("the choice", [&] {
        return widgets.LoadWidgetUserConfiguration(key).value_or("").find(R"("fleetPresetId":-1)") != std::string::npos;
    });
}

TEST_F(FlightsTest, AGateCoolsDownInSilence) {
    Begin();
    const auto moons = Get<PlayerModel>().SpaceObjects().Value();
    const auto lantern = std::ranges::find(moons, "Lantern", &Player::SpaceObject::Name);
    LookAt(lantern->Id);
    Await("the gate", [&] { return Get<JumpGateModel>().JumpGate->Status == JumpGateStatus::Available; });
    Get<IPanelControl>().GoTo(PanelEnum::Game_JumpGate);
    AwaitText({"FleetShipSelection.All"});
    Press({"FleetShipSelection.All"});
    const std::int64_t ships = Get<SendFleetViewModel>().ShipsOnMission.Total();
    EXPECT_GT(ships, 0);
    TapWhatBegins("Jump with");
    AwaitText({"JumpGate.CoolingDown"});
    Await("the ships to be gone", [&] { return Get<TechnologyModel>().AsSelectableShip().empty(); });
    Sent();
    LetRun(3s);
    EXPECT_THAT(Sent(), testing::Not(testing::Contains(testing::HasSubstr("jumpGate"))));
}

TEST_F(FlightsTest, WrecksAreRepairedAndServeAgain) {
    Begin([](practice::World& world) { world.SetSpeed(3600); });
    const auto worlds = Get<PlayerModel>().SpaceObjects().Value();
    LookAt(std::ranges::find(worlds, "New Harbour", &Player::SpaceObject::Name)->Id);
    const auto amount = [&] {
        const auto ship = Get<TechnologyModel>().GetPlanetaryTechnology(204);
        return ship ? ship->Amount : 0;
    };
    const std::int64_t before = amount();
    Press({"HomeWorld.WreckField"});
    AwaitText({"LOCA_START_REPAIRS"});
    Press({"LOCA_START_REPAIRS"});
    Await("the repair", [&] { return Get<PlanetModel>().CurrentSpaceObject().Value()->RepairOrder.has_value(); });
    LetRun(1s);
    Get<PlanetController>().UpdateCurrentPlanet();
    Press({"HomeWorld.WreckField"});
    AwaitText({"LOCA_RECOMMISSION"});
    Await("them to be ready", [&] {
        const auto& order = Get<PlanetModel>().CurrentSpaceObject().Value()->RepairOrder;
        return order && !order->Actions.empty();
    });
    Press({"LOCA_RECOMMISSION"});
    Await("the ships", [&] { return amount() > before; });
}

}  // namespace
}  // namespace zorna
