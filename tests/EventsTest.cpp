#include <QTest>

#include "api/staticdata/StaticData.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/Shop.h"
#include "core/enums/panels/EventsPanels.h"
#include "core/signals/SignalBus.h"
#include "core/time/ServerDateTime.h"
#include "events/controllers/EventsController.h"
#include "events/models/ArtifactShopEventModel.h"
#include "events/models/EventsModel.h"
#include "events/screens/RewardsPanel.h"
#include "events/screens/bubbles/EventBubbles.h"
#include "events/screens/recurring/RecurringRewardsPanel.h"
#include "practice/tests/TimeLapse.h"
#include "tests/ClientTest.h"
#include "ui/cells/numbers/RewardFace.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;

struct EventsTest : ClientTest {
    void Enter() {
        OpenWithHeldClock();
        EnterGame();
        Await(
            "the event", [this] { return Get<EventsModel>().IsEventRunning(InGameEventType::RecurringRewardSystem); });
    }
};

TEST_F(EventsTest, ARewardIsClaimedOnceWhateverBecomesOfTheAnswer) {
    Enter();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_Event_Recurring_Rewards);
    Press({"Events.Rewards"});
    Find<RecurringRewardsPanel>().SelectTab("1");
    AwaitText({"Events.TierChoice", {std::int64_t{1}}});
    AwaitText({"Events.ChooseFirst"});
    constexpr const char* kClaim = "player/me/rewards/recurring/tier/{}/reward/{}/claim";
    const auto claimTwice = [this] {
        auto& button = *Find<RecurringRewardsPanel>().property("claimButton").value<WaitableButton*>();
        for (int tap = 0; tap < 2; ++tap) {
            TapAt([&] { return button.mapToScene(button.boundingRect().center()).toPoint(); });
        }
    };
    Find<RecurringRewardsPanel>().Choose(1);
    AwaitText({"Events.Claim", {"40,000", "Metal"}});
    Server.Disturb({.Method = "POST", .Path = kClaim, .Status = 409, .ErrorTypes = {"REWARD_NOT_CLAIMABLE"}});
    claimTwice();
    {
        const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); }, 500ms);
        AwaitText({"Player.Rewards.RewardNotClaimable"});
    }
    EXPECT_TRUE(Sees({"Events.TierChoice", {std::int64_t{1}}}));
    Screen::Draw(Client->Window(), "64-refused");
    Server.Disturb({.Method = "POST", .Path = kClaim, .Cut = true});
    claimTwice();
    AwaitText({"Events.TierDone", {std::int64_t{1}}});
    EXPECT_EQ(Get<EventsModel>().ClaimableRecurringRewardsCount().Value(), 1);
    Server.Visit([](World& world) {
        EXPECT_EQ(world.Events.Claimed, (std::map<std::int64_t, std::int64_t>{{1, 1}}));
        EXPECT_EQ(
            std::ranges::count_if(world.Deeds, [](const practice::Deed& deed) { return deed.What.ends_with("claim"); }),
            1);
    });
}

TEST_F(EventsTest, ARewardIsShownAsFarAsItIsKnown) {
    Enter();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_Event_Recurring_Rewards);
    Press({"Events.Rewards"});
    Find<RecurringRewardsPanel>().SelectTab("1");
    AwaitText({"Events.TierChoice", {std::int64_t{1}}});
    auto& model = Get<EventsModel>();
    RecurringRewards definition = *model.RecurringRewards().Value();
    const auto mine = std::ranges::find_if(definition.Rewards, [](const auto& each) { return each.Level > 0; });
    definition.Rewards = {{.Id = 1, .RewardType = RewardType::Unknown, .Tier = 1},
        {.Id = 2, .RewardType = RewardType::Technology, .Tier = 1, .Technology = mine->Technology},
        {.Id = 3,
            .RewardType = RewardType::Officer,
            .Tier = 1,
            .Officer = definition.Rewards[2].Officer,
            .Days = std::numeric_limits<std::int64_t>::max()},
        {.Id = 4, .RewardType = RewardType::Unknown, .Tier = 1, .SpecialReward = true}};
    model.RecurringRewardsResponse = RecurringRewardsResponse(definition);
    const QVariantList shown = Find<RecurringRewardsPanel>().property("rewards").toList();
    ASSERT_EQ(shown.size(), 3);
    const auto amountOf = [&](int index) { return shown[index].toMap()["face"].value<RewardFace>().Amount; };
    EXPECT_EQ(amountOf(1), "");
    EXPECT_NE(amountOf(2), "");
    EXPECT_EQ(Find<RecurringRewardsPanel>().property("extras").toList().size(), 1);
    // What this version does not know can be claimed, too.
    Press({"LOCA_UNKNOWN_ERROR_TITLE"});
    Press({"Tutorial.General.ClaimReward"});
    AwaitText({"Events.TierDone", {std::int64_t{1}}});
    Server.Visit([](World& world) { EXPECT_EQ(world.Events.Claimed.at(1), 1); });
    // The server may list the event after its end.
    Find<RecurringRewardsPanel>().SelectTab("2");
    AwaitText({"Events.TierChoice", {std::int64_t{2}}});
    definition.EndTime = ServerDateTime::UtcNow();
    model.RecurringRewardsResponse = RecurringRewardsResponse(definition);
    AwaitText({"Generic.EventOver"});
    EXPECT_FALSE(Sees({"Events.TierChoice", {std::int64_t{2}}}));
}

TEST_F(EventsTest, WhoLeavesTheRewardsBeforeTheyComeFindsThemLater) {
    Enter();
    StopRefreshing();
    AwaitAnswers();
    Get<EventsModel>().ActiveEventsResponse = ActiveEventsResponse(General::Error());
    const int held = Server.Disturb({.Method = "GET", .Path = "events", .Hold = true});
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Rewards);
    Await("the slow look", [this] { return Server.Waiting() == 1; });
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Server.Release(held);
    AwaitAnswers();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Rewards);
    EXPECT_FALSE(Find<RewardsPanel>().property("loading").toBool());
}

TEST_F(EventsTest, EachDayBringsItsGiftOnce) {
    Enter();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Rewards);
    AwaitText({"Events.Daily"});
    Press({"Events.Daily"});
    AwaitText({"Tutorial.General.ClaimReward"});
    // A read that fails takes nothing away.
    Server.Disturb({.Method = "GET", .Path = "player/me/rewards/onboarding", .Status = 500});
    Results(Get<EventsController>().GetOnboardingRewards());
    EXPECT_GT(Get<EventsModel>().ClaimableOnboardingRewardsCount().Value(), 0);
    // What the player has received stays known when the server cannot tell it again, or tells only what was true
    // before.
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/rewards/onboarding", .Hold = true});
    Get<EventsController>().GetOnboardingRewards();
    Await("the slow look", [this] { return Server.Waiting() == 1; });
    Server.Disturb({.Method = "GET", .Path = "player/me/rewards/onboarding", .Status = 500});
    Press({"Tutorial.General.ClaimReward"});
    AwaitText({"General.Claimed"});
    Server.Release(held);
    AwaitAnswers();
    EXPECT_TRUE(Sees({"General.Claimed"}));
    Server.Visit([](World& world) { EXPECT_EQ(world.Events.OnboardingDays, 1); });
}

TEST(RecurringRewardsTest, EachTaskSaysWhatItAsksFor) {
    using enum RecurringTaskType;
    const auto mine = std::make_shared<const Static::Technology>(Static::Technology{.Id = 1});
    const std::pair<RecurringRewardsTask, const char*> tasks[] = {
        {{.Type = StartProductionShip, .Amount = 10}, "LOCA_TASK_START_PROD_SHIP"},
        {{.Type = SendFleet, .Amount = 2, .ResourceType = ResourceType::Metal}, "LOCA_TASK_SEND_FLEET"},
        {{.Type = StartConstruction, .Technology = mine, .Level = 5}, "LOCA_TASK_START_CONSTRUCTION_WITH_ID"},
        {{.Type = CollectDebrisField, .Amount = 500, .ResourceType = ResourceType::Metal},
            "LOCA_TASK_COLLECT_DEBRIS_WITH_ID"},
        {{.Type = FinishHoldMission, .Amount = 5400, .IsDuration = true}, "LOCA_TASK_FINISH_HOLD_DURATION"},
        {{.Type = SpyTarget, .Amount = 3}, "LOCA_TASK_ESPIONAGE_TARGET_AMOUNT"},
        {{.Type = VisitGalaxy}, "LOCA_TASK_VISIT_GALAXY"},
        {{.Type = Unknown, .Amount = 3}, "Events.UnknownTask"},
    };
    for (const auto& [task, key] : tasks) {
        EXPECT_EQ(task.Description().Key, key);
    }
}

TEST_F(EventsTest, AnEventThatEndsSaysSoAndAsksOnce) {
    Server.Visit([](World& world) {
        world.Events.End = world.Now() + 90s;
        world.Events.Tritium = 0;
    });
    Enter();
    auto& panels = Get<IPanelControl>();
    panels.GoTo(Game_Event_Recurring_Rewards);
    AwaitText({"Events.EndsIn"});
    Press({"Events.Rewards"});
    AwaitText({"Events.TierChoice", {std::int64_t{1}}});
    AwaitAnswers();
    Sent();
    Server.Visit([](World& world) { world.Events.End = world.Now(); });
    while (Get<EventsModel>().IsEventRunning(InGameEventType::RecurringRewardSystem)) {
        Time.Advance(4s);
        AwaitAnswers();
    }
    Await("the word", [this] { return Sees({"Generic.EventOverWithName", {"Universe rewards"}}); });
    EXPECT_THAT(Sent(), testing::Contains("GET events").Times(1));
    EXPECT_TRUE(panels.CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld));
}

TEST_F(EventsTest, ABubbleGoesWhenItsEventEndsAndOneOfAnEndedEventStays) {
    Enter();
    StopRefreshing();
    auto& model = Get<EventsModel>();
    const auto bubbles = [this] { return Find<EventBubbles>().property("events").toList().size(); };
    RecurringRewards definition = *model.RecurringRewards().Value();
    definition.EndTime = ServerDateTime::UtcNow() + 10s;
    model.RecurringRewardsResponse = RecurringRewardsResponse(definition);
    EXPECT_EQ(bubbles(), 1);
    const auto listed = model.ActiveEventsResponse.Value();
    // The last look at the events has failed.
    model.ActiveEventsResponse = ActiveEventsResponse(General::Error());
    Time.Advance(10s);
    EXPECT_EQ(bubbles(), 0);
    AwaitText({"Generic.EventOverWithName", {"Universe rewards"}});
    // The server still lists the event for a player who comes now.
    model.ActiveEventsResponse = ActiveEventsResponse(ActiveEvents());
    model.ActiveEventsResponse = listed;
    EXPECT_EQ(bubbles(), 1);
}

TEST_F(EventsTest, ArtifactsBuyOneRewardATierAndOnlyWhileTheEventRuns) {
    Enter();
    StopRefreshing();
    auto& panels = Get<IPanelControl>();
    panels.GoTo(Game_Event_Artifact_Shop);
    Await("the way home",
        [&] { return !Get<PanelConfiguration>().GetRegisteredPanel(Game_Event_Artifact_Shop)->isVisible(); });

    const auto& items = Get<StaticData>().Items.Value();
    using enum ArtifactShop::Progress::ProgressState;
    auto& shop = const_cast<ArtifactShopEventModel&>(Get<ArtifactShopEventModel>());
    // The sample of the event never takes the place of what is known.
    for (int look = 0; look < 2; ++look) {
        Result(Get<EventsController>().GetArtifactEvent());
        EXPECT_EQ(shop.Tiers()->size(), 5U);
        EXPECT_EQ(shop.ActiveTier()->value().Id, 30);
        EXPECT_EQ(shop.ArtifactsAmount()->Current, 799);
    }
    shop.Assign(ArtifactShop::Definition{.MaxArtifacts = 420,
        .Tiers = {
            {10, 1, {{101, 10, 240, items[0]}, {102, 10, 400, items[1]}}, ArtifactShop::Reward{100, 10, 0, items[3]}},
            {20, 2, {{201, 20, 60, items[2]}}, {}}}});
    shop.Assign(ArtifactShop::State{.Artifacts = 318, .Progress = {{10, Active}, {20, Locked}}});
    Get<EventsModel>().ActiveEventsResponse = ActiveEventsResponse(ActiveEvents{InGameEventType::ArtifactEvent});
    StandStill();
    panels.GoTo(Game_Event_Artifact_Shop);
    AwaitText({"Event.ArtifactShop.Tier.ButtonText", {std::int64_t{1}}});
    Press({"Event.ArtifactShop.Header"});
    AwaitText({"Event.ArtifactShop.About"});
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    Screen::Draw(Client->Window(), "61-fair");
    // The extra reward says what it is, but cannot be bought.
    Tap(items[3]->Name);
    AwaitWord(items[3]->StaticDescription);
    Screen::Draw(Client->Window(), "61-extra");
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    Tap("240");
    AwaitText({"Event.ArtifactShop.Closes", {std::int64_t{1}}});
    Screen::Draw(Client->Window(), "62-reward");
    Press({"Event.ArtifactShop.Reward.Buy"});
    AwaitText({"Event.ArtifactShop.Tier.ButtonText", {std::int64_t{2}}});
    Screen::Draw(Client->Window(), "63-next-tier");
    EXPECT_EQ(shop.ArtifactsAmount()->Current, 78);
    EXPECT_EQ(shop.FindProgress(10)->ClaimedReward, items[0]);
}

}  // namespace
}  // namespace zorna
