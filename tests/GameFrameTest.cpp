#include <QQmlEngine>
#include <QQuickWindow>
#include <QTest>

#include "account/models/IUiSettings.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/localization/WordTables.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/controllers/PlanetController.h"
#include "tests/ClientTest.h"
#include "ui/frame/header/GameHeader.h"
#include "ui/frame/menu/radial/RadialFooterButton.h"
#include "ui/frame/panels/GameOverview.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/panels/PanelSlot.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::Each;
using testing::HasSubstr;

struct Device {
    const char* Name;
    QSize Size;
    double TextScale = 1;
};
constexpr Device kDevices[] = {
    {"small", {320, 568}}, {"usual", {390, 844}}, {"large", {820, 1180}}, {"small-large-text", {320, 568}, 1.3}};

/// The game as the player has it in the hand.
struct GameFrameTest : ClientTest {
    GameFrameTest() {
        Server.Visit([](practice::World& world) {
            practice::OrderFleets(world, {.Count = 2});
            world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
            // Orders that end would be asked for, too.
            world.Planets.Find(1).Queues.clear();
            world.Planets.Research.clear();
        });
        OpenWithHeldClock();
        EnterGame();
    }
    GameScenePanelControl& Frame() { return Get<GameScenePanelControl>(); }
    template <class T>
    T& Find() {
        return *Frame().findChild<T*>();
    }
    /// Fails when the client does not send these requests by itself.
    void AwaitRequests(const std::vector<std::string>& expected) {
        for (const std::string& path : expected) {
            Await(path, [&] { return std::ranges::count(Server.Requests(), path, &practice::HttpRequest::Path) > 0; });
        }
        // The client merges equal requests, so those that are under way have to end before the next look.
        AwaitAnswers();
        Server.ForgetRequests();
    }
};

TEST_F(GameFrameTest, AHostileFleetRaisesTheAlarmWhichLeadsToTheFleets) {
    auto& header = Find<GameHeader>();
    EXPECT_FALSE(header.property("isUnderAttack").toBool());
    // A request that is still under way would be merged with the next one.
    AwaitRequests({});
    Server.Visit([](practice::World& world) { practice::OrderFleets(world, {.Side = "hostile", .PlanetId = 3}); });
    Time.Advance(30s);
    Await("the alarm", [&] { return header.property("isUnderAttack").toBool(); });
    Screen::StandStill(*qmlEngine(&Frame()));
    Screen::Draw(Client->Window(), "frame-alarm");

    auto* alarm = header.property("alarmButton").value<Pressable*>();
    Get<ToolTipController>().ShowInfoForKey("RecallFleet.Error.HasLanded");
    const auto* toast = ShownBelow<ToolTipSimple>(*Client->Window().contentItem()).front();
    for (const Device& device : kDevices) {
        Client->Window().resize(device.Size);
        Screen::Draw(Client->Window(), std::string("frame-toast-") + device.Name);
        auto* menu = header.property("menuButton").value<Pressable*>();
        for (const Pressable* button : std::initializer_list<const Pressable*>{alarm, menu, header.RightButton()}) {
            const QRectF place = toast->mapRectToItem(button, toast->boundingRect());
            EXPECT_FALSE(place.intersects(button->boundingRect())) << device.Name;
        }
    }

    // The player is on his way to another planet.
    Get<PlanetController>().ChangeToPlanet(5);
    QTest::mouseClick(
        &Client->Window(), Qt::LeftButton, {}, alarm->mapToScene(alarm->boundingRect().center()).toPoint());
    Await(
        "the fleets", [&] { return Frame().PanelInFront().Value() == PanelEnum::Game_HomePlanet_Overview_SendFleet; });
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Player.Record["currentSpaceObjectId"], 3); });
}

TEST_F(GameFrameTest, TheTitleTakesATapWhileItsPlanetIsReadAnew) {
    const auto& title = *Find<GameHeader>().HeaderButton();
    const QPointF place = title.mapToScene(title.boundingRect().center());
    Point(Client->Window(), QEvent::MouseButtonPress, place);
    // The answer to the order before comes just now.
    EXPECT_TRUE(Result(Get<PlanetController>().UpdateCurrentPlanet()).IsSuccess());
    Point(Client->Window(), QEvent::MouseButtonRelease, place);
    EXPECT_EQ(Frame().PanelInFront().Value(), Game_Planets);
}

TEST_F(GameFrameTest, StaysFreshByItself) {
    const std::string fleets = "player/me/fleetOperations";
    const std::string chapters = "player/me/immersivePlayerIntroduction/chapters";
    const std::string planet = "player/me/spaceObject/current";
    // These are asked for once the planet is there.
    const std::string technologies = "player/me/spaceObject/1/technologies/minimal";
    AwaitRequests({chapters, "player/me/store/products", "events", "itemImages/metal-10.ppm"});
    Time.Advance(30s);
    AwaitRequests({fleets, "player/me/messageCategories", "player/me/conversations/stats", chapters});
    Time.Advance(30s);
    AwaitRequests({"player/me", planet, technologies, fleets});
    Time.Advance(1min);
    AwaitRequests({"events"});

    auto& bus = Client->Services().Get<SignalBus>();
    bus.Fire(ConnectivityChanged{true});
    AwaitRequests({"player/me", planet, technologies});

    bus.Fire(StopBackgroundTasks());
    Time.Advance(10min);
    // Pictures that were on their way may still come.
    EXPECT_THAT(Sent(), Each(HasSubstr("itemImages/")));
    // A new start begins again with the refreshes that have no delay.
    bus.Fire(StartBackgroundTasks());
    Time.Advance(0s);
    AwaitRequests({chapters, "events", "player/me/messageCategories", "player/me/conversations/stats"});
}

TEST_F(GameFrameTest, FitsEveryDevice) {
    auto& window = Client->Window();
    auto& sheet = Find<Footer>();
    const std::pair<const char*, std::function<void()>> views[] = {
        {"linear", [&] { Get<IUiSettings>().ShowLinearMenu() = true; }},
        {"radial", [&] { Get<IUiSettings>().ShowLinearMenu() = false; }},
        {"fan", [&] { Find<RadialFooterButton>().OpenRadialMenu(); }},
        {"half",
            [&] {
                Find<RadialFooterButton>().CloseRadialMenu();
                sheet.State = ContainerState::Half;
            }},
        {"open", [&] { sheet.State = ContainerState::Open; }},
        {"side",
            [&] {
                sheet.State = ContainerState::Closed;
                Find<GameOverview>().SimpleButtonPressHandler(ButtonType::GH_LEFTMENU);
            }},
        {"galaxy",
            [&] {
                Find<Drawer>().Close();
                Frame().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
            }},
        {"back", [&] { Frame().GoBack(); }},
    };
    // The first screen slides in.
    Await("the first screen", [this] {
        return std::ranges::all_of(Frame().findChildren<PanelSlot*>(),
            [](const PanelSlot* slot) { return slot->property("arrival").toDouble() == 1; });
    });
    for (const char* language : {"en-GB", "de-DE"}) {
        WordTables::SelectLanguage(language);
        for (const auto& [device, size, textScale] : kDevices) {
            Screen::StandStill(*qmlEngine(&Frame()), textScale);
            window.resize(size);
            for (const auto& [name, show] : views) {
                const auto title = std::string("frame-") + name + "-" + device + "-" + language;
                SCOPED_TRACE(title);
                show();
                Screen::Draw(window, title);
                Screen::ExpectToFit(Frame());
            }
        }
    }
}

}  // namespace
}  // namespace zorna
