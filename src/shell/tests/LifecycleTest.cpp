#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QEventLoop>

#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ManualClock.h"
#include "shell/lifecycle/GameManager.h"
#include "shell/platform/QtClock.h"
#include "shell/scenes/SceneManager.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using namespace std::chrono_literals;

struct Content final : ISceneContent {
    Task<> Load(Scene, std::function<void(float)>) override { return Loading.GetTask(); }
    void QuitApp() override { HasQuit = true; }
    TaskSource<> Loading;
    bool HasQuit = false;
};

/// The shell around a game that is never drawn: everything that happens goes into one list.
struct LifecycleTest : testing::Test, ISceneFader, IModals, ISignedInUser {
    LifecycleTest() {
        Note<ApplicationHaltSignal>("halt");
        Note<ApplicationResumedSignal>("resumed");
        Note<OnSceneUnloading>("unloading");
        Note<OnSceneLoading>("loading");
        Note<OnSceneLoaded>("loaded");
        Note<StaticDataLoaded>("data");
        Note<StaticDataDiscarded>("data gone");
        Note<StartBackgroundTasks>("tasks");
        Note<StopBackgroundTasks>("tasks stop");
        Note<SigningOut>("signing out");
        Note<SignedOut>("signed out");
    }
    template <class Signal>
    void Note(const char* name) {
        Bus.Subscribe<Signal>([this, name](const Signal&) { Seen.emplace_back(name); }).AddTo(Ends);
    }
    void LoadScene(Scene, bool) override { Seen.emplace_back("fade"); }
    void SetCanCreateModals(bool canCreate) override { Seen.emplace_back(canCreate ? "modals" : "no modals"); }
    void CloseAll() override {}
    bool IsSignedIn() const override { return true; }

    void Enter(Scene scene) {
        Scenes.LoadScene(scene);
        std::exchange(Screen.Loading, {}).SetResult();
    }
    std::vector<std::string> TakeSeen() { return std::exchange(Seen, {}); }

    ManualClock Time;
    SignalBus Bus;
    ApplicationEvent Events;
    Content Screen;
    SceneManager Scenes{Bus, Screen};
    std::vector<std::string> Seen;
    Lifetime Ends;
};

TEST_F(LifecycleTest, SignalsComeInTheirOrder) {
    Enter(Scene::GameScene);
    EXPECT_THAT(TakeSeen(), ElementsAre("loading", "loaded"));
    GameManager game(Bus, Scenes, Events, *this, *this, *this);
    game.SetAllDataLoaded();
    EXPECT_THAT(TakeSeen(), ElementsAre("resumed", "data", "tasks"));
    Events.SetFocus(false);
    EXPECT_THAT(TakeSeen(), ElementsAre("halt", "tasks stop", "data gone"));
    Events.SetFocus(true);
    EXPECT_THAT(TakeSeen(), ElementsAre("data", "tasks", "resumed"));
    game.SignOutOfGame();
    EXPECT_THAT(TakeSeen(), ElementsAre("tasks stop", "data gone", "signing out", "fade", "signed out"));
    Events.SetFocus(false);
    TakeSeen();
    Events.SetFocus(true);
    EXPECT_THAT(TakeSeen(), ElementsAre("halt", "fade"));
}

TEST_F(LifecycleTest, AFailedLoadLeavesTheOldSceneUsable) {
    Enter(Scene::GameScene);
    GameManager game(Bus, Scenes, Events, *this, *this, *this);
    game.SetAllDataLoaded();
    TakeSeen();
    Scenes.LoadScene(Scene::MainScene);
    Scenes.LoadScene(Scene::GameScene);
    std::exchange(Screen.Loading, {}).SetException(std::make_exception_ptr(std::runtime_error("no content")));
    EXPECT_THAT(TakeSeen(),
        ElementsAre("unloading", "loading", "no modals", "tasks stop", "data gone", "data", "tasks", "modals"));
    EXPECT_EQ(Scenes.CurrentScene().Value(), Scene::GameScene);
    EXPECT_FALSE(Scenes.IsSceneLoading());
}

TEST_F(LifecycleTest, BackFromTheFirstScreenWarnsFirst) {
    std::vector<std::string> warnings;
    Scenes.ToolTipNotifier().Subscribe([&](const std::string& key) { warnings.push_back(key); }).AddTo(Ends);
    const auto stepBack = [this] { Scenes.TransitionBack([this] { Scenes.QuitApp(); }); };
    Enter(Scene::MainScene);
    stepBack();
    Time.Advance(6s);
    stepBack();
    EXPECT_THAT(warnings, ElementsAre("General.QuitAppWarning", "General.QuitAppWarning"));
    EXPECT_FALSE(Screen.HasQuit);
    stepBack();
    EXPECT_TRUE(std::exchange(Screen.HasQuit, false));
    // Wherever that leads, the next step back warns again, however soon it comes.
    stepBack();
    EXPECT_FALSE(Screen.HasQuit);
    // So does each scene, also when the player stepped back once more on the way to it.
    Enter(Scene::GameScene);
    stepBack();
    EXPECT_FALSE(Screen.HasQuit);
}

TEST(QtClockTest, WakesForWhatSomebodyWaitsFor) {
    using namespace std::chrono_literals;
    QtClock clock;
    std::string ran;
    const auto year = clock.After(std::chrono::days(365), [&] { ran += "year "; });
    {
        const auto dropped = clock.After(0ms, [&] { ran += "dropped "; });
    }
    clock.After(0ms, [] { throw std::runtime_error("broken"); }).UntilItEnds();
    QEventLoop outer;
    clock
        .After(1ms,
            [&] {
                QEventLoop inner;
                clock.After(1ms, [&] { inner.quit(); }).UntilItEnds();
                inner.exec();
                ran += "both";
                outer.quit();
            })
        .UntilItEnds();
    outer.exec();
    EXPECT_EQ(ran, "both");
}

}  // namespace
}  // namespace zorna
