#include <QTest>

#include "core/enums/panels/PlayerPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "player/controllers/AchievementController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/models/Starred.h"
#include "player/screens/achievements/AchievementsTab.h"
#include "player/screens/achievements/TaskFace.h"
#include "player/screens/profile/PlayerProfilePanel.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/FilterGroup.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/kit/buttons/Toggle.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/navigation/toasts/ToolTipSimple.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

using practice::World;

struct AchievementsTest : ClientTest {
    AchievementsTest() { Enter(); }
    void Enter() {
        OpenInStillTime();
        EnterGame();
        StopRefreshing();
        StandStill();
        IPeopleWindow::Current().ShowOwnAchievements();
    }
    const PlayerProfile& Own() { return *Get<PlayerProfileModel>().Profile.Value(); }
    /// Presses the highest star in sight that is lit, or one that is not.
    void PressStar(bool isLit) {
        const QString name = QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(
            isLit ? "PlayerProfile.Achievements.Unstar" : "PlayerProfile.Achievements.Star"));
        Screen::AwaitFrame(Client->Window());
        QPoint highest(0, Client->Window().height());
        for (const Pressable* button : ShownBelow<Pressable>(*Client->Window().contentItem())) {
            const QPoint place = button->mapToScene(button->boundingRect().center()).toPoint();
            if (button->property("name") == name && place.y() > 0 && place.y() < highest.y()) {
                highest = place;
            }
        }
        QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, highest);
    }
    /// Presses the tile of a task among the portraits and the planets' looks.
    void TapTile(const char* task) {
        const auto find = [&]() -> const Pressable* {
            for (const Pressable* tile : ShownBelow<Pressable>(*Client->Window().contentItem())) {
                const bool isTile = QByteArray(tile->metaObject()->className()).startsWith("RemoteImageItem");
                if (isTile && tile->property("task").value<TaskFace>().Id == task) {
                    return tile;
                }
            }
            return nullptr;
        };
        Await("a tile", [&] { return find() != nullptr; });
        Screen::AwaitFrame(Client->Window());
        QTest::mouseClick(
            &Client->Window(), Qt::LeftButton, {}, find()->mapToScene(find()->boundingRect().center()).toPoint());
    }
    /// Presses a reward's button, which waits while another reward is changed.
    void PressReward(const Localizable& text) {
        Await("a free button", [&] {
            return std::ranges::any_of(ShownBelow<Pressable>(*Client->Window().contentItem()), [&](const auto* button) {
                return button->IsInteractable() && button->property("textKey").toString().toStdString() == text.Key;
            });
        });
        Press(text);
    }
    /// Opens what a task gives, and puts it on or takes it off.
    void ChangeReward(const std::string& task, const Localizable& button) {
        Tap(task);
        PressReward(button);
    }
};

TEST_F(AchievementsTest, TwoStarsSurviveTheAppAndAThirdIsRefused) {
    const auto& stars = Get<Starred>().Slots();
    AwaitWord("Return from 100 expeditions");
    for (const std::size_t slot : {0U, 1U}) {
        PressStar(false);
        Await("a star", [&] { return !stars.Value()[slot].empty(); });
    }
    const Starred::Ids ids = stars.Value();
    const auto expectRefusal = [this] {
        Await("the notice", [this] { return Find<ToolTipSimple>().IsActive(); });
        EXPECT_TRUE(Sees({"PlayerProfile.Achievements.Task.MaxAmountReached"}));
        Screen::Draw(Client->Window(), "third-star");
        PassTime(std::chrono::seconds(10));
    };
    const auto starInPreview = [&] {
        AwaitText({"PlayerProfile.Achievements.Reward.Select"});
        TapNamed("PlayerProfile.Achievements.Star");
        expectRefusal();
        Get<ModalFactory>().CloseAll();
    };
    PressStar(false);
    expectRefusal();
    auto& type = Get<PlayerProfileModel>().SelectedAchievementTypeFilter;
    type = std::string("Title");
    AwaitWord("Night Watch");
    PressStar(false);
    expectRefusal();
    Tap("Night Watch");
    starInPreview();
    type = std::string("Avatar");
    TapTile("8-1");
    starInPreview();
    type = std::string("");
    Enter();
    AwaitWord("Return from 100 expeditions");
    EXPECT_EQ(Get<Starred>().Slots().Value(), ids);
    PressStar(true);
    Await("room for another star", [&] { return Get<Starred>().Slots().Value() != ids; });
}

TEST_F(AchievementsTest, AStarShowsTheTierThatHasIt) {
    AwaitWord("Return from 100 expeditions");
    auto& tab = Find<AchievementsTab>();
    const auto change = [this](bool isLit) {
        PressStar(isLit);
        Await("the change", [&] { return Get<Starred>().Slots().Value()[0].empty() == isLit; });
    };
    change(false);
    tab.ChooseTier(0, 1);
    tab.ChooseTier(0, 0);
    change(true);
    tab.ChooseTier(0, 2);
    change(false);
    change(true);
}

TEST_F(AchievementsTest, TheListStaysWhereItIsThroughALookAtAReward) {
    AwaitWord("Return from 100 expeditions");
    AwaitAnswers();
    ScrollRectExtensions::FocusOnRow(Find<LoadedList>(), 9);
    Screen::AwaitFrame(Client->Window());
    const auto rowOf = [this](const QString& task) -> const Pressable* {
        const QRectF lowerHalf(0, 400, 390, 200);
        for (const Pressable* row : ShownBelow<Pressable>(*Client->Window().contentItem())) {
            const bool isRow = QByteArray(row->metaObject()->className()).startsWith("UnlockItem");
            const bool isMeant = task.isEmpty() ? row->IsInteractable() && lowerHalf.contains(row->mapToScene({0, 0}))
                                                : row->property("task").value<TaskFace>().Id == task;
            if (isRow && isMeant) {
                return row;
            }
        }
        return nullptr;
    };
    const Pressable* row = rowOf("");
    ASSERT_NE(row, nullptr);
    const QString task = row->property("task").value<TaskFace>().Id;
    const QPointF place = row->mapToScene({0, 0});
    TapAt([&] { return (place + QPointF(50, row->height() / 2)).toPoint(); });
    Await("the reward", [this] { return Get<ModalFactory>().CurrentModal() != nullptr; });
    Screen::Draw(Client->Window(), "reward");
    Server.Visit([](World& world) { world.Achievements.Victories += 1; });
    Results(Get<AchievementController>().UpdateProgress());
    Get<ModalFactory>().CloseAll();
    Screen::Draw(Client->Window(), "after-reward");
    ASSERT_NE(rowOf(task), nullptr);
    EXPECT_EQ(rowOf(task)->mapToScene({0, 0}), place);
}

TEST_F(AchievementsTest, ASearchShowsTheTierThatFits) {
    AwaitWord("Return from 100 expeditions");
    LoadedList& list = Find<LoadedList>();
    list.SetNormalizedPosition(0.5, 1);
    TapNamed("Input.Search");
    Screen::Type(Client->Window(), "r");
    EXPECT_EQ(list.GetNormalizedPosition().y(), 1) << "the first ones that fit are in sight";
    Screen::Type(Client->Window(), "im walker");
    AwaitWord("Return from 1,000 expeditions");
    Await("all others to go", [this] { return !Sees(Localizable::AsItStands("Save your fleet 100 times")); });
    // Markup in the server's texts is not searched.
    Screen::Type(Client->Window(), "<b>");
    AwaitText({"PlayerProfile.Achievements.Empty"});
}

TEST_F(AchievementsTest, BelowStarsInALowWindowASearchStillSaysThatItHasFoundNothing) {
    AwaitWord("Return from 100 expeditions");
    PressStar(false);
    Await("a star", [this] { return !Get<Starred>().Slots().Value()[0].empty(); });
    Get<PlayerProfileModel>().SelectedAchievementTypeFilter = std::string("Title");
    AwaitWord("Night Watch");
    TapNamed("Input.Search");
    Screen::Type(Client->Window(), "nobody has this");
    Client->Window().resize(568, 320);
    Screen::AwaitFrame(Client->Window());
    Find<LoadedList>().SetNormalizedPosition(0, 1);
    Screen::Draw(Client->Window(), "nothing-found");
    EXPECT_LT(Screen::Find(Client->Window(), "Nothing fits").y(), Client->Window().height());
}

TEST_F(AchievementsTest, WhatIsWornShowsEverywhereAndAfterARestart) {
    Get<PlayerProfileModel>().SelectedAchievementTypeFilter = std::string("Title");
    // The title that is worn comes first.
    AwaitText({"PlayerProfile.Achievements.Reward.Deselect"});
    Press({"PlayerProfile.Achievements.Reward.Deselect"});
    Await("no title", [this] { return Own().CurrentTitle.Name.empty(); });
    // The client knows no titles, as before the player had earned his first.
    Get<AchievementsModel>().Titles = std::vector<Achievements::Task>();
    IPeopleWindow::Current().ShowOwnProfile();
    AwaitText({"PlayerProfile.Title.NoTitleSelected"});
    IPeopleWindow::Current().ShowOwnAchievements();
    ChangeReward("Night Watch", {"PlayerProfile.Achievements.Reward.Select"});
    Await("the title", [this] { return Own().CurrentTitle.Name == "Night Watch"; });
    Get<ModalFactory>().CloseAll();

    Get<PlayerProfileModel>().SelectedAchievementTypeFilter = std::string("");
    ChangeReward("Settle 3 planets", {"PlayerProfile.Achievements.Reward.Select"});
    // The planet that wears the look is named.
    AwaitWord("[4:221:7]");
    EXPECT_EQ(Get<PlayerModel>().GetSpaceObject(1)->AchievementSkin, "terra-12.png");

    // The portraits come also when the list showed planets the last time.
    Get<PlayerProfileModel>().SelectedAchievementTypeFilter = std::string("Planet");
    IPeopleWindow::Current().ShowOwnProfile();
    EXPECT_TRUE(Find<PlayerProfilePanel>().property("world").value<WorldFace>().Skin.isValid());
    TapNamed("PlayerProfile.Avatar.Change");
    TapTile("2-1");
    PressReward({"PlayerProfile.Achievements.Reward.Select"});
    AwaitText({"PlayerProfile.Achievements.Reward.Deselect"});
    AwaitRequest("POST player/me/userprofile");

    Enter();
    Await("his picture", [this] {
        const auto& own = Get<PlayerProfileModel>().Profile.Value();
        return own && own->CurrentImage == AvatarImage("seedling");
    });
    ChangeReward("Settle 3 planets", {"PlayerProfile.Achievements.Reward.Deselect"});
    Await("the planet's own look", [this] { return !Get<PlayerModel>().GetSpaceObject(1)->HasAchievementSkin(); });
    Get<ModalFactory>().CloseAll();
    IPeopleWindow::Current().ShowOwnProfile();
    AwaitWord("Night Watch");
}

TEST_F(AchievementsTest, WhatIsWornShowsAlsoWhenTheProfileWasRefusedAtTheStart) {
    Server.Disturb({.Path = "player/me/userprofile", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Enter();
    Get<PlayerProfileModel>().SelectedAchievementTypeFilter = std::string("Title");
    AwaitText({"PlayerProfile.Achievements.Reward.Deselect"});
}

TEST_F(AchievementsTest, OnlyAFailureAsTheyOpenLeadsBack) {
    AwaitWord("Return from 100 expeditions");
    Await("the end of the load", [this] { return !Find<LoadedList>().IsLoading(); });
    const auto isThere = [this] { return Get<IPanelControl>().CurrentSubPanelType()->Contains(Game_Player_Profile); };
    const auto fail = [this] {
        Server.Disturb({.Path = "player/me/progress", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    };
    fail();
    Find<LoadedList>().Reload();
    AwaitText({"SERVICE_ERROR"});
    EXPECT_TRUE(isThere());
    PassTime(std::chrono::seconds(10));
    Get<IPanelControl>().GoBack();
    fail();
    IPeopleWindow::Current().ShowOwnAchievements();
    AwaitText({"SERVICE_ERROR"});
    EXPECT_FALSE(isThere());
    fail();
    TapNamed("Generic.Menu");
    AwaitText({"Drawer.Rank"});
    Press({"Drawer.Rank"});
    AwaitAnswers();
    EXPECT_TRUE(isThere());
}

/// Where only seasons give portraits, no button leads to them.
TEST_F(AchievementsTest, PortraitsAreThereWithoutAButtonOfTheirOwn) {
    AwaitAnswers();
    IPeopleWindow::Current().ShowOwnProfile();
    auto progresses = *Get<AchievementsModel>().Progresses.Value();
    for (auto& achievement : progresses) {
        for (auto& task : achievement.Tasks) {
            task.Type = task.Type == AchievementType::Avatar ? AchievementType::None : task.Type;
        }
    }
    Get<AchievementsModel>().Progresses = progresses;
    TapNamed("PlayerProfile.Avatar.Change");
    Await("no other button lit",
        [this] { return std::ranges::none_of(ShownBelow<Toggle>(Find<FilterGroup>()), &Toggle::IsOn); });
    TapTile("2-1");
    AwaitText({"PlayerProfile.Achievements.Reward.Select"});
}

TEST(TaskFaceTest, APictureTurnsBrightInSteps) {
    const std::pair<int, int> cases[] = {
        {0, 0}, {5, 20}, {10, 20}, {30, 40}, {50, 60}, {90, 100}, {95, 80}, {100, 100}};
    for (const auto& [percent, step] : cases) {
        EXPECT_EQ(TaskFace::StepOf({percent, 100}), step) << percent;
    }
    EXPECT_EQ(TaskFace::StepOf({0, 0}), 0);
}

}  // namespace
}  // namespace zorna
