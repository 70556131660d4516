#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QQmlEngine>
#include <QQuickWindow>
#include <QTest>

#include "account/models/UserModel.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tests/TestTexts.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ManualClock.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/logging/RecentLines.h"
#include "ui/images/Images.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/navigation/scenes/GameCanvas.h"
#include "ui/navigation/scenes/IGamePlayer.h"
#include "ui/navigation/scenes/MainCanvasController.h"
#include "ui/navigation/scenes/SceneContent.h"
#include "ui/navigation/scenes/SceneFader.h"
#include "ui/navigation/scenes/SceneSpace.h"
#include "ui/navigation/scenes/hints/HintsManager.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

struct Player final : IGamePlayer, EnableTrigger {
    std::int64_t PlayerId() const override { return 42; }
    void LoadGameContext() override {}
    bool IsIntroductionDue() const override { return IsNew; }
    EnableTrigger* ShowIntroduction() override { return this; }
    bool IsNew = false;
};
struct Modals final : IModals {
    void SetCanCreateModals(bool) override {}
    void CloseAll() override {}
};
struct User final : ISignedInUser {
    bool IsSignedIn() const override { return true; }
};

struct Settings final : IConfigurationProvider {
    const Configuration* Config() const override { return &Held; }
    Configuration Held;
};

void InstallGame(Container& services, QQuickItem& scene) {
    BindFromScene<SceneFader>(services, scene).As<ISceneFader>();
    services.Bind<Modals>().As<IModals>();
    services.Bind<User>().As<ISignedInUser>();
    services.Bind<GameManager>().NonLazy();
    BindFromScene<GameCanvas>(services, scene).As<ZornaCanvas>();
    services.Bind<MainCanvasController>();
}

/// The game scene in a window, without a game.
struct ScenesTest : testing::Test {
    ScenesTest() {
        Engine.addImportPath(":/qt/qml");
        AddImages(Engine);
        Project.BindInstance(Bus);
        Project.BindInstance(Events);
        Project.BindInstance(You).As<IGamePlayer>();
        Project.BindInstance(Content).As<ISceneContent>();
        Project.Bind<SceneManager>();
        Project.Bind<Settings>().As<IConfigurationProvider>();
        Project.Bind<TestTexts>().As<ILocalizationProvider>();
        Project.Bind<UserModel>();
        Window.resize(390, 844);
        Window.show();
        Load(Scene::GameScene);
    }
    ~ScenesTest() override { Content.Clear(); }

    bool WaitFor(const std::function<bool()>& condition) {
        return Eventually([&] {
            Time.Advance(1ms);
            return condition();
        });
    }
    SceneManager& Scenes() { return Project.Get<SceneManager>(); }
    void Load(Scene scene) {
        Scenes().LoadScene(scene);
        EXPECT_TRUE(WaitFor([&] { return !Scenes().IsSceneLoading(); }));
    }
    template <class T>
    T& InScene() {
        return SceneServices::Current().Services().Get<T>();
    }
    bool IsShown(const char* name) {
        return Window.contentItem()->childItems().constFirst()->findChild<QQuickItem*>(name)->isVisible();
    }

    ManualClock Time;
    SignalBus Bus;
    ApplicationEvent Events;
    Player You;
    QQuickWindow Window;
    QQmlEngine Engine;
    Container Project;
    SceneContent Content{Project, Engine, Window,
        {{Scene::GameScene, {"Tests/GameScene.qml", InstallGame}},
            {Scene::MainScene, {"Tests/BrokenScene.qml", InstallGame}}}};
};

TEST_F(ScenesTest, TheGameIsCoveredUntilAllDataAreThere) {
    std::int64_t player = 0;
    const auto following = Bus.Subscribe<AllDataLoaded>([&](const auto& signal) { player = signal.PlayerId; });
    InScene<MainCanvasController>().SetInitialDataLoaded();
    EXPECT_TRUE(IsShown("cover"));
    EXPECT_FALSE(IsShown("screens"));
    InScene<MainCanvasController>().SetAllDataLoaded();
    EXPECT_FALSE(IsShown("cover"));
    EXPECT_TRUE(IsShown("screens"));
    EXPECT_EQ(player, 42);
}

TEST_F(ScenesTest, TheIntroductionOfAFirstLoginStandsInFrontOfTheCover) {
    You.IsNew = true;
    auto& canvas = InScene<MainCanvasController>();
    canvas.IsPlayerIntroductionShown = true;
    canvas.SetInitialDataLoaded();
    EXPECT_FALSE(IsShown("cover"));
    canvas.IsPlayerIntroductionShown = false;
    EXPECT_TRUE(IsShown("cover")) << "the data are still on their way";
    canvas.IsPlayerIntroductionShown = true;
    canvas.SetAllDataLoaded();
    canvas.IsPlayerIntroductionShown = false;
    EXPECT_FALSE(IsShown("cover"));
}

TEST_F(ScenesTest, TheFaderLoadsWhenItHasFadedOut) {
    auto& fader = InScene<SceneFader>();
    fader.LoadScene(Scene::Unknown, false);
    EXPECT_FALSE(Scenes().IsSceneLoading());
    bool isLoaded = false;
    const auto following = Bus.Subscribe<OnSceneLoaded>([&](const auto&) { isLoaded = true; });
    fader.LoadScene(Scene::GameScene, true);
    EXPECT_FALSE(Scenes().IsSceneLoading());
    EXPECT_TRUE(WaitFor([&] { return isLoaded; }));
    EXPECT_FALSE(InScene<SceneFader>().FadesOut());
}

TEST_F(ScenesTest, ThePlanetStaysInSightFromOneSceneToTheNext) {
    const auto& space = *SceneSpace::Behind(*Window.contentItem());
    const auto planet = [&] {
        return space.property("isBetweenScenes").toBool() ? space.property("planet").toString() : QString();
    };
    InScene<MainCanvasController>().SetAllDataLoaded();
    EXPECT_EQ(planet(), "");
    bool isLoaded = false;
    const auto following = Bus.Subscribe<OnSceneLoaded>([&](const auto&) { isLoaded = true; });
    InScene<SceneFader>().LoadScene(Scene::GameScene, true);
    EXPECT_EQ(planet(), "terra-7");
    EXPECT_EQ(space.property("place"), QRectF(20, 30, 300, 300));
    EXPECT_TRUE(WaitFor([&] { return isLoaded; }));
    EXPECT_EQ(planet(), "terra-7");
    InScene<MainCanvasController>().SetAllDataLoaded();
    EXPECT_EQ(planet(), "");
}

TEST_F(ScenesTest, ASceneThatCannotBeMadeLeavesTheOldOneUsable) {
    InScene<MainCanvasController>().SetAllDataLoaded();
    bool hasFailed = false;
    const auto following = Bus.Subscribe<SceneLoadFailed>([&](const auto&) { hasFailed = true; });
    InScene<SceneFader>().LoadScene(Scene::MainScene, true);
    EXPECT_TRUE(WaitFor([&] { return hasFailed; }));
    EXPECT_EQ(Scenes().CurrentScene().Value(), Scene::GameScene);
    EXPECT_FALSE(InScene<SceneFader>().FadesOut());
    EXPECT_TRUE(InScene<GameManager>().IsAllDataLoaded().Value());
}

TEST_F(ScenesTest, ThreeFingersThatRestOpenTheConsole) {
    const RecentLines log;
    static QPointingDevice* const screen = QTest::createTouchDevice();
    auto touch = QTest::touchEvent(&Window, screen, false);
    touch.press(0, {50, 50}, &Window).press(1, {150, 50}, &Window).commit();
    Time.Advance(2s);
    EXPECT_FALSE(IsShown("console"));
    touch.stationary(0).stationary(1).press(2, {250, 50}, &Window).commit();
    Time.Advance(999ms);
    EXPECT_FALSE(IsShown("console"));
    Time.Advance(1ms);
    EXPECT_TRUE(IsShown("console"));
    touch.release(0, {50, 50}, &Window).release(1, {150, 50}, &Window).release(2, {250, 50}, &Window).commit();
    EXPECT_TRUE(IsShown("console"));
}

TEST(HintsTest, OnlyGuestsAreAskedToRegister) {
    std::mt19937 random;
    const auto draw = [&](const std::vector<HintType>& types) {
        std::map<std::string, int> drawn;
        for (int i = 0; i < 17000; ++i) {
            ++drawn[HintsManager::GetHint(types, random)];
        }
        return drawn;
    };
    const auto forAll = draw({});
    EXPECT_EQ(forAll.size(), 12U);
    EXPECT_FALSE(forAll.contains("General.Hint.RegisterAccount"));
    auto forGuests = draw({HintType::GhostAccount, HintType::General, HintType::Gameplay});
    EXPECT_EQ(forGuests.size(), 13U);
    EXPECT_NEAR(forGuests["General.Hint.RegisterAccount"], 5000, 300);
}

}  // namespace
}  // namespace zorna
