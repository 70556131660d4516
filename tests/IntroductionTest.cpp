#include <QCoreApplication>
#include <QTest>

#include "core/enums/PanelEnum.h"
#include "core/enums/Players.h"
#include "core/enums/panels/IntroductionPanels.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/storage/IPreferences.h"
#include "core/time/ApplicationEvent.h"
#include "introduction/models/HighlighterModel.h"
#include "introduction/models/TutorialModel.h"
#include "introduction/screens/firstlogin/IntroSelectionModal.h"
#include "introduction/screens/narration/Narrator.h"
#include "introduction/screens/showcase/FeatureShowcase.h"
#include "introduction/screens/tasks/ChapterSelectionPanel.h"
#include "introduction/screens/tasks/NextTaskDisplay.h"
#include "practice/tests/TimeLapse.h"
#include "shell/platform/QtNetworkReachability.h"
#include "tests/Newcomer.h"
#include "ui/inputs/fields/InputFieldScript.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/BusyPart.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using Asked = ImmersivePlayerIntroduction::ActionType;

/// A player who meets the game for the first time, or begins its introduction anew.
struct IntroductionTest : Newcomer {
    /// Begins as a guest on the first screen of the app.
    void BeginToPlay() {
        Start();
        PlayAsGuest();
    }
    void PlayAsGuest() {
        Press({"SignInOptions.PlayNow"});
        AwaitText({"OverviewPanel.FirstGreeting"});
        ChooseUniverse();
    }
    void ChooseUniverse() {
        PressButton(kSelectUniverse);
        PressText("Perseus");
        AwaitScene(Scene::GameScene);
        AwaitText({"PlayerIntroduction.Greeting"});
        StandStill();
    }
    /// Starts a version of the app that has something new to show.
    void StartWithNews() {
        const QString version = QCoreApplication::applicationVersion();
        QCoreApplication::setApplicationVersion("6.2.1");
        Start();
        QCoreApplication::setApplicationVersion(version);
        Client->Services().Get<IPreferences>().Remove("FeatureShowcase");
    }
    void WriteName(const std::string& name) {
        AwaitText({"PlayerIntroduction.TakeCommand"});
        Find<IntroSelectionModal>().property("nameInput").value<PlainInput*>()->SetValue(name);
        Press({"PlayerIntroduction.TakeCommand"});
        PressOnceThere({"Generic.Yes"});
    }
    void AwaitNext(Asked type) {
        Await("the next task", [this, type] {
            const auto& tracked = Get<TutorialModel>().TrackedChapterAction().Value();
            return tracked && tracked->StaticData->Type == type;
        });
    }
};

TEST_F(IntroductionTest, WhoTapsWhatIsLitComesFromTheFirstMinuteThroughTheFirstChapter) {
    BeginToPlay();
    Screen::Draw(Client->Window(), "01-greeting");
    Press({"Generic.Continue"});
    AwaitText({"PlayerIntroduction.NameSelection"});
    Screen::Draw(Client->Window(), "02-name");
    WriteName("Rosalba");
    AwaitText({"Tutorial.Narration.ShowTasks"});
    Screen::Draw(Client->Window(), "03-welcome");
    Press({"Tutorial.Narration.ShowTasks"});
    AwaitText({"Tutorial.General.ClaimReward"});
    Screen::Draw(Client->Window(), "04-tasks");
    Press({"Tutorial.General.ClaimReward"});
    AwaitText({"Modal.Reward.Title"});
    Screen::Draw(Client->Window(), "05-reward");
    Press({"Generic.Continue"});
    PressOnceThere({"Tutorial.General.ActivateTask"});
    PressWhatIsLit("06-home");
    PressWhatIsLit("06-way");
    PressWhatIsLit("07-mine");
    ChooseWhatIsLit(4, "08-next");
    PressWhatIsLit("09-plant");
    AwaitRequest("player/me/spaceObject/current/buildLists");
    // The way goes on with the next task.
    AwaitNext(Asked::RenameSpaceObject);
    PressWhatIsLit("10-home");
    AwaitWord("Give your planet a name");
    PressWhatIsLit("11-more");
    PressWhatIsLit("12-planet");
    AwaitText({"PlanetSettings.Rename"});
    PressWhatIsLit("13-name");
    TypeHere("Aurora");
    PressWhatIsLit("13-rename");
    AwaitNext(Asked::SelectCharacterClass);
    PressWhatIsLit("14-menu");
    PressWhatIsLit("15-classes");
    PressWhatIsLit("16-classes");
    ChooseClassInSight();
    AwaitRequest("PATCH player/me/characterClass");
    Get<IPanelControl>().GoTo(Tutorial_ChapterSelection);
    Tap("1");
    for (int task = 0; task < 2; ++task) {
        PressOnceThere({"Tutorial.General.ClaimReward"});
        PressOnceThere({"Generic.Continue"});
    }
    PressOnceThere({"Tutorial.General.CollectAllRewards"});
    AwaitText({"Modal.Reward.Title"});
    Screen::Draw(Client->Window(), "19-reward");
    Press({"Generic.Continue"});
    AwaitAnswers();
    EXPECT_EQ(Find<ChapterSelectionPanel>().property("current").toString(), "1") << "the player looks on there";
    EXPECT_EQ(OnServer([](World& world) { return world.Player.Name(); }), "Rosalba");
    EXPECT_EQ(OnServer([](World& world) { return world.Settings.Record.dump(); }).find("veteran"), std::string::npos);
    EXPECT_EQ(OnServer([](World& world) { return world.Introduction.ClaimedChapters; }), std::set{1});
}

TEST_F(IntroductionTest, AVeteranChoosesHisClassAndIsGuidedWhenHeAsksForIt) {
    BeginToPlay();
    Press({"PlayerIntroduction.Veteran"});
    Press({"Generic.Continue"});
    Await("the classes", [this] { return FindLabel("PlayerIntroduction.ChooseClass") != nullptr; });
    Await("their names", [this] { return Sees({"General.PlayerClass.Collector"}); });
    Screen::Draw(Client->Window(), "21-class");
    PressButton("PlayerIntroduction.ChooseClass");
    PressOnceThere({"Generic.Yes"});
    // The name is taken. That hinders the player only as long as he wants it.
    Server.Disturb({.Method = "PATCH", .Path = "player/me", .Status = 409, .ErrorTypes = {"NAME_ALREADY_USED"}});
    WriteName("Commander Orion");
    AwaitText({"LOCA_NAME_ALREADY_USED"});
    Screen::Draw(Client->Window(), "22-taken");
    Press({"PlayerIntroduction.Skip"});
    AwaitText({"Tutorial.Narration.ShowTasks"});
    // The first task is done when the player looks at it, which the server has yet to hear.
    const int held = Server.Disturb({.Method = "PATCH",
        .Path = "player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/done",
        .Hold = true});
    const int news =
        Server.Disturb({.Method = "GET", .Path = "player/me/immersivePlayerIntroduction/chapters", .Hold = true});
    Press({"Tutorial.Narration.ShowTasks"});
    PressOnceThere({"Tutorial.General.ActivateTask"});
    Server.Release(held);
    Server.Release(news);
    AwaitText({"Tutorial.General.ClaimReward"});
    AwaitAnswers();
    EXPECT_FALSE(Find<ToolTipSimple>().IsActive()) << "nothing was refused";
    EXPECT_TRUE(Lit().empty());
    Press({"Tutorial.General.ActivateTask"});
    Await("the way", [this] { return Lit().size() == 1; });
    EXPECT_EQ(OnServer([](World& world) { return world.Player.Record.at("classId").get<int>(); }), 1);
    EXPECT_NE(OnServer([](World& world) { return world.Settings.Record.dump(); }).find("veteran"), std::string::npos);
    const auto sent = Sent();
    EXPECT_THAT(sent, testing::Contains("PATCH player/me/characterClass").Times(1));
    EXPECT_THAT(sent, testing::Contains("PATCH player/me").Times(1));
}

TEST_F(IntroductionTest, WhoHasPlayedBeforeIsSoldNoClass) {
    Server.Visit([](World& world) { world.Settings.Record["immersivePlayerIntroduction"].erase("experienceLevel"); });
    Start();
    EnterGame();
    AwaitText({"PlayerIntroduction.Greeting"});
    StandStill();
    Press({"PlayerIntroduction.Veteran"});
    Press({"Generic.Continue"});
    AwaitText({"PlayerIntroduction.NameSelection"});
}

TEST_F(IntroductionTest, PausesAndStepsBackLeadOnToTheGame) {
    BeginToPlay();
    AwaitGame();
    auto& device = Client->Services().Get<ApplicationEvent>();
    device.SetFocus(false);
    device.SetFocus(true);
    AwaitText({"PlayerIntroduction.Greeting"});
    const auto stepBack = [this] { QTest::keyClick(&Client->Window(), Qt::Key_Escape); };
    stepBack();
    AwaitText({"Tutorial.Narration.ShowTasks"});
    stepBack();
    Await("the game alone", [this] { return !Sees({"Tutorial.Narration.ShowTasks"}); });
    EXPECT_EQ(
        Get<IPanelControl>().CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld), true);
}

TEST_F(IntroductionTest, ANameOnItsWayKeepsNobodyFromTheGame) {
    BeginToPlay();
    AwaitGame();
    Press({"Generic.Continue"});
    const int held = Server.Disturb(
        {.Method = "PATCH", .Path = "player/me", .Status = 409, .ErrorTypes = {"NAME_ALREADY_USED"}, .Hold = true});
    WriteName("Castaway");
    AwaitRequest("PATCH player/me");
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    AwaitText({"Tutorial.Narration.ShowTasks"});
    Server.Release(held);
    AwaitText({"LOCA_NAME_ALREADY_USED"});
}

/// The client has not read the player's record yet when he keeps his name.
TEST_F(IntroductionTest, WhoKeepsHisNameSendsNone) {
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me", .Hold = true});
    BeginToPlay();
    Press({"Generic.Continue"});
    PressOnceThere({"PlayerIntroduction.TakeCommand"});
    PressOnceThere({"Generic.Yes"});
    Await("his way on", [this] { return !Sees({"PlayerIntroduction.TakeCommand"}); });
    Server.Release(held);
    AwaitGame();
    AwaitAnswers();
    EXPECT_THAT(Sent(), testing::Not(testing::Contains("PATCH player/me")));
}

/// What the player has earned comes once, he sees it once, and the button leads on.
TEST_F(IntroductionTest, ARewardOutlastsOutages) {
    BeginGuided([](World& world) { world.Introduction.DoneActions = {111, 121, 122, 131, 132}; });
    OpenWithHeldClock();
    EnterGame();
    StopRefreshing();
    StandStill();
    Get<IPanelControl>().GoTo(Tutorial_ChapterSelection);
    const auto claim = [&](const char* button, const std::function<void()>& meanwhile) {
        const int held = Server.Disturb({.Method = "POST", .Body = "broken off", .Hold = true, .Cut = true});
        PressOnceThere({button});
        Await("the claim", [this] { return Server.Waiting() > 0; });
        meanwhile();
        Server.Release(held);
        {
            const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); });
            AwaitText({"Modal.Reward.Title"});
        }
        Press({"Generic.Continue"});
        Await("its end", [this] { return !Sees({"Modal.Reward.Title"}); });
        AwaitAnswers();
        EXPECT_FALSE(Sees({"Modal.Reward.Title"})) << "it came once";
    };
    auto& phone = Client->Services().Get<QtNetworkReachability>();
    auto& device = Client->Services().Get<ApplicationEvent>();
    claim("Tutorial.General.ClaimReward", [] {});
    claim("Tutorial.General.ClaimReward", [&] {
        phone.SetState(NetworkReachability::NotReachable);
        Server.ReleaseHeld();
        for (int seconds = 0; seconds < 60; ++seconds) {
            Time.Advance(1s);
            QCoreApplication::processEvents();
        }
        phone.SetState(NetworkReachability::ReachableThroughCarrierDataNetwork);
    });
    claim("Tutorial.General.ClaimReward", [&] {
        device.SetFocus(false);
        Server.ReleaseHeld();
        device.SetFocus(true);
    });
    // The player has gone home before the answer, and sees there what he has got.
    claim("Tutorial.General.CollectAllRewards",
        [&] { Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld); });
    Server.Visit([](World& world) {
        EXPECT_EQ(
            std::ranges::count_if(world.Deeds, [](const practice::Deed& deed) { return deed.What.ends_with("claim"); }),
            4);
    });
}

/// The phone is turned, unfolded and laid aside while the player is shown the way.
TEST_F(IntroductionTest, WhatIsLitStaysLitWhileTheWindowChanges) {
    const auto turn = [this](const std::string& name, const std::function<bool()>& isLit) {
        for (const QSize size :
            {QSize(844, 390), QSize(720, 800), QSize(320, 568), QSize(1024, 768), QSize(390, 844)}) {
            Client->Window().resize(size);
            Screen::Draw(Client->Window(), "7-" + name + "-" + std::to_string(size.width()));
            Await("the light", isLit);
        }
    };
    BeginToPlay();
    Press({"Generic.Continue"});
    PressOnceThere({"PlayerIntroduction.Skip"});
    AwaitText({"Tutorial.Narration.ShowTasks"});
    const auto* narrator = &Find<Narrator>();
    const auto& face = *Find<NextTaskDisplay>().property("taskButton").value<Pressable*>();
    turn("narrator", [&] {
        const QRectF place = face.mapRectToScene(face.boundingRect());
        const auto lit = narrator->property("lit").toRectF();
        return lit.contains(place) && lit.width() < 1.1 * place.width();
    });
    Press({"Tutorial.Narration.ShowTasks"});
    AwaitText({"Tutorial.General.ClaimReward"});
    Press({"Tutorial.General.ActivateTask"});
    PressWhatIsLit("7-home");
    const auto isOneLit = [this] { return Lit().size() == 1; };
    turn("menu", isOneLit);
    PressWhatIsLit("7-way");
    turn("mine", isOneLit);
}

TEST_F(IntroductionTest, WhoIsThroughWithTheFirstStepsReadsSo) {
    Start();
    EnterGame();
    Get<IPanelControl>().GoTo(Tutorial_ChapterSelection);
    AwaitText({"Tutorial.Empty"});
}

TEST_F(IntroductionTest, AnAnswerLeavesThePlayerWhereHeHasGoneMeanwhile) {
    BeginGuided();
    Start();
    EnterGame();
    Get<IPanelControl>().GoTo(Tutorial_ChapterSelection);
    AwaitText({"Tutorial.General.ClaimReward"});
    const int held = Server.Disturb({.Method = "PATCH",
        .Path = "player/me/immersivePlayerIntroduction/chapters/{}/tasks/{}/actions/{}/track",
        .Hold = true});
    AwaitText({"Tutorial.General.ActivateTask"});
    Press({"Tutorial.General.ActivateTask"});
    Tap("3");
    AwaitWord("Eyes in the dark");
    EXPECT_TRUE(std::ranges::none_of(ShownBelow<BusyPart>(*Client->Window().contentItem()), &BusyPart::IsBusy));
    Server.Release(held);
    AwaitRequest("GET player/me/immersivePlayerIntroduction/chapters");
    AwaitAnswers();
    EXPECT_TRUE(Sees({"Tutorial.ChapterOverview"}));
}

/// The server calls a task tracked as soon as it was begun, whatever the player is led to.
TEST_F(IntroductionTest, WhoIsLedNoMoreCanBeLedAgain) {
    BeginGuided([](World& world) {
        world.Introduction.DoneActions = {111, 131};
        world.Introduction.ClaimedTasks = {11, 12};
        world.Introduction.Tracked = 132;
    });
    Start();
    EnterGame();
    StandStill();
    Get<IPanelControl>().GoTo(Tutorial_ChapterSelection);
    for (const bool isLed : {false, true}) {
        PressOnceThere({isLed ? "Tutorial.General.ActivateTask" : "Tutorial.General.AbortTask"});
        Await("the answer", [&] { return (Get<HighlighterModel>().TrackedAction.Value() != nullptr) == isLed; });
    }
}

/// Each press leads to the next place, until the player can do what he is asked for.
TEST_F(IntroductionTest, EachWayIsLitToItsEnd) {
    struct Way {
        int Action;
        const char* Name;
        int Steps;
    };
    constexpr int kStoreMetal = 221;
    constexpr Way kWays[] = {{231, "tree", 5}, {312, "flight", 3}, {324, "recall", 3}, {411, "buddy", 4},
        {421, "trader", 4}, {523, "artifacts", 4}, {531, "search", 3}, {kStoreMetal, "amount", 1}};
    BeginGuided([](World& world) { practice::OrderFleets(world, {.Side = "own"}); });
    Start();
    EnterGame();
    StandStill();
    for (const Way& way : kWays) {
        SCOPED_TRACE(way.Name);
        Server.Visit([&](World& world) {
            world.Introduction.Tracked = way.Action;
            if (way.Action == kStoreMetal) {
                // The metal stays too little, however long this takes.
                world.CurrentPlanet().Stock["metal"] = 0;
                world.CurrentPlanet().Has[1] = 0;
            }
        });
        UpdateChapters();
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        m_pressed = nullptr;
        for (int step = 1; step <= way.Steps; ++step) {
            PressWhatIsLit(std::string("5-") + way.Name + std::to_string(step));
        }
    }
    // The tile of the probe stands to the right of the ships in sight.
    constexpr int kBuildAProbe = 311;
    Client->Window().resize(320, 568);
    Server.Visit([](World& world) { world.Introduction.Tracked = kBuildAProbe; });
    UpdateChapters();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Shipyard);
    m_pressed = nullptr;
    constexpr std::int64_t kProbe = 210;
    ChooseWhatIsLit(kProbe, "5-probe");
}

/// The next step is behind the menu, which these screens do not have.
TEST_F(IntroductionTest, WhoLooksAroundIsLedBack) {
    constexpr int kAskABuddy = 411;
    BeginGuided([](World& world) { world.Introduction.Tracked = kAskABuddy; });
    Start();
    EnterGame();
    StandStill();
    UpdateChapters();
    for (const auto& [screen, name] : {std::pair(PanelEnum::Game_GalaxyOverview_Overview, "9-galaxy"),
             {Game_HomePlanet_Overview_Inventory, "9-inventory"}}) {
        Get<IPanelControl>().GoTo(screen);
        m_pressed = nullptr;
        PressWhatIsLit(name);
        Await("his home", [this] {
            return Get<IPanelControl>().CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        });
    }
}

/// When the last mark of the screen is destroyed, the one on the way home would be lit.
TEST_F(IntroductionTest, WhoIsLedCanCloseTheApp) {
    constexpr int kGatherArtifacts = 523;
    BeginGuided([](World& world) { world.Introduction.Tracked = kGatherArtifacts; });
    Start();
    EnterGame();
    UpdateChapters();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms);
    Await("a mark", [this] { return !Lit().empty(); });
    Close();
}

/// The button that is to be pressed stands below the edge of a list.
TEST_F(IntroductionTest, InALowWindowTheLightLeadsToTheEnd) {
    struct Way {
        QSize Window;
        int Action;
        int Steps;
        const char* End;
    };
    constexpr int kRecall = 324;
    constexpr int kPayWithArtifacts = 523;
    const Way ways[] = {{{844, 390}, kRecall, 3, "TextButton"}, {{844, 390}, kPayWithArtifacts, 5, "zorna::Pressable"}};
    BeginGuided([](World& world) {
        for (int fleet = 0; fleet < 3; ++fleet) {
            practice::OrderFleets(world, {.Side = "own"});
        }
    });
    Start();
    EnterGame();
    StandStill();
    for (const Way& way : ways) {
        Client->Window().resize(way.Window);
        Server.Visit([&](World& world) {
            practice::BeginIntroduction(world);
            world.Introduction.Tracked = way.Action;
        });
        UpdateChapters();
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        m_pressed = nullptr;
        const std::string name = "6-" + std::to_string(way.Action) + "-" + std::to_string(way.Window.width()) + "-";
        for (int step = 1; step <= way.Steps; ++step) {
            PressWhatIsLit(name + std::to_string(step));
        }
        EXPECT_THAT(m_pressed->metaObject()->className(), testing::StartsWith(way.End)) << name;
    }
}

TEST_F(IntroductionTest, OnTheWrongPlanetOnlyTheWayToTheRightOneIsLit) {
    constexpr int kThrottleAColony = 614;
    BeginGuided([](World& world) { world.Introduction.Tracked = kThrottleAColony; });
    Start();
    EnterGame();
    UpdateChapters();
    PressWhatIsLit("31-header");
    Await("the colonies", [this] { return Lit().size() > 1; });
    Screen::Draw(Client->Window(), "32-planets");
    Tap("Kestrel");
    Await("the way", [this] { return Lit().size() == 1 && !Get<HighlighterModel>().IsPlanetSwitchNeeded().Value(); });
    Screen::Draw(Client->Window(), "33-way");
}

TEST(FeatureShowcaseTest, IsNewsOnlyForSoManyVersions) {
    using enum FeatureIntroductionType;
    const auto isNews = [](FeatureIntroductionType type, const char* app) {
        return FeatureShowcase::CanShowFeatureShowcase(type, SemanticVersion::Parse(app));
    };
    for (const auto& [app, expected] :
        {std::pair("5.9.0", false), {"6.0.0", true}, {"6.3.9", true}, {"6.4.0", false}, {"7.0.0", false}}) {
        EXPECT_EQ(isNews(DevelopmentMenuNavigation, app), expected) << app;
        EXPECT_TRUE(isNews(SecondShipyard, app)) << app;
    }
}

TEST_F(IntroductionTest, WhatIsNewIsShownOnce) {
    StartWithNews();
    EnterGame();
    AwaitText({"FeatureIntroduction.Navigation.Title"});
    Screen::Draw(Client->Window(), "40-menu");
    Press({"Generic.Continue"});
    const auto visit = [this] {
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Shipyard);
    };
    visit();
    AwaitText({"FeatureIntroduction.SecondShipyard.Title"});
    Screen::Draw(Client->Window(), "41-shipyard");
    Press({"FeatureIntroduction.SecondShipyard.Yard", {std::int64_t{1}}});
    AwaitText({"FeatureIntroduction.SecondShipyard.Yard", {std::int64_t{2}}});
    Press({"Generic.Continue"});
    visit();
    AwaitAnswers();
    EXPECT_FALSE(Sees({"FeatureIntroduction.SecondShipyard.Title"}));
    EXPECT_FALSE(Sees({"FeatureIntroduction.Navigation.Title"}));
}

/// The player is asked for his name while the game still loads.
TEST_F(IntroductionTest, AQuestionStaysUntilItIsAnsweredOrTheStartHasFailed) {
    const auto loadBehindAQuestion = [this](int status, const std::function<void()>& begin) {
        const int held = Server.Disturb({.Path = "player/me/fleetOperations",
            .Times = 99,
            .Status = status,
            .ErrorTypes = {"RESOURCE_NOT_FOUND"},
            .Hold = true});
        begin();
        Press({"Generic.Continue"});
        PressOnceThere({"PlayerIntroduction.TakeCommand"});
        AwaitText({"Generic.Yes"});
        AwaitRequest("player/me/fleetOperations");
        Server.Release(held);
    };
    loadBehindAQuestion(404, [this] { BeginToPlay(); });
    AwaitText({"Generic.InternalErrorWithErrorCode", {"E_CODE_DYNAMIC_DATA_LOAD"}});
    Screen::Draw(Client->Window(), "23-failed");
    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
    AwaitText({"OverviewPanel.SelectUniverse"});
    Sent();
    loadBehindAQuestion(0, [this] { ChooseUniverse(); });
    AwaitGame();
    Press({"Generic.Yes"});
    AwaitText({"Tutorial.Narration.ShowTasks"});
}

}  // namespace
}  // namespace zorna
