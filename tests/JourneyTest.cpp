#include <algorithm>

#include "core/formatting/Markup.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "practice/game/Social.h"
#include "tests/SecondDevice.h"
#include "tests/Traveller.h"
#include "ui/inputs/fields/InputField.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;

constexpr std::int64_t kPauline = 102;
constexpr int kMetalMine = 1;

/// One player's whole way through the game.
struct JourneyTest : Traveller {
    void MakeAnAccount() {
        OpenWithHeldClock();
        AwaitScene(Scene::MainScene);
        Tap("Create an account");
        Tap("E-mail address");
        TypeHere("ravenna@example.org");
        Tap("Password");
        TypeHere("Andromeda42");
        QTest::keyClick(&Client->Window(), Qt::Key_Return);
        AwaitText({"OverviewPanel.FirstGreeting"});
        Tap("Play");
        AwaitGameScene();
    }
    void MeetTheNarrator() {
        AwaitText({"PlayerIntroduction.Greeting"});
        Tap("Continue");
        AwaitText({"PlayerIntroduction.TakeCommand"});
        Tap("Name");
        TypeHere("Rosalba");
        Tap("Take command");
        Tap("Yes");
        Tap("Show me");
        Tap("Claim");
        Tap("Continue");
        Tap("Guide me");
    }
    void BuildTheFirstMine() {
        PressWhatIsLit("tasks");
        PressWhatIsLit("way");
        PressWhatIsLit("mine");
        ChooseWhatIsLit(4, "next");
        PressWhatIsLit("plant");
        PressWhatIsLit("home");
    }
    void NameThePlanetAndChooseAClass() {
        for (const char* step : {"more", "planet", "name"}) {
            PressWhatIsLit(step);
        }
        TypeHere("Aurora");
        for (const char* step : {"rename", "menu", "classes", "class"}) {
            PressWhatIsLit(step);
        }
        ChooseClassInSight();
        AwaitRequest("PATCH player/me/characterClass");
        AwaitAnswers();
        PassTime(5s);
    }
    void TakeTheRewards() {
        TapNamed("Tutorial.ChapterOverview");
        Tap("1");
        for (const char* reward : {"Claim", "Claim", "Claim all of it"}) {
            Tap(reward);
            Tap("Continue");
        }
        TapNamed("BottomPanel.Home");
        EXPECT_EQ(OnServer([](World& world) { return world.Introduction.ClaimedChapters; }), std::set{1});
    }

    std::int64_t FleetsUnderWay() {
        return OnServer([](World& world) {
            return std::ranges::count(world.Fleets.Flights, world.Player.Id(), &practice::Flight::OwnerId);
        });
    }
    /// Sends all ships from the sheet of a planet in the galaxy, through all steps.
    void Fly(const char* owner, const char* mission) {
        Tap("Galaxy");
        Tap(owner);
        AwaitWord("Profile");
        Find<SlotOptions>().ChoosePart(0);
        Tap(mission);
        Tap("All");
        Tap("Plan the flight");
        Tap("Send fleet");
        AwaitWord(owner);
        EXPECT_EQ(FleetsUnderWay(), 1);
        ComeBackAfter(2h);
        EXPECT_EQ(FleetsUnderWay(), 0);
    }
    void MakeAFriend() {
        Tap("Pauline");
        Tap("Add buddy");
        TypeHere("Hello neighbour!");
        Tap("Send");
        AwaitText({"Buddy.Overview.Request.Success"});
        PassTime(45s);
        TapNamed("BottomPanel.Home");
        EXPECT_TRUE(OnServer([](World& world) { return world.Social.AreBuddies(world.Player.Id(), kPauline); }));
    }
    void JoinAnAlliance() {
        TapNamed("Generic.Menu");
        Tap("Alliance");
        AwaitText({"Alliance.Search.Begin"});
        TapAt([this] {
            const auto& field = Find<InputField>();
            return field.mapToScene(field.boundingRect().center()).toPoint();
        });
        TypeHere("halo");
        TapNamed("Generic.Search");
        Tap("Apply");
        AwaitText({"General.SendTo", {NameInText("Halo")}});
        TypeHere("I am new here.");
        Tap("Send");
        AwaitText({"Alliance.Application.Apply.Success"});
        PassTime(65s);
        AwaitWord("Lindqvist");
        TapNamed("BottomPanel.Home");
    }
    void AttackAndReadTheReport() {
        Server.Visit([](World& world) { world.Galaxy.Sites.at({{4, 222, 9}}).Has = {{kMetalMine, 10}}; });
        Fly("Old Tobin", "Attack");
        TapNamed("BottomPanel.Home");
        TapNamed("GameHeader.Messages");
        Tap("Fleets");
        Tap("Battle reports");
        Tap("Old Tobin @ ");
        AwaitText({"AttackerReport.Details.Log"});
        EXPECT_FALSE(Sees({"Report.Harvest"})) << "nothing was destroyed";
        TapNamed("BottomPanel.Home");
    }
    void TakeTheRewardOfAnEvent() {
        // The player has played for days by now.
        OnServer([](World& world) { return world.Events.Tritium = 300; });
        Tap("4d ");
        // The rewards open with the tier that is known by then.
        AwaitAnswers();
        Tap("Rewards");
        Tap("Battleship");
        Tap("Claim 4 × Battleship");
        AwaitWord("Tier 2: claimed");
        TapNamed("BottomPanel.Home");
    }
    void BuySomething() {
        TapNamed("Generic.Menu");
        Tap("Dide Zizara");
        Tap("10,000 DZ");
        Tap("Buy for");
        Tap("Continue");
        EXPECT_EQ(OnServer([](World& world) { return world.Player.DarkMatter(); }), 18'500);
    }
    void ChooseGerman() {
        TapNamed("Generic.Menu");
        TapNamed("GameFrame.BackToLobby");
        AwaitScene(Scene::MainScene);
        TapNamed("Generic.Settings");
        Tap("General");
        Tap("British English");
        Tap("Deutsch");
        Tap("Save");
        Tap("Yes");
        Tap("Spielen");
        AwaitGameScene();
    }
    void GoOnVacationAndComeBack() {
        TapNamed("Generic.Menu");
        Tap("Einstellungen");
        Tap("Urlaub");
        Tap("In den Urlaub gehen");
        Tap("Ja");
        AwaitText({"Settings.VacationMode.Sleep"});
        EXPECT_TRUE(OnServer([](World& world) { return world.Planets.AreAsleep; }));
        ComeBackAfter(49h);
        Tap("Urlaub beenden");
        Tap("Ja");
        AwaitText({"Settings.VacationMode.TakeYourTime"});
        EXPECT_FALSE(OnServer([](World& world) { return world.Planets.AreAsleep; }));
        TapNamed("BottomPanel.Home");
    }

    static void FindEverythingThere(SecondDevice& other) {
        other.Tap("I have an account");
        other.Tap("E-mail address");
        other.Type("ravenna@example.org");
        other.Tap("Password");
        other.Type("Andromeda42");
        other.PressReturn();
        other.Tap("Play");
        for (const char* left : {"Aurora", "18,500", "6 ships"}) {
            other.Await(left);
        }
        other.TapNamed("Generic.Menu");
        other.Await("Collector");
        other.Tap("Buddies");
        other.Await("Pauline");
        other.TapNamed("Generic.Back");
    }
    /// What the player does on one device shows on the other after its refresh.
    void PlayOnBothAtOnce(SecondDevice& other) {
        other.Tap("Resources");
        other.Tap("Upgrade");
        other.Await("For level 3");
        PassTime(61s);
        AwaitAtRest("12.800 km (5/163)");

        TapNamed("HomeWorld.More");
        Tap("Planet verwalten");
        Tap("Name");
        TypeHere("Borealis");
        // The other device has ordered something since, so the player has to say again that he wants this.
        Tap("Umbenennen");
        AwaitRequest("GET token");
        AwaitAnswers();
        Tap("Umbenennen");
        AwaitRequest("PATCH player/me/spaceObject/current");
        AwaitAtRest("Borealis");
        other.Advance(61s);
        other.Await("Borealis");
    }
};

TEST_F(JourneyTest, LeadsFromTheFirstMinuteToASecondDevice) {
    MakeAnAccount();
    MeetTheNarrator();
    BuildTheFirstMine();
    NameThePlanetAndChooseAClass();
    TakeTheRewards();
    Fly("Pauline", "Transport");
    MakeAFriend();
    JoinAnAlliance();
    AttackAndReadTheReport();
    TakeTheRewardOfAnEvent();
    BuySomething();
    ChooseGerman();
    GoOnVacationAndComeBack();

    SecondDevice other(*this);
    FindEverythingThere(other);
    Server.ForgetRequests();
    PlayOnBothAtOnce(other);
    EXPECT_THAT(Sent(), testing::Not(testing::Contains("PATCH player/me/settings")))
        << "each device tells its language once";
    EXPECT_EQ(OnServer([](World& world) { return world.CurrentPlanet().Level(kMetalMine); }), 2);
}

}  // namespace
}  // namespace zorna
