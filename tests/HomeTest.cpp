#include <QAccessible>
#include <QTest>

#include "core/enums/App.h"
#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/home/resources/ResourcePanel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "tests/ClientTest.h"
#include "tests/StrictLog.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/layouts/Draggable.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/headers/DisplayTimeInfo.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/panels/BaseHeader.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// The player at home, and nothing that refreshes by itself.
struct HomeTest : ClientTest {
    HomeTest() {
        Start();
        EnterGame();
        StopRefreshing();
        Await("the planet", [this] { return !Header().empty() && Sees({"Widgets.Add"}); });
    }
    /// Opens the list of planets and waits until it has come to rest.
    void OpenPlanets() {
        Tap(Header());
        Await("the list", [this] { return Get<GameScenePanelControl>().property("sheetPosition").toDouble() < 0.48; });
    }
    void OpenSettings() {
        TapNamed("HomeWorld.More");
        Press({"HomeWorld.PlanetSettings"});
        AwaitText({"PlanetSettings.Rename"});
    }
    void PullDown(const QPoint& start) {
        QTest::mousePress(&Client->Window(), Qt::LeftButton, {}, start);
        for (const int way : {70, 140}) {
            QTest::mouseMove(&Client->Window(), start + QPoint(0, way));
        }
        QTest::mouseRelease(&Client->Window(), Qt::LeftButton, {}, start + QPoint(0, 140));
    }
    std::string Header() { return Get<IPanelControl>().Header()->TitleTextField()->Text(); }
    void AwaitHeader(const std::string& name) {
        Await("the planet " + name, [&] { return Header() == name; });
    }
    std::vector<Player::SpaceObject> Planets() {
        std::vector<Player::SpaceObject> planets;
        for (const auto* planet : Get<PlayerModel>().Player().Value()->SortedPlanets()) {
            planets.push_back(*planet);
        }
        return planets;
    }
};

TEST_F(HomeTest, HoweverSlowTheAnswersWhatIsShownBelongsToTheChosenPlanet) {
    const auto planets = Planets();
    // The delays let one answer overtake the other.
    Server.Disturb({.Method = "GET", .Path = "player/me/spaceObject/current", .Times = 3, .Delay = 60ms});
    Server.Disturb({.Method = "GET", .Path = "player/me", .Times = 5, .Delay = 30ms});
    OpenPlanets();
    for (const std::size_t place : {1, 0, 2, 1}) {
        const int switching = Server.Disturb({.Method = "PATCH", .Path = "player/me", .Hold = true});
        Tap(planets[place].Name);
        // This tap comes too soon: another switch is still under way.
        Tap(planets[(place + 1) % 3].Name);
        Server.Release(switching);
        AwaitHeader(planets[place].Name);
        Await("all of it", [this] { return !Get<PlanetModel>().IsSwitchingPlanets.Value(); });
        EXPECT_EQ(Header(), planets[place].Name);
        EXPECT_EQ(Get<PlayerModel>().CurrentSpaceObjectId().Value(), planets[place].Id);
        const auto& technologies = Get<TechnologyModel>().Technologies().Value();
        EXPECT_TRUE(std::ranges::all_of(technologies,
            [&](const PlanetTechnologyPtr& technology) { return technology->PlanetId == planets[place].Id; }));
    }
}

TEST_F(HomeTest, WhereTheServerIsThePlayerFollows) {
    OpenPlanets();
    const std::string next = Planets()[1].Name;
    // The switch works, but nothing that follows it arrives.
    for (const char* path : {"player/me", "player/me/spaceObject/current"}) {
        Server.Disturb({.Method = "GET", .Path = path, .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}});
    }
    Tap(next);
    AwaitHeader(next);
}

TEST_F(HomeTest, WhatThePlayerPutsInOrderStaysSo) {
    OpenPlanets();
    TapNamed("Planets.Sort");
    const auto before = Planets();
    // The name of the first one stands in the header, too.
    auto& window = Client->Window();
    const QPoint from = Screen::Find(window, QString::fromStdString(before[1].Name));
    const QPoint to = Screen::Find(window, QString::fromStdString(before[2].Name));
    QTest::mousePress(&window, Qt::LeftButton, {}, from);
    for (int step = 1; step <= 4; ++step) {
        QTest::mouseMove(&window, from + (to - from) * step / 4);
    }
    Await("the other one to make room",
        [&] { return Screen::Find(window, QString::fromStdString(before[2].Name)).y() < to.y(); });
    QTest::mouseRelease(&window, Qt::LeftButton, {}, to);
    TapNamed("Planets.KeepOrder");
    EXPECT_EQ(Planets()[1].Id, before[2].Id);
    EXPECT_EQ(Planets()[2].Id, before[1].Id);

    TapNamed("Generic.Menu");
    AwaitText({"Drawer.Arrange"});
    Press({"Drawer.Arrange"});
    const QPointer moved = ShownBelow<Draggable>(*Client->Window().contentItem()).at(1);
    moved->forceActiveFocus();
    QTest::keyClick(&window, Qt::Key_Down);
    TapNamed("Drawer.Hide", Among::First);
    EXPECT_TRUE(moved != nullptr && moved->isVisible()) << "a screen reader that stands in a row would lose its place";
    Press({"Drawer.Save"});
    EXPECT_FALSE(Sees({"GameHeader.Messages"}));

    Open();
    AwaitScene(Scene::MainScene);
    SignIn();
    Play();
    AwaitGame();
    Await("the planet", [this] { return !Header().empty() && Sees({"Widgets.Add"}); });
    EXPECT_EQ(Planets()[1].Id, before[2].Id);
    TapNamed("Generic.Menu");
    AwaitText({"Drawer.Arrange"});
    EXPECT_FALSE(Sees({"GameHeader.Messages"}));
}

TEST_F(HomeTest, AnOutlawSeesForHowLong) {
    Server.Visit([](practice::World& world) {
        world.Player.Record["newbieProtectionsCooldownTime"] = practice::UnixTime(world.Now() + std::chrono::hours(53));
    });
    Result(Get<PlayerController>().UpdatePlayer());
    TapNamed("Generic.Menu");
    AwaitText({"Friend.Status.Outlaw"});
    AwaitWord("2d 4h");
}

TEST_F(HomeTest, BackClosesFirstWhatStandsOpen) {
    auto& resources = Find<ResourcePanel>();
    resources.Toggle(0);
    const auto texts = ShownBelow<LocalizedTextField>(resources);
    const QPointer fact = *std::ranges::find(texts, QString("ResourcePanel.Production"), &LocalizedTextField::TextKey);
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    EXPECT_TRUE(resources.isAncestorOf(fact)) << "a screen reader that stands there would tell it again";
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    EXPECT_EQ(resources.property("opened"), -1);
    struct Case {
        const char* Button;
        const char* Shown;
    };
    for (const auto& [button, shown] :
        {Case{"HomeWorld.More", "HomeWorld.ArrangeWidgets"}, Case{"HomeWorld.Queues", "HomeWorld.UnderWay"}}) {
        TapNamed(button);
        AwaitText({shown});
        QTest::keyClick(&Client->Window(), Qt::Key_Escape);
        Await("its end", [&] { return !Sees({shown}); });
    }
    TapNamed("HomeWorld.More");
    Press({"HomeWorld.ArrangeWidgets"});
    AwaitText({"Generic.Done"});
    for (const QSize size : {QSize(844, 390), QSize(390, 844)}) {
        Client->Window().resize(size);
        Await("the turned phone", [&] { return Get<GameScenePanelControl>().width() == size.width(); });
        EXPECT_TRUE(Get<WidgetController>().ConfigurationModeActive.Value());
    }
    AwaitText({"Generic.Done"});
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    EXPECT_FALSE(Sees({"Generic.Done"}));
    EXPECT_EQ(Get<GameScenePanelControl>().PanelInFront().Value(), PanelEnum::Game_HomePlanet_Overview_HomeWorld);
}

TEST_F(HomeTest, PulledDownItShowsWhatAnotherDeviceHasCalledOff) {
    EXPECT_FALSE(Get<PlanetModel>().Research()->empty());
    Server.Visit([](practice::World& world) { world.Planets.Research.clear(); });
    PullDown({195, 250});
    Await("the queue", [this] { return Get<PlanetModel>().Research()->empty(); });
}

TEST_F(HomeTest, WhatAnotherDeviceHasCalledOffIsGoneWithinAMinute) {
    OpenWithHeldClock();
    EnterGame();
    EXPECT_FALSE(Get<PlanetModel>().Research()->empty());
    Server.Visit([](practice::World& world) { world.Planets.Research.clear(); });
    Time.Advance(1min);
    Await("the queue", [this] { return Get<PlanetModel>().Research()->empty(); });
}

TEST_F(HomeTest, AnItemThatTheClientDoesNotKnowIsActiveToo) {
    StrictLog::Expect("an id names no record");
    Get<WidgetController>().AddWidgetForSpaceObject({WidgetId::ActiveItems, 1});
    AwaitText({"HomeWorld.NoActiveItems"});
    Server.Visit([](practice::World& world) { world.CurrentPlanet().Buffs = {{"unknown", world.Now() + 1h}}; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    EXPECT_FALSE(Sees({"HomeWorld.NoActiveItems"}));
}

TEST_F(HomeTest, TheClockIsRightAfterTheDeviceHasSlept) {
    const auto& clock = *Find<DisplayTimeInfo>().property("localTime").value<LocalizedTextField*>();
    const std::string before = clock.Text();
    LetPass(10min);
    auto& device = Client->Services().Get<ApplicationEvent>();
    device.SetFocus(false);
    device.SetFocus(true);
    EXPECT_NE(clock.Text(), before);
}

TEST_F(HomeTest, WithoutAPlayerTheOnlyWayIsTheLobby) {
    Get<PlayerModel>().PlayerResponse = std::nullopt;
    Client->Services().Get<SignalBus>().Fire(AllDataLoaded());
    AwaitText({"SignUp.InternalError"});
    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
}

TEST_F(HomeTest, APlanetIsRenamedAndGivenUp) {
    const std::string before = Header();
    OpenSettings();
    const auto buttons = ShownBelow<Pressable>(*Client->Window().contentItem());
    const auto grip = std::ranges::find_if(
        buttons, [](const Pressable* button) { return button->property("nameKey") == "Generic.Close"; });
    ASSERT_NE(grip, buttons.end());
    PullDown((*grip)->mapToScene({60, 22}).toPoint());
    EXPECT_FALSE(Sees({"PlanetSettings.Rename"}));
    OpenSettings();
    QAccessible::queryAccessibleInterface(*grip)->actionInterface()->doAction(
        QAccessibleActionInterface::pressAction());
    EXPECT_EQ(Foothold::Item()->property("nameKey"), "HomeWorld.More") << "where screen readers go on";
    OpenSettings();
    Press({"PlanetSettings.Rename"});
    EXPECT_TRUE(Sees({"PlanetRename.SameName"}));

    Press({"PlanetSettings.Name"});
    QTest::keyClick(&Client->Window(), Qt::Key_End);
    QTest::keyClick(&Client->Window(), Qt::Key_X);
    Server.Disturb({.Method = "PATCH", .Path = "player/me/spaceObject/current", .Status = 409, .ErrorTypes = {"NO"}});
    Press({"PlanetSettings.Rename"});
    AwaitRequest("PATCH player/me/spaceObject/current");
    Await("the button", [&] { return Sees({"PlanetSettings.Rename"}); });
    EXPECT_EQ(Header(), before);
    Press({"PlanetSettings.Rename"});
    AwaitHeader(before + "x");

    // The planet cannot be given up, as there is research under way. The player reads that even if he steps back before
    // the answer.
    Press({"PlanetSettings.GiveUp"});
    AwaitText({"Generic.Yes"});
    const int held = Server.Disturb({.Method = "DELETE", .Hold = true});
    Press({"Generic.Yes"});
    AwaitRequest("DELETE player/me/spaceObject/" + std::to_string(Get<PlanetModel>().CurrentSpaceObjectId()));
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    Await("the question's end", [this] { return !Sees({"Generic.Yes"}); });
    Server.Release(held);
    AwaitText({"Planet.Delete.GamePlayError.Research"});

    OpenPlanets();
    Tap("Cold Comfort");
    AwaitHeader("Cold Comfort");
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    Await("the planet alone",
        [this] { return Get<GameScenePanelControl>().property("sheetPosition").toDouble() > 0.99; });
    OpenSettings();
    Press({"PlanetSettings.GiveUp"});
    AwaitText({"Generic.Yes"});
    Press({"Generic.Yes"});
    Await("another planet", [this] { return Header() != "Cold Comfort"; });
    // The planet goes from the list with the next answer.
    Await("one planet less",
        [this] { return std::ranges::count(Planets(), "Cold Comfort", &Player::SpaceObject::Name) == 0; });
}

TEST_F(HomeTest, WhatCouldNotBeSentIsStillWritten) {
    TapNamed("Generic.Menu");
    AwaitText({"General.Feedback"});
    Press({"General.Feedback"});
    AwaitText({"Feedback.Modal.InputDescription"});
    Screen::Type(Client->Window(), "More planets, please");
    Server.Disturb({.Path = "feedback", .Status = 409, .ErrorTypes = {"NO"}});
    Press({"General.Send"});
    AwaitRequest("POST feedback");
    const auto& dialog = Find<GenericInputTextModal>();
    Await("the button", [&] { return dialog.YesButton().IsInteractable(); });
    EXPECT_EQ(dialog.Text(), "More planets, please");
    Press({"General.Send"});
    AwaitText({"LOCA_FEEDBACK_SENT"});
    EXPECT_FALSE(Sees({"General.Send"}));
    Server.Visit([](const practice::World& world) { EXPECT_EQ(world.System.Feedbacks.size(), 1U); });
}

TEST_F(ClientTest, TenQuietMinutesTakeFewRequests) {
    OpenInStillTime();
    EnterGame();
    AwaitText({"Widgets.Add"});
    AwaitAnswers();
    Sent();
    // The time passes in steps that are so short that no answer can seem late.
    for (int step = 0; step < 300; ++step) {
        PassTime(2s);
        AwaitAnswers();
    }
    auto sent = Sent();
    // The shop's pictures come once to each device.
    std::erase_if(sent, [](const std::string& line) { return line.starts_with("GET itemImages/"); });
    EXPECT_LE(sent.size(), 130U) << testing::PrintToString(sent);
}

}  // namespace
}  // namespace zorna
