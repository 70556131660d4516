#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QQmlEngine>
#include <QQmlExtensionPlugin>
#include <QQuickWindow>
#include <QTest>

#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/platform/QtClock.h"
#include "ui/images/Images.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/scenes/IGamePlayer.h"
#include "ui/navigation/scenes/MainCanvasController.h"
#include "ui/navigation/scenes/SceneContent.h"
#include "ui/navigation/scenes/SceneFader.h"

Q_IMPORT_QML_PLUGIN(Zorna_ImagesPlugin)
Q_IMPORT_QML_PLUGIN(Zorna_KitPlugin)
Q_IMPORT_QML_PLUGIN(Zorna_NavigationPlugin)
Q_IMPORT_QML_PLUGIN(Zorna_ScenesPlugin)

namespace zorna {
namespace {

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

void InstallGame(Container& services, QQuickItem& scene) {
    BindFromScene<SceneFader>(services, scene).As<ISceneFader>();
    services.Bind<Modals>().As<IModals>();
    services.Bind<User>().As<ISignedInUser>();
    services.Bind<GameManager>().NonLazy();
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
        Window.resize(390, 844);
        Window.show();
        Load(Scene::GameScene);
    }
    ~ScenesTest() override { Content.Clear(); }

    SceneManager& Scenes() { return Project.Get<SceneManager>(); }
    void Load(Scene scene) {
        Scenes().LoadScene(scene);
        EXPECT_TRUE(QTest::qWaitFor([&] { return !Scenes().IsSceneLoading(); }));
    }
    template <class T>
    T& InScene() {
        return SceneServices::Current().Services().Get<T>();
    }
    bool IsShown(const char* name) {
        return Window.contentItem()->childItems().constFirst()->findChild<QQuickItem*>(name)->isVisible();
    }

    QtClock Time;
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
    fader.LoadScene(Scene::GameScene, true);
    EXPECT_FALSE(Scenes().IsSceneLoading());
    EXPECT_TRUE(QTest::qWaitFor([&] { return Scenes().IsSceneLoading(); }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return !Scenes().IsSceneLoading(); }));
    EXPECT_FALSE(InScene<SceneFader>().FadesOut());
}

TEST_F(ScenesTest, ASceneThatCannotBeMadeLeavesTheOldOneUsable) {
    InScene<MainCanvasController>().SetAllDataLoaded();
    InScene<SceneFader>().LoadScene(Scene::MainScene, true);
    EXPECT_TRUE(QTest::qWaitFor([&] { return Scenes().IsSceneLoading(); }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return !Scenes().IsSceneLoading(); }));
    EXPECT_EQ(Scenes().CurrentScene().Value(), Scene::GameScene);
    EXPECT_FALSE(InScene<SceneFader>().FadesOut());
    EXPECT_TRUE(InScene<GameManager>().IsAllDataLoaded().Value());
}

}  // namespace
}  // namespace zorna
