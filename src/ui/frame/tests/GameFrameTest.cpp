#include <gtest/gtest.h>

#include <QAnimationDriver>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTest>

#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "shell/scenes/SceneManager.h"
#include "ui/frame/header/GameHeader.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/images/Images.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr PanelEnum kPlanet = PanelEnum::Game_HomePlanet_Overview_HomeWorld;
constexpr PanelEnum kFleets = PanelEnum::Game_HomePlanet_Overview_SendFleet;
constexpr PanelEnum kGalaxy = PanelEnum::Game_GalaxyOverview_Overview;

struct News final : IGameNews {
    const ReactiveProperty<int>& FleetsUnderWay() const override { return Fleets; }
    const ReactiveProperty<std::vector<std::int64_t>>& HostileTargets() const override { return Targets; }
    const ReactiveProperty<bool>& IsAttackBlockActive() const override { return AttackBlock; }
    const ReactiveProperty<std::int64_t>& UnreadMessages() const override { return Messages; }
    const ReactiveProperty<std::int64_t>& UnreadChatMessages() const override { return Messages; }
    const ReactiveProperty<double>& DideZizara() const override { return Premium; }
    const ReactiveProperty<PlanetLife>& LifeOnPlanet() const override { return Life; }
    std::int64_t CurrentPlanet() const override { return Planet; }
    Observable<Unit> ChangeToPlanet(std::int64_t planet) override {
        Planet = planet;
        return EndOfFrame().AsUnit();
    }
    ReactiveProperty<int> Fleets{2};
    ReactiveProperty<std::vector<std::int64_t>> Targets;
    ReactiveProperty<PlanetLife> Life{PlanetLife::Present};
    ReactiveProperty<bool> AttackBlock;
    ReactiveProperty<std::int64_t> Messages{3};
    ReactiveProperty<double> Premium{8150};
    std::int64_t Planet = 1;
};

struct NoContent final : ISceneContent {
    Task<> Load(Scene, std::function<void(float)>) override { co_return; }
    void Activate() override {}
    void QuitApp() override {}
};

/// The game's frame in a real window, with three plain screens.
class GameFrameTest : public testing::Test {
protected:
    GameFrameTest() {
        Services.BindInstance(Bus);
        Services.BindInstance(Scenes);
        Services.BindInstance(Preferences).As<IPreferences>();
        Services.BindInstance(Game).As<IGameNews>();
        Services.BindInstance(Rules);
        Services.BindInstance(Settings).As<IUiSettings>();
        Services.BindInstance(Panels);
        Services.Bind<PanelConfiguration>();
        Services.Bind<ModalFactory>();
        Services.Bind<ToolTipController>();
        Engine.addImportPath(":/qt/qml");
        AddImages(Engine);
        QQmlComponent look(&Engine);
        look.setData(
            "import Zorna.Frame\nGameFrame { anchors.fill: parent;"
            "defaultBasePanel: 'Game_HomePlanet_Overview_SendFleet';"
            "defaultDevelopmentPanel: 'Game_HomePlanet_Overview_HomeWorld' }",
            QUrl("game.qml"));
        Frame = qobject_cast<GameScenePanelControl*>(look.beginCreate(Engine.rootContext()));
        if (Frame == nullptr) {
            throw std::runtime_error(look.errorString().toStdString());
        }
        Services.BindInstance(*Frame).As<IPanelControl>();
        Window.resize(390, 844);
        Frame->setParent(&Window);
        Frame->setParentItem(Window.contentItem());
        look.completeCreate();
        Window.show();
        EXPECT_TRUE(QTest::qWaitForWindowExposed(&Window));
        Sheet = Frame->findChild<Footer*>();
        Rest();
    }

    void RunFrames(int count) {
        for (int i = 0; i < count; ++i) {
            Time.Advance(16ms);
            Animations.Run(16ms);
            Frames.RunFrame();
        }
    }
    void Rest() { RunFrames(300); }
    /// With a pause before the finger leaves, so that it is no throw.
    void DragSheet(int from, int to, int framesPerStep = 3) {
        QTest::mousePress(&Window, Qt::LeftButton, {}, {195, from});
        for (int i = 1; i <= 10; ++i) {
            QTest::mouseMove(&Window, {195, from + (to - from) * i / 10});
            RunFrames(framesPerStep);
        }
        QTest::mouseRelease(&Window, Qt::LeftButton, {}, {195, to});
        Rest();
    }
    ContainerState State() const { return Sheet->State.Value(); }
    double Place() const { return Frame->findChild<ExtendedScrollRect*>()->GetNormalizedPosition().y(); }

    ManualAnimations Animations;
    ManualClock Time;
    FrameLoop Frames;
    SignalBus Bus;
    MemoryPreferences Preferences;
    StaticSettingsModel Rules;
    SettingsModel Settings{Preferences};
    News Game;
    NoContent Content;
    SceneManager Scenes{Bus, Content};
    PanelList Panels{{
        {.Type = kPlanet, .View = "PlainScreen", .Option = DisplayOption::Development},
        {.Type = kFleets, .View = "PlainScreen", .Option = DisplayOption::Base},
        {.Type = kGalaxy, .View = "PlainScreen", .Option = DisplayOption::FullScreen},
    }};
    Container Services;
    SceneServices Access{Services};
    QQmlEngine Engine;
    QQuickWindow Window;
    GameScenePanelControl* Frame = nullptr;
    Footer* Sheet = nullptr;
};

TEST_F(GameFrameTest, TheSheetSettlesHoweverItIsLetGo) {
    EXPECT_EQ(State(), ContainerState::Closed);
    struct Case {
        int from;
        int to;
        int framesPerStep;
        ContainerState rest;
    };
    for (const auto& [from, to, framesPerStep, rest] : {
             Case{820, 500, 3, ContainerState::Half},
             Case{450, 150, 0, ContainerState::Open},
             Case{100, 340, 0, ContainerState::Half},
             Case{450, 820, 20, ContainerState::Closed},
         }) {
        DragSheet(from, to, framesPerStep);
        EXPECT_EQ(State(), rest) << from;
        EXPECT_NEAR(Place(), PositionOf(rest)[1], 0.001) << from;
    }
}

TEST_F(GameFrameTest, BackRestoresSlotsAndSheet) {
    DragSheet(820, 500);
    const GamePanels before = Frame->CurrentPanels();
    Frame->GoTo(kGalaxy);
    EXPECT_TRUE(Frame->CurrentPanels().Contains(kGalaxy));
    Frame->GoBack();
    EXPECT_EQ(Frame->CurrentPanels(), before);
    EXPECT_EQ(State(), ContainerState::Half);
    // The move by hand was a step of its own.
    Frame->GoBack();
    EXPECT_EQ(State(), ContainerState::Closed);
}

TEST_F(GameFrameTest, AnAttackShowsUntilItIsOverAndLeadsToItsPlanet) {
    auto& header = *Frame->findChild<GameHeader*>();
    const auto looks = [&] {
        return std::pair(header.property("isUnderAttack").toBool(), header.property("isAttackBlocked").toBool());
    };
    Game.Targets = std::vector<std::int64_t>{7};
    EXPECT_EQ(looks(), std::pair(true, false));
    Game.AttackBlock = true;
    EXPECT_EQ(looks(), std::pair(false, true));
    Game.AttackBlock = false;
    EXPECT_EQ(looks(), std::pair(true, false));

    Frame->GoTo(kGalaxy);
    Bus.Fire(SimpleButtonPressed{ButtonType::GH_UNDER_ATTACK});
    RunFrames(2);
    EXPECT_EQ(Game.Planet, 7);
    EXPECT_TRUE(Frame->CurrentPanels().Contains(kFleets));
    Game.Targets = std::vector<std::int64_t>();
    EXPECT_EQ(looks(), std::pair(false, false));
}

}  // namespace
}  // namespace zorna
