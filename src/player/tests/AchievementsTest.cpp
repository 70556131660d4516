#include "account/tests/GameAccountTest.h"
#include "core/json/Json.h"
#include "player/controllers/AchievementController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/Starred.h"
#include "player/records/Achievements.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::Field;

TEST(AchievementMapperTest, TiersStandInOrderWithWhatTheyGive) {
    const auto read = FromJson<std::vector<ProgressDto>>(R"([
        {"Id": 7, "Season": 3, "SeasonName": "Dust", "Tiers": [
            {"id": "t2", "title": "B", "rewardType": "rewardTitle", "taskId": "t2", "reward": "Nova", "unlockedTime": 5},
            {"id": "t10", "title": "C", "rewardType": "rewardShip", "progress": {"current": 5, "total": 9, "unit": "duration"}},
            {"id": "t1", "title": "A", "rewardType": "rewardAvatar", "reward": "a.webm", "isAnimated": true}]},
        {"id": 3, "tiers": null}])");
    ASSERT_TRUE(read);
    const auto all = AchievementMapper::MapToModel(*read);
    EXPECT_THAT(all, ElementsAre(Field(&Achievements::Achievement::Id, 3), Field(&Achievements::Achievement::Id, 7)));
    const auto& tasks = all[1].Tasks;
    using T = Achievements::Task;
    ASSERT_THAT(tasks, ElementsAre(Field(&T::Id, "t1"), Field(&T::Id, "t10"), Field(&T::Id, "t2")));
    EXPECT_EQ(*tasks[0].Reward->GetImage(), AvatarImage("a", true));
    EXPECT_EQ(tasks[1].Reward, std::nullopt);
    EXPECT_EQ(tasks[1].Progress, (Progress{5, 9, Progress::Units::TimeSeconds}));
    EXPECT_EQ(tasks[2].Type, AchievementType::Season);
    EXPECT_EQ(*tasks[2].Reward->GetTitle(), (Title{"t2", "Nova"}));
    EXPECT_TRUE(tasks[2].IsUnlocked);
}

TEST(AchievementsModelTest, WhatOneAnswerTellsAsAchievedStaysSo) {
    const Achievements::Task locked{.Id = "7-1"};
    const Achievements::Task achieved{.Id = "7-1", .IsUnlocked = true};
    for (const auto& [before, now] : {std::pair(locked, achieved), {achieved, locked}}) {
        AchievementsModel model;
        model.Progresses = std::vector{Achievements::Achievement{7, {before}}};
        model.Titles = std::vector{now};
        EXPECT_TRUE(model.FindTask("7-1")->IsUnlocked);
    }
}

struct AchievementControllerTest : GameAccountTest {
    MemoryPreferences Device;
    Starred Stars{Device};
    AchievementsModel Model;
    AchievementController Controller{Tokens, Api, Model, Stars};
};

TEST_F(AchievementControllerTest, EachKindIsBroughtWithoutForgettingTheOthers) {
    Collect(Controller.UpdateAchievements(AchievementRewardType::Title));
    Collect(Controller.UpdateAchievements(AchievementRewardType::Planet));
    EXPECT_EQ(Server.Requests().back().Parameters.at("type"), "rewardPlanetSkin");
    EXPECT_FALSE(Model.UnlockedTitles().empty());
    EXPECT_FALSE(Model.Planets->value().empty());
    Server.Disturb({.Path = "player/me/achievements", .Status = 423});
    EXPECT_FALSE(Result(Controller.UpdateAchievements(AchievementRewardType::None)).IsSuccess());
    EXPECT_FALSE(Model.Avatars->has_value());
}

TEST_F(AchievementControllerTest, StarsOfTasksThatAreGoneMakeRoom) {
    EXPECT_TRUE(Controller.ToggleStarred("gone", true));
    EXPECT_TRUE(Controller.ToggleStarred("1-1", true));
    EXPECT_FALSE(Controller.ToggleStarred("2-1", true)) << "nobody knows yet which tasks there are";
    Collect(Controller.UpdateProgress());
    EXPECT_TRUE(Controller.ToggleStarred("2-1", true));
    EXPECT_FALSE(Controller.ToggleStarred("3-1", true));
    EXPECT_EQ(Starred(Device).Slots().Value(), (Starred::Ids{"2-1", "1-1"}));
    Controller.ToggleStarred("2-1", false);
    EXPECT_EQ(Starred(Device).Slots().Value(), (Starred::Ids{"", "1-1"}));
}

}  // namespace
}  // namespace zorna
