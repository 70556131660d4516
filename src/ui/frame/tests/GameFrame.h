#pragma once

#include <gtest/gtest.h>

#include <QQmlEngine>
#include <QQuickWindow>
#include <QTest>

#include "account/models/SettingsModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/container/Container.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/EventsPanels.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/signals/SignalBus.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shell/scenes/SceneManager.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {

inline constexpr PanelEnum kPlanet = PanelEnum::Game_HomePlanet_Overview_HomeWorld;
inline constexpr PanelEnum kFleets = PanelEnum::Game_HomePlanet_Overview_SendFleet;
inline constexpr PanelEnum kGalaxy = PanelEnum::Game_GalaxyOverview_Overview;
inline constexpr PanelEnum kResearch = Game_HomePlanet_Overview_Research;
inline constexpr PanelEnum kRewards = Game_HomePlanet_Overview_Rewards;
inline constexpr PanelEnum kEvolution = Game_HomePlanet_Overview_Lifeforms_Techtree;

struct News final : IGameNews {
    const ReactiveProperty<int>& FleetsUnderWay() const override { return Fleets; }
    const ReactiveProperty<std::optional<zorna::NextMovement>>& NextMovement() const override { return Next; }
    const ReactiveProperty<std::vector<std::int64_t>>& HostileTargets() const override { return Targets; }
    const ReactiveProperty<bool>& IsAttackBlockActive() const override { return AttackBlock; }
    const ReactiveProperty<std::int64_t>& UnreadMessages() const override { return Messages; }
    const ReactiveProperty<std::int64_t>& UnreadChatMessages() const override { return Messages; }
    const ReactiveProperty<double>& DideZizara() const override { return Premium; }
    const ReactiveProperty<PlanetLife>& LifeOnPlanet() const override { return Life; }
    std::int64_t CurrentPlanet() const override { return Planet; }
    Observable<std::string> OnArrival() const override { return {}; }
    Observable<SuccessOrError<>> ChangeToPlanet(std::int64_t planet) override {
        Planet = planet;
        return EndOfFrame().Map([](std::int64_t) { return SuccessOrError<>(true); });
    }
    ReactiveProperty<int> Fleets{2};
    ReactiveProperty<std::optional<zorna::NextMovement>> Next;
    ReactiveProperty<std::vector<std::int64_t>> Targets;
    ReactiveProperty<PlanetLife> Life{PlanetLife::Present};
    ReactiveProperty<bool> AttackBlock;
    ReactiveProperty<std::int64_t> Messages{3};
    ReactiveProperty<double> Premium{8150};
    std::int64_t Planet = 1;
};

struct Online final : INetworkProvider {
    bool IsConnected() override { return true; }
    void WaitForConnection(std::function<void()>) override {}
};

struct NoContent final : ISceneContent {
    Task<> Load(Scene, std::function<void(float)>) override { co_return; }
    void Activate() override {}
    void QuitApp() override {}
};

/// The game's frame in a real window, with plain screens.
class GameFrameTest : public testing::Test {
protected:
    GameFrameTest();
    ~GameFrameTest() override;

    void RunFrames(int count);
    void Rest() { RunFrames(300); }
    /// All items of a type, also those that are not in sight.
    template <class T>
    std::vector<T*> FindAll() {
        return TransformExtensions::GetComponentsInRealChildren<T>(*Frame, true);
    }
    template <class T>
    T& Find(std::size_t index = 0) {
        return *FindAll<T>().at(index);
    }
    QPoint MiddleOf(const QQuickItem& item) const { return item.mapToScene(item.boundingRect().center()).toPoint(); }
    void Tap(const QQuickItem& item);
    bool IsInFront(PanelEnum panel) const { return Frame->PanelInFront().Value() == panel; }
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
    Online Network;
    NoContent Content;
    SceneManager Scenes{Bus, Content};
    PanelList Panels{{
        {kPlanet, "PlainScreen", {"home", "BottomPanel.Home", ButtonType::MENU_HOME}, DisplayOption::Development},
        {kFleets, "PlainScreen", {"fleet", "BottomPanel.Fleet", ButtonType::MENU_FLEET}, DisplayOption::Base},
        {kGalaxy, "PlainScreen", {"galaxy", "GalaxyOverview.Galaxy", ButtonType::MENU_GALAXY},
            DisplayOption::FullScreen},
        {kRewards, "PlainScreen", {"rewards", "BottomPanel.Rewards", ButtonType::MENU_REWARDS},
            DisplayOption::Development},
        {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction, "PlainScreen",
            {"lifeforms", "BottomPanel.Lifeforms", ButtonType::MENU_LIFEFORMS}, DisplayOption::Development},
        {kResearch, "PlainScreen", {"research", "BottomPanel.Research", ButtonType::MENU_RESEARCH},
            DisplayOption::Development},
        {kEvolution, "PlainScreen",
            {"lifeform_discovery_flat", "BottomPanel.LifeformResearch", ButtonType::MENU_LF_RESEARCH},
            DisplayOption::Development},
    }};
    Container Services;
    SceneServices Access{Services};
    QQmlEngine Engine;
    QQuickWindow Window;
    GameScenePanelControl* Frame = nullptr;
    Footer* Sheet = nullptr;
    Lifetime Ends;
};

}  // namespace zorna
