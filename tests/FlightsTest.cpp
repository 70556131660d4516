#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QtQuick/private/qquickitemview_p.h>
#include <QAccessible>
#include <QQmlEngine>
#include <QTest>

#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/localization/WordTables.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ServerDateTime.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/JumpGateModel.h"
#include "fleet/models/PlainSendFleetViewModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/flight/FleetBriefing.h"
#include "fleet/screens/dispatch/flight/SpeedBar.h"
#include "fleet/screens/movements/FleetActions.h"
#include "fleet/screens/movements/FleetOverview.h"
#include "fleet/screens/movements/FleetsAndExpeditionsHeader.h"
#include "fleet/screens/movements/SendFleetEntry.h"
#include "fleet/screens/widgets/OneTapFleets.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "practice/game/Fleets.h"
#include "practice/game/Planets.h"
#include "practice/game/UnixTime.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/frame/sheet/Footer.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/inputs/amounts/Coordinates.h"
#include "ui/inputs/fields/InputFieldScript.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/motion/ColorTween.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/BaseHeader.h"
#include "ui/navigation/panels/PanelSlot.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/scrolling/ScrollRectExtensions.h"
#include "ui/widgets/PlanetInfoComponent.h"
#include "ui/widgets/WidgetBase.h"
#include "ui/widgets/WidgetController.h"
#include "ui/widgets/modals/WidgetConfigurationModal.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// A widget that sends all ships to the next planet.
constexpr const char* kSave =
    R"({"toLocation":"{\"galaxy\":4,\"system\":221,\"position\":4}","toLocationType":"Planet",)"
    R"("mission":"Deployment","fleetSpeed":"100"})";

/// The player in the game, and nothing that refreshes by itself.
struct FlightsTest : ClientTest {
    void Begin(const std::function<void(practice::World&)>& prepare = {}) {
        OpenInStillTime();
        if (prepare) {
            Server.Visit(prepare);
        }
        EnterGame();
        Screen::StandStill(*qmlEngine(&Get<GameScenePanelControl>()));
        StopRefreshing();
    }
    void Open(PanelEnum panel, const char* key) {
        Get<IPanelControl>().GoTo(panel);
        AwaitText({key});
        Await("the screen to stand", [this] {
            return std::ranges::all_of(ShownBelow<PanelSlot>(*Client->Window().contentItem()),
                [](const PanelSlot* slot) { return slot->property("arrival").toDouble() == 1; });
        });
    }
    /// Presses the button of the unfolded fleet, which also says how long the way back takes.
    void Recall() {
        const auto& list = Find<LoadedList>();
        QPoint place;
        Await("the button in its place", [&] {
            const auto texts = Screen::TextsInSight(Client->Window());
            const auto found = std::ranges::find_if(texts, [](const auto& text) { return text.starts_with("Recall"); });
            place = found == texts.end() ? QPoint() : Screen::Find(Client->Window(), QString::fromStdString(*found));
            return found != texts.end() && list.contains(list.mapFromScene(place));
        });
        QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, place);
    }
    void LookAt(std::int64_t planet) {
        Get<PlanetController>().ChangeToPlanet(planet);
        Await("the planet", [&] {
            return Get<PlanetModel>().CurrentSpaceObjectId() == planet &&
                   !Get<PlanetModel>().IsSwitchingPlanets.Value();
        });
    }
    void AwaitInList(std::int64_t fleet) {
        Await("the fleet in its list", [&] {
            const auto place = std::ranges::find(Fleets(), fleet, &FleetGroup::FleetId) - Fleets().begin();
            QQuickItem* row = nullptr;
            QMetaObject::invokeMethod(Find<LoadedList>().Content(), "itemAtIndex", Q_RETURN_ARG(QQuickItem*, row),
                Q_ARG(int, static_cast<int>(place)));
            return row != nullptr && ScrollRectExtensions::IsItemVisible(Find<LoadedList>(), *row);
        });
    }
    /// A widget of the current planet.
    WidgetBase* Widget(WidgetId id) {
        for (const QVariant& each : Find<PlanetInfoComponent>().property("compactWidgets").toList()) {
            if (auto* found = each.value<WidgetBase*>(); found->Id == id) {
                return found;
            }
        }
        return nullptr;
    }
    const FleetGroups& Fleets() { return Get<FleetModel>().Grouped().Value(); }
};

TEST_F(FlightsTest, FiftyFleetsTurnAtTheirTargetsAndComeHome) {
    Begin([](practice::World& world) { practice::OrderFleets(world, {.Count = 50, .Way = 1min}); });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    ASSERT_EQ(Fleets().size(), 50U);
    // A row that has left the sight waits where it was, and may stand for a fleet that another row shows.
    auto& list = Find<LoadedList>();
    ScrollRectExtensions::FocusOnRow(list, 30);
    ScrollRectExtensions::FocusOnRow(list, 0);
    const auto rows = list.Content()->property("contentItem").value<QQuickItem*>()->childItems();
    (*std::ranges::find_if(rows, [](const auto* row) {
        return !row->isVisible() && row->inherits("zorna::SendFleetEntry");
    }))->setProperty("position", 0);
    Find<SendFleetEntry>().Toggle();
    Screen::AwaitFrame(Client->Window());
    Screen::AwaitFrame(Client->Window());
    EXPECT_EQ(list.GetNormalizedPosition().y(), 1);
    Find<SendFleetEntry>().Toggle();
    // A row that comes near unfolds by itself, without the player's tap.
    auto& panel = Find<FleetOverview>();
    const auto unfold = [&](std::int64_t row) {
        panel.OpenRow = row;
        emit panel.FleetsChanged();
    };
    unfold(panel.IdOf(Fleets().at(12)));
    ScrollRectExtensions::FocusOnRow(list, 8);
    const double place = list.Content()->property("contentY").toDouble();
    Screen::AwaitFrame(Client->Window());
    Screen::AwaitFrame(Client->Window());
    EXPECT_NEAR(list.Content()->property("contentY").toDouble(), place, 1) << "the list does not go there";
    unfold(0);
    Find<Footer>().State = ContainerState::Open;
    Await("the whole sheet", [&] { return 2 * list.height() > Client->Window().height(); });
    list.SetNormalizedPosition(0, 1);
    Screen::AwaitFrame(Client->Window());
    const auto end = [&] {
        const QQuickItem* last = static_cast<QQuickItemView*>(list.Content())->itemAtIndex(49);
        return list.GetBounds().bottom() - last->y() - last->height();
    };
    const double room = end();
    unfold(panel.IdOf(Fleets().back()));
    Screen::AwaitFrame(Client->Window());
    EXPECT_NEAR(end(), room, 1) << "the list does not fall when its last fleet unfolds";
    const FleetGroup first = Fleets().front();
    const auto home = first.ArrivalTime(FleetGroup::Targets::TargetPlanet);
    const auto find = [&] { return std::ranges::find(Fleets(), first.FleetId(), &FleetGroup::FleetId); };
    const auto number = [this] { return ShownBelow<LocalizedTextField>(Find<FleetsAndExpeditionsHeader>()).front(); };
    const QPointer<QQuickItem> before = number();
    PassTime(1min);
    EXPECT_EQ(find()->CurrentTarget(), FleetGroup::Targets::StartPlanet);
    EXPECT_EQ(find()->ArrivalTime(FleetGroup::Targets::StartPlanet), home);
    EXPECT_EQ(Fleets().size(), 50U);
    PassTime(1min);
    EXPECT_TRUE(find() == Fleets().end()) << "it is at home";
    EXPECT_LE(*home - ServerDateTime::UtcNow(), 0s);
    PassTime(2s);
    EXPECT_LE(Fleets().size(), 48U);
    AwaitWord(std::to_string(Fleets().size()) + "/12");
    EXPECT_EQ(number(), before) << "who listens to the number of fleets stays on it";
}

TEST_F(FlightsTest, ATapCallsAFleetHome) {
    Begin([](practice::World& world) {
        practice::OrderFleets(world, {});
        practice::OrderFleets(world, {.Side = "hostile", .Count = 5, .Way = 10min});
    });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    const FleetGroup sent = Fleets().back();
    ScrollRectExtensions::FocusOnRow(Find<LoadedList>(), 5);
    // The list comes to rest only with its next frame.
    Screen::AwaitFrame(Client->Window());
    Press({GetLocaKey(sent.Current().Type())});
    Server.Disturb({.Path = "player/me/fleet/{}/recall", .Status = 409});
    // Right after they unfold, the buttons take no tap.
    PassTime(1s);
    Recall();
    AwaitRequest("/recall");
    Await("the button", [&] { return !Get<FleetActions>().IsBusy(sent.FleetId()); });
    EXPECT_EQ(Fleets().back().CurrentTarget(), FleetGroup::Targets::TargetPlanet);
    // The notice about the refusal goes in this time.
    PassTime(10s);
    Recall();
    Await("the turn", [&] { return Fleets().front().CurrentTarget() == FleetGroup::Targets::StartPlanet; });
    EXPECT_LT(Fleets().front().ArrivalTime(FleetGroup::Targets::StartPlanet),
        sent.ArrivalTime(FleetGroup::Targets::StartPlanet));
    // The fleet is the first one of the list now.
    AwaitInList(sent.FleetId());
    Screen::AwaitFrame(Client->Window());
    const auto rows = ShownBelow<SendFleetEntry>(Find<LoadedList>());
    EXPECT_LT(rows.at(0)->height(), 2 * rows.at(1)->height()) << "nothing is left where the button was";
}

TEST_F(FlightsTest, WhoIsAttackedSeesItFirst) {
    Begin();
    const auto attack = [this](std::chrono::seconds way) {
        Server.Visit([&](practice::World& world) { practice::OrderFleets(world, {.Side = "hostile", .Way = way}); });
        Results(Get<PlanetController>().UpdateFleetOperations());
    };
    const auto expectTop = [this] {
        const LoadedList& list = Find<LoadedList>();
        Await("the first one at the top", [&] {
            QQuickItem* row = nullptr;
            QMetaObject::invokeMethod(list.Content(), "itemAtIndex", Q_RETURN_ARG(QQuickItem*, row), Q_ARG(int, 0));
            return row != nullptr && std::abs(row->mapToItem(&list, QPointF()).y()) < 1;
        });
    };
    Get<SettingsModel>().FleetGridView = true;
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Empty.Title");
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    attack(10min);
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    expectTop();
    for (const auto way : {5min, 3min, 1min}) {
        attack(way);
        expectTop();
    }
    // The alarm leads to the attack wherever that stands.
    Server.Visit([](practice::World& world) {
        world.Fleets.Flights.clear();
        practice::OrderFleets(world, {.Count = 9, .Way = 5min});
        practice::OrderFleets(world, {.Side = "hostile", .Way = 10min});
    });
    Results(Get<PlanetController>().UpdateFleetOperations());
    const FleetOperation attacker = Fleets().back().Current();
    for (const bool isElsewhere : {false, true}) {
        if (isElsewhere) {
            Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        }
        TapNamed("GameHeader.UnderAttack");
        AwaitText({"Fleets.Send"});
        AwaitInList(attacker.FleetId);
        // Its sign blinks only while somebody can see it.
        const auto& list = Find<LoadedList>();
        EXPECT_FALSE(ShownBelow<ColorTween>(list).empty());
        Find<LoadedList>().SetNormalizedPosition(0.5, 1);
        EXPECT_TRUE(ShownBelow<ColorTween>(list).empty());
    }
    QPlatformAccessibility& readers = *QGuiApplicationPrivate::platformIntegration()->accessibility();
    readers.setActive(true);
    const auto buttons = ShownBelow<ButtonSimple>(*Client->Window().contentItem());
    const auto alarm = std::ranges::find(buttons, ButtonType::GH_UNDER_ATTACK, &ButtonSimple::ButtonTypeId);
    QAccessible::queryAccessibleInterface(*alarm)->actionInterface()->doAction(
        QAccessibleActionInterface::pressAction());
    Await("a screen reader in the list", [&] { return Foothold::IsInside(Find<LoadedList>()); });
    readers.setActive(false);
    Sent();
    Get<FleetActions>().Spy(attacker);
    AwaitRequest("player/me/fleets");
    const auto requests = Server.Requests();
    const auto sent = std::ranges::find(requests, "POST", &practice::HttpRequest::Method);
    EXPECT_THAT(sent->Body, testing::HasSubstr(R"("galaxy":4,"system":221,"position":2)"));
}

TEST_F(FlightsTest, AnAttackIsToldAlsoWhileFleetsCannotBeRead) {
    Begin();
    AwaitAnswers();
    Server.Disturb({.Method = "GET", .Path = "player/me/fleetOperations", .Times = 1000, .Status = 500});
    Server.Visit([](practice::World& world) { practice::OrderFleets(world, {.Side = "hostile"}); });
    Results(Get<PlanetController>().RefreshPlanetAndTechnologyData());
    TapNamed("GameHeader.UnderAttack");
    AwaitText({"Fleets.Unreadable"});
}

TEST_F(FlightsTest, WhoIsAttackedCanSendAFleetAtOnce) {
    Begin([](practice::World& world) { practice::OrderFleets(world, {.Side = "hostile", .Count = 3}); });
    Client->Window().resize(320, 568);
    Screen::StandStill(*qmlEngine(&Get<GameScenePanelControl>()), 1.3);
    const auto expectButton = [this] {
        AwaitText({"Fleets.Send"});
        const auto& list = Find<LoadedList>();
        Await("the button in sight", [&] {
            const QPoint place =
                Screen::Find(Client->Window(), QString::fromStdString(WordTables::Text("Fleets.Send")));
            return list.contains(list.mapFromScene(place));
        });
    };
    // At the first visit, the list is still moving to the attack.
    for (int visit = 0; visit < 3; ++visit) {
        Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
        expectButton();
        Find<LoadedList>().SetNormalizedPosition(0, 1);
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        Await("the sheet to close",
            [this] { return ShownBelow<FleetOverview>(*Client->Window().contentItem()).empty(); });
    }
    TapNamed("GameHeader.UnderAttack");
    expectButton();
}

TEST_F(FlightsTest, ATapSavesTheFleetBeforeTheServerHasLookedAtIt) {
    Begin();
    const WidgetCacheKey key{WidgetId::FleetSave, 1};
    auto& widgets = Get<WidgetController>();
    AwaitText({"Widgets.Add"});
    widgets.SaveWidgetConfiguration(key, kSave);
    const int held =
        Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", .Hold = true});
    Sent();
    widgets.AddWidgetForSpaceObject(key);
    AwaitRequest("/checkTarget");
    Find<PlanetInfoComponent>().OnWidgetClicked(Widget(key.WidgetId));
    // Another device has used up metal meanwhile. That does not keep the fleet at home.
    Server.Visit([](practice::World& world) { world.Planets.Find(1).Stock["metal"] = 1000; });
    Server.Release(held);
    Await("the fleet", [this] { return Fleets().size() == 1; });

    // Nothing is at home until it lands. Then the next tap saves it again.
    Client->Services().Get<SignalBus>().Fire(StartBackgroundTasks());
    AwaitAnswers();
    Server.Visit([](practice::World& world) {
        world.Fleets.Flights.clear();
        world.Planets.Find(1).Has[206] = 300;
        world.Planets.Find(1).Stock["deuterium"] = 1e6;
    });
    Results(Get<PlanetController>().UpdateFleetOperations());
    Time.Advance(2s);
    Await("the ships", [&] { return Widget(key.WidgetId)->IsValid && !Widget(key.WidgetId)->IsWorking; });
    Find<PlanetInfoComponent>().OnWidgetClicked(Widget(key.WidgetId));
    Await("the fleet", [this] { return Fleets().size() == 1; });
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Planets.Find(1).Has[206], 0); });
}

TEST_F(FlightsTest, WhoHasSentAFleetSeesItUnderWay) {
    Begin([](practice::World& world) {
        practice::OrderFleets(world, {.Side = "hostile", .Count = 5, .Way = 5min});
        world.Planets.Officers.clear();
    });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    FleetTemplate elsewhere;
    elsewhere.Ships = {{204, 5}};
    Get<FleetPresetsModel>().SelectedFleetPreset = elsewhere;
    Open(Game_HomePlanet_SendFleet_ShipSelection, "FleetShipSelection.All");
    EXPECT_TRUE(Get<SendFleetViewModel>().ShipsOnMission.IsEmpty()) << "they are of another screen";
    Get<SendFleetViewModel>().ToLocation = Coordinate{4, 221, 4};
    Press({"FleetShipSelection.All"});
    Press({"FleetShipSelection.Next"});
    AwaitText({"FleetBriefing.Speed"});
    Press({"Mission.Transport"});
    // A player who goes back to the ships while the server looks at other cargo ships can still send them.
    const int held =
        Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", .Hold = true});
    Server.ForgetRequests();
    Press({"FleetBriefing.Cargo"});
    AwaitText({"FleetBriefing.MaxButtonText"});
    ShownBelow<AmountInput>(Find<FleetBriefing>()).back()->SetValue(1);
    AwaitRequest("/checkTarget");
    Find<FleetBriefing>().GoBack();
    Server.Release(held);
    Press({"FleetShipSelection.Next"});
    AwaitText({"FleetBriefing.Speed"});
    Find<FleetBriefing>().property("sendFleet").value<ButtonSimple*>()->Click();
    AwaitText({"Fleets.Send"});
    AwaitInList(Fleets().back().FleetId());
}

TEST_F(FlightsTest, OnlyWhatComesHomeSaysWhen) {
    Begin([](practice::World& world) {
        practice::OrderFleets(world, {.Side = "friendly", .Way = 5min});
        practice::OrderFleets(world, {.Side = "own", .Way = 5min});
    });
    Open(PanelEnum::Game_HomePlanet_Overview_SendFleet, "Fleets.Send");
    const auto entries = ShownBelow<SendFleetEntry>(Find<FleetOverview>());
    ASSERT_EQ(entries.size(), 2);
    for (const SendFleetEntry* entry : entries) {
        const FleetGroup& fleet = Fleets().at(entry->property("position").toInt());
        EXPECT_EQ(entry->property("homecoming").toString().isEmpty(), !fleet.Current().OwnFleet);
    }
}

TEST_F(FlightsTest, WhoHasAttackedTooOftenIsWarned) {
    Begin([](practice::World& world) {
        for (int attack = 0; attack < 6; ++attack) {
            world.Plans.Attacks.insert({{{4, 221, 2}, "planet"}, world.Now()});
        }
    });
    auto& fleet = Get<SendFleetViewModel>();
    fleet.ToLocation = Coordinate{4, 221, 2};
    fleet.ToLocationType = SpaceObjectType::Planet;
    fleet.MissionType = MissionTypes::Attacking;
    Open(Game_HomePlanet_SendFleet_ShipSelection, "FleetShipSelection.All");
    Press({"FleetShipSelection.All"});
    AwaitText({"SendFleet.GamePlayError.MissionChangedDueToBashingProtection"});
}

TEST_F(FlightsTest, APresetIsMadeChangedUsedAndDeleted) {
    Begin();
    Open(Game_HomePlanet_SendFleet_ShipSelection, "FleetShipSelection.Next");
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
    Find<AmountInput>().SetValue(7);
    Press({"FleetPresetEdit.Save"});
    AwaitWord("Night");
    EXPECT_EQ(Get<FleetPresetsModel>().FleetTemplates()->size(), before + 1);
    Press({"FleetPresets.New"});
    AwaitText({"FleetPresetEdit.Save"});
    EXPECT_EQ(Find<AmountInput>().Value(), 0) << "they belong to the one before";
    // A player who leaves before the answer hears that he lacks the officer for it.
    const int held = Server.Disturb({.Method = "POST",
        .Path = "player/me/fleetTemplates/{}",
        .Status = 403,
        .ErrorTypes = {"MISSING_OFFICER"},
        .Hold = true});
    Find<InputFieldScript>().SetValue("Day");
    Find<AmountInput>().SetValue(1);
    Press({"FleetPresetEdit.Save"});
    Await("the order", [this] { return Server.Waiting() > 0; });
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    AwaitText({"FleetPresets.New"});
    Server.Release(held);
    PassTime(2s);
    AwaitText({"MISSING_OFFICER"});

    Tap("Night");
    AwaitText({"FleetPresetEdit.Save"});
    FleetTemplate renamed = *Get<FleetPresetsModel>().SelectedFleetPreset.Value();
    renamed.Name = "Nights";
    Get<IPanelControl>().GoTo(Game_HomePlanet_SendFleet_ShipSelection);
    AwaitText({"FleetShipSelection.Next"});
    EXPECT_TRUE(Result(Get<FleetController>().PostFleetTemplate(renamed)).IsSuccess());
    Get<IPanelControl>().GoBack();
    AwaitText({"FleetPresetEdit.Save"});
    EXPECT_EQ(Find<InputFieldScript>().GetValue(), "Nights") << "it is still the one that he changes";
    Find<InputFieldScript>().SetValue("Night");
    Press({"FleetPresetEdit.Save"});
    AwaitText({"FleetPresets.New"});
    EXPECT_EQ(Get<FleetPresetsModel>().FleetTemplates()->size(), before + 1);
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    AwaitText({"FleetShipSelection.Next"});
    Press({"FleetPresets.None"});
    AwaitWord("Night");
    Tap("Night");
    auto& ships = Get<SendFleetViewModel>().ShipsOnMission;
    Await("the ships", [&] { return ships.Total() == 7; });
    ships.Set(ships.Entries()->front().Type, 3);
    Tap("Night");
    Tap("Night");
    Await("the ships again", [&] { return ships.Total() == 7; });

    TapNamed("FleetPreset.Header");
    AwaitWord("Night");
    TapNamed("Generic.Delete");
    AwaitText({"Generic.Yes"});
    Press({"Generic.Yes"});
    Await("it to go", [&] { return !Screen::IsInSight(Client->Window(), "Night"); });
    EXPECT_EQ(Get<FleetPresetsModel>().FleetTemplates()->size(), before);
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
    Screen::AwaitFrame(Client->Window());
    auto& rule = Client->Services().Get<TapRule>();
    rule.SetTimeToSee(TapRule::TimeToSee);
    Time.Advance(1s);
    for (const char* friendly : {"Pauline", "Marchetti"}) {
        Time.Advance(200ms);
        zorna::Tap(Client->Window(), Screen::Find(Client->Window(), friendly));
    }
    rule.SetTimeToSee(0ms);
    Press({"UnionModal.Save"});
    Await("the union", [&] { return Fleets().front().Current().UnionId().has_value(); });
    Server.Visit([](practice::World& world) {
        EXPECT_THAT(world.Fleets.Unions.back().Members, testing::IsSupersetOf({101, 102}));
    });

    const auto close = [this] {
        Await("the end of the dialog", [this] { return Get<ModalFactory>().CurrentModal() == nullptr; });
        PassTime(1s);
    };
    close();
    constexpr const char* kUnion = "player/me/unionFleet/{}";
    Server.Disturb({.Path = kUnion, .Status = 500});
    TapNamed("Fleets.Union");
    AwaitText({"Generic.Retry"});
    EXPECT_TRUE(Sees({"UnionModal.CreateUnion.Members", {"?"}}));
    // What the player has written by then stays.
    Find<InputFieldScript>().SetValue("Night raid");
    LookAwayDuring(kUnion, [this] { Press({"Generic.Retry"}); });
    AwaitText({"UnionModal.Save"});
    Press({"UnionModal.Save"});
    close();
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Fleets.Unions.back().Name, "Night raid"); });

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
        world.Planets.Officers = {{practice::kAdmiral, world.Now() + 24h}};
    });
    auto& widgets = Get<WidgetController>();
    const WidgetCacheKey key{WidgetId::SendExpedition, 1};
    AwaitText({"Widgets.Add"});
    auto& home = Find<PlanetInfoComponent>();
    const auto widget = [&] { return Widget(key.WidgetId); };
    // The widget was set up before the server had told the hours.
    widgets.SaveWidgetConfiguration(key, R"({"fleetPresetId":33,"fleetSpeed":100,"holdingTime":"00:00:00"})");
    LookAwayDuring("player/me/fleetTemplates/{}", [&] { widgets.AddWidgetForSpaceObject(key); });
    // The widget is ready without another look at the server, which would never come.
    Await("the widget", [&] { return widget() != nullptr && widget()->IsValid; });
    // Two quick taps are one wish, also when the server answers in between.
    // What the server has said of the flight is enough for it.
    const int held =
        Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", .Hold = true});
    auto& rule = Client->Services().Get<TapRule>();
    rule.SetTimeToSee(TapRule::TimeToSee);
    for (int tap = 0; tap < 2; ++tap) {
        Time.Advance(300ms);
        zorna::Tap(Client->Window(), Screen::Find(Client->Window(), widget()->property("text").toString()));
        AwaitText({"SendFleet.Generic.FleetDispatched"});
        Server.Release(held);
        Await("the next one", [&] { return widget()->IsValid && !widget()->IsWorking; });
        AwaitAnswers();
    }
    EXPECT_EQ(Fleets().size(), 1U);
    rule.SetTimeToSee(0ms);
    // The next notice comes when this one has gone.
    PassTime(5s);
    Await("the next one", [&] { return widget()->IsValid; });

    const auto fleet = std::make_shared<PlainSendFleetViewModel>();
    fleet->ToLocation = Coordinate{4, 221, 16};
    fleet->ShipsOnMission.Set(ShipTypes::LargeCargoShip, 5);
    Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", .Status = 500});
    Sent();
    PassTime(30s);
    AwaitRequest("/checkTarget");
    // Answers come one after the other, so the earlier one has arrived when this one has.
    Get<FleetController>().CheckTarget(*fleet);
    Await("the answers", [&] { return fleet->CheckResult() != nullptr; });
    EXPECT_TRUE(widget()->IsValid) << "a look that has failed says nothing of the flight";

    widgets.SaveWidgetConfiguration(key, R"({"fleetPresetId":33,"fleetSpeed":100,"holdingTime":"4.03:00:00"})");
    AwaitAnswers();
    EXPECT_FALSE(widget()->IsValid) << "nobody may stay there for so long";

    // Whatever has kept the fleet at home may have changed with the ships, so the widget looks again long before it is
    // due.
    for (const int status : {500, 409}) {
        Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", .Status = status});
        Sent();
        widgets.SaveWidgetConfiguration(key, R"({"fleetPresetId":33,"fleetSpeed":)" +
                                                 std::to_string(status / 100 * 10) + R"(,"holdingTime":"01:00:00"})");
        AwaitRequest("/checkTarget");
        AwaitAnswers();
        EXPECT_FALSE(widget()->IsValid);
        Server.Visit([](practice::World& world) { ++world.Planets.Find(1).Has[203]; });
        Results(Get<PlanetController>().UpdateTechnologies());
        PassTime(5s);
        Await("a look at what has changed", [&] { return widget()->IsValid; });
    }
    widgets.SaveWidgetConfiguration(key, R"({"fleetPresetId":33,"fleetSpeed":100,"holdingTime":"4.03:00:00"})");
    AwaitAnswers();

    Get<OneTapFleets>().Send({fleet, MissionTypes::Expedition, 100, 99h, {}, {}});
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

TEST_F(FlightsTest, TheSettingsOfAnExpeditionKeepWhatThePlayerLeaves) {
    Begin([](practice::World& world) {
        world.Planets.Find(1).Has = {{203, 100}, {206, 300}, {210, 20}};
        world.Planets.Officers = {{practice::kAdmiral, world.Now() + 24h}};
    });
    const WidgetCacheKey key{WidgetId::SendExpedition, 1};
    auto& widgets = Get<WidgetController>();
    const auto open = [&] {
        auto* modal = Get<ModalFactory>().Create<WidgetConfigurationModal>();
        modal->InitializeModal(key);
        modal->Show();
    };
    const auto close = [&] {
        Get<ModalFactory>().CurrentModal()->Close();
        Await("the home screen", [&] { return Get<ModalFactory>().CurrentModal() == nullptr; });
        return widgets.LoadWidgetUserConfiguration(key).value_or("");
    };
    FleetTemplate other;
    other.Id = 7;
    Get<FleetPresetsModel>().SelectedFleetPreset = other;
    open();
    AwaitText({"FleetPresets.None"});
    EXPECT_THAT(close(), testing::HasSubstr(R"("fleetPresetId":-1)")) << "that of another screen";

    const std::string stored = R"({"fleetPresetId":33,"fleetSpeed":50,"holdingTime":"02:00:00"})";
    widgets.SaveWidgetConfiguration(key, stored);
    open();
    AwaitText({"General.ValidConfiguration"});
    EXPECT_EQ(close(), stored);

    open();
    AwaitText({"General.ValidConfiguration"});
    Get<SendFleetViewModel>().HoldingTime = 3h;
    Find<SpeedBar>().MoveTo(1);
    EXPECT_THAT(close(), testing::HasSubstr("03:00:00"));
    AwaitAnswers();
    EXPECT_EQ(Get<SendFleetViewModel>().MissionType.Value(), MissionTypes::None) << "the next fleet is another one";
}

TEST_F(FlightsTest, AFleetCanBeSavedToDebrisThatIsYetToCome) {
    Begin();
    const WidgetCacheKey key{WidgetId::FleetSave, 1};
    auto* modal = Get<ModalFactory>().Create<WidgetConfigurationModal>();
    modal->InitializeModal(key);
    modal->Show();
    AwaitText({"General.SpaceObjectType.Debris"});
    Find<Coordinates>().SetCoordinate({4, 221, 9});
    Press({"General.SpaceObjectType.Debris"});
    AwaitText({"General.InvalidConfiguration"});
    modal->Close();
    const auto stored = Get<WidgetController>().LoadWidgetUserConfiguration(key).value_or("");
    EXPECT_THAT(stored, testing::HasSubstr(R"(\"position\":9)"));
    EXPECT_THAT(stored, testing::HasSubstr(R"("toLocationType":"Debris")"));
}

TEST_F(FlightsTest, TheSettingsOfAFleetDoNotWaitForAnAnswerThatWillNotCome) {
    Begin();
    const WidgetCacheKey key{WidgetId::FleetSave, 1};
    Get<WidgetController>().SaveWidgetConfiguration(key, kSave);
    Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget",
        .Status = 429,
        .ErrorTypes = {"TOO_MANY_REQUESTS"}});
    auto* modal = Get<ModalFactory>().Create<WidgetConfigurationModal>();
    modal->InitializeModal(key);
    modal->Show();
    AwaitText({"RateLimitedAppError.ErrorWithoutTime"});
    Get<ModalFactory>().CurrentModal()->Close();
    Await("the settings", [&] { return Get<ModalFactory>().CurrentModal() == modal; });
    AwaitText({"General.InvalidConfiguration"});
    Press({"Mission.Transport"});
    AwaitText({"General.ValidConfiguration"});
}

TEST_F(FlightsTest, AFleetWithoutFuelSaysSo) {
    Begin([](practice::World& world) { world.Planets.Find(1).Stock["deuterium"] = 0; });
    auto& widgets = Get<WidgetController>();
    const WidgetCacheKey key{WidgetId::FleetSave, 1};
    AwaitText({"Widgets.Add"});
    widgets.SaveWidgetConfiguration(key, kSave);
    widgets.AddWidgetForSpaceObject(key);
    const Localizable missing{"General.MissingResources", {Localize(ResourceType::Deuterium)}};
    AwaitText(missing);
    // The server has said what the flight takes. Whether the planet has that shows without asking again.
    Sent();
    std::vector<double> heights;
    for (const double stock : {1e6, 0.0}) {
        Server.Visit([&](practice::World& world) { world.Planets.Find(1).Stock["deuterium"] = stock; });
        Result(Get<PlanetController>().UpdateCurrentPlanet());
        EXPECT_EQ(Widget(key.WidgetId)->IsValid, stock > 0);
        Screen::Draw(Client->Window(), "widgets");
        heights.push_back(Find<PlanetInfoComponent>().height());
    }
    EXPECT_EQ(heights.front(), heights.back()) << "nothing above the widget moves";
    // A cancelled order gives its resources back, and they count at once.
    for (const std::int64_t stock : {1'000'000, 0}) {
        Get<ResourcesModel>().SetResources({ResourceAmount{ResourceType::Deuterium, stock}});
        EXPECT_EQ(Widget(key.WidgetId)->IsValid, stock > 0);
    }
    AwaitAnswers();
    EXPECT_THAT(Sent(), testing::Each(testing::Not(testing::HasSubstr("checkTarget"))));
    Press(missing);
    // A slower fleet needs less fuel.
    Await("the speeds", [this] { return !ShownBelow<SpeedBar>(*Client->Window().contentItem()).empty(); });
    EXPECT_FALSE(Sees({"General.InvalidConfiguration"})) << "only the fuel is missing";
    EXPECT_FALSE(Sees({"General.ValidConfiguration"}));
    EXPECT_TRUE(Sees(missing));
}

TEST_F(FlightsTest, AGateCoolsDownInSilence) {
    Begin();
    const auto moons = Get<PlayerModel>().SpaceObjects().Value();
    const auto lantern = std::ranges::find(moons, "Lantern", &Player::SpaceObject::Name);
    LookAwayDuring("player/me/spaceObject/current/technology/{}/jumpGate/targets", [&] { LookAt(lantern->Id); });
    Await("the gate", [&] { return Get<JumpGateModel>().JumpGate->Status == JumpGateStatus::Available; });
    const auto jump = [this] {
        Get<IPanelControl>().GoTo(Game_JumpGate);
        AwaitText({"FleetShipSelection.All"});
        Press({"FleetShipSelection.All"});
        const std::int64_t ships = Get<SendFleetViewModel>().ShipsOnMission.Total();
        EXPECT_GT(ships, 0);
        const Localizable button{"JumpGate.Jump", {ships}};
        AwaitText(button);
        Press(button);
    };
    Server.Disturb({.Method = "POST", .Status = 409, .ErrorTypes = {"FLEET_OCCUPIED"}});
    jump();
    Get<IPanelControl>().GoBack();
    AwaitText({"JumpGate.StartingJump"});
    PassTime(5s);
    AwaitText({"SendFleet.GamePlayError.FleetOccupied"});
    jump();
    AwaitText({"JumpGate.CoolingDown"});
    Await("the ships to be gone", [&] { return Get<TechnologyModel>().AsSelectableShip().empty(); });
    Sent();
    PassTime(3s);
    // Whatever was asked for before this has reached the server by then.
    Results(Get<PlanetController>().UpdateFleetOperations());
    EXPECT_THAT(Sent(), testing::Not(testing::Contains(testing::HasSubstr("jumpGate"))));
}

TEST_F(FlightsTest, AGateIsThatOfTheMoonToWhichAnotherDeviceGoes) {
    Begin();
    LookAt(4);
    Get<IPanelControl>().GoTo(Game_JumpGate);
    AwaitText({"JumpGate.Jump", {std::int64_t{0}}});
    Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 2; });
    Server.Disturb({.Method = "GET", .Path = "player/me", .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}});
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    EXPECT_THAT(Get<IPanelControl>().Header()->DetailTextField()->Text(), testing::HasSubstr("Lantern"));
    Await("the gate", [&] { return Get<JumpGateModel>().JumpGate->Status == JumpGateStatus::Available; });
    // The player's own record comes after the gate, and the plan begins anew.
    Result(Get<PlayerController>().UpdatePlayer());
    Tap("Ash");
    EXPECT_TRUE(Get<SendFleetViewModel>().IsValidTarget().Value());
}

TEST_F(FlightsTest, WrecksAreRepairedAndServeAgain) {
    Begin([](practice::World& world) { world.SetSpeed(3600); });
    const auto worlds = Get<PlayerModel>().SpaceObjects().Value();
    const auto harbour = std::ranges::find(worlds, "New Harbour", &Player::SpaceObject::Name);
    // The sign at the moon speaks for its planet, too, and has its place also in a low window.
    Client->Window().resize(320, 568);
    LookAt(harbour->GetMoonId());
    Press({"HomeWorld.WreckField"});
    AwaitText({"Reason.OtherPlanet"});
    LookAt(harbour->Id);
    const auto amount = [&] {
        const auto ship = Get<TechnologyModel>().GetPlanetaryTechnology(204);
        return ship ? ship->Amount : 0;
    };
    const std::int64_t before = amount();
    Press({"HomeWorld.WreckField"});
    AwaitText({"LOCA_START_REPAIRS"});
    Press({"LOCA_START_REPAIRS"});
    Await("the repair", [&] {
        return Get<PlanetModel>().CurrentSpaceObject().Value()->RepairOrder && !Get<ModalFactory>().CurrentModal();
    });
    PassTime(10s);
    Results(Get<PlanetController>().UpdateCurrentPlanet());
    Press({"HomeWorld.WreckField"});
    AwaitText({"LOCA_RECOMMISSION"});
    Press({"LOCA_RECOMMISSION"});
    Await("the ships", [&] { return amount() > before; });
}

}  // namespace
}  // namespace zorna
