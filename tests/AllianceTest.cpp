#include <QTest>
#include <algorithm>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/AllianceActions.h"
#include "alliance/screens/overview/AllianceOverview.h"
#include "core/enums/App.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/formatting/Markup.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "practice/game/alliance/Permissions.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/choices/dropdowns/DropdownPanel.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/links/WrittenText.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using testing::Contains;
using testing::ElementsAre;

constexpr const char* kNova = "nova@example.org";
constexpr const char* kCastor = "castor@example.org";

struct AllianceTest : ClientTest {
    void Enter(const char* player = kNova) {
        OpenWithHeldClock();
        EnterGame(player);
        StopRefreshing();
        Get<IPanelControl>().GoTo(Game_Alliance);
    }
    /// The names of the pages behind the headline.
    std::vector<std::string> Pages() {
        std::vector<std::string> pages;
        for (const DropdownOption& option :
            Find<DropdownPanel>().property("dropdown").value<Dropdown*>()->GetOptionData()) {
            pages.push_back(option.Text);
        }
        return pages;
    }
    void Turn(const std::string& from, const std::string& to) {
        Tap(from);
        Tap(to);
    }
    void Write(const std::string& field, const QString& text) {
        Tap(field);
        Screen::Type(Client->Window(), text);
    }
    std::vector<std::string> Typed() {
        std::vector<std::string> texts;
        for (const InputField* field : ShownBelow<InputField>(*Client->Window().contentItem())) {
            texts.push_back(field->Text().toStdString());
        }
        return texts;
    }
    void AwaitClosed() {
        Await(
            "the window to close", [this] { return ShownBelow<ModalWindow>(*Client->Window().contentItem()).empty(); });
    }
    /// Saves and waits until the dialog has gone, as a busy button shows no word.
    void Save() {
        Tap("Save");
        AwaitClosed();
    }
    void AwaitHome() {
        Await("the home world", [this] {
            return Get<IPanelControl>().CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        });
    }
};

TEST_F(AllianceTest, IsFoundedJoinedHandedOverAndLeftByTaps) {
    Server.Visit([](World& world) { world.Player.Record["alliance"] = nullptr; });
    Enter();
    Turn("Search", "New alliance");
    Write("Name", "Nova Concord");
    Write("Tag", "CONC");
    Tap("Found the alliance");
    AwaitWord("Founder");

    Enter(kCastor);
    Find<InputField>().Activate();
    Screen::Type(Client->Window(), "concord");
    TapNamed("Generic.Search");
    Tap("Apply");
    AwaitText({"General.SendTo", {NameInText("Nova Concord")}});
    Screen::Type(Client->Window(), "May I join?");
    Tap("Send");
    AwaitText({"Alliance.Application.Apply.Success"});
    EXPECT_FALSE(Sees({"Search.Apply"}));

    Enter();
    AwaitWord("Founder");
    Await("the application", [this] { return Pages().size() == 5; });
    Turn("Overview", "Applications");
    AwaitWord("May I join?");
    Tap("Accept");
    Await("the new member", [this] { return Get<AllianceModel>().Members->value().Success().size() == 2; });
    Turn("Overview", "Management");
    Tap("Ranks");
    Tap("New rank");
    Write("Name of the rank", "Our  herald");
    Tap("Write to all");
    Tap("Right hand");
    Save();
    AwaitWord("Our herald");
    Turn("Management", "Overview");
    Tap("Newcomer");
    Tap("Our herald");
    Save();
    AwaitWord("Our herald");

    Enter(kCastor);
    AwaitWord("Our herald");
    Await("the pages", [this] { return Pages() == std::vector<std::string>{"Overview", "Write to all"}; });

    Enter();
    AwaitWord("Founder");
    EXPECT_FALSE(Sees({"Alliance.Leave"}));
    Turn("Overview", "Management");
    Tap("Hand over");
    Tap("Castor Vega");
    Tap("Save");
    AwaitHome();
    Get<IPanelControl>().GoTo(Game_Alliance);
    Tap("Leave the alliance");
    Await("the question", [this] {
        return testing::Value(Screen::TextsInSight(Client->Window()),
            Contains(testing::StartsWith("Leave " + NameInText("Nova Concord"))));
    });
    Tap("Yes");
    AwaitHome();
    Server.Visit([](World& world) {
        EXPECT_TRUE(world.Player.Record.at("alliance").is_null());
        const auto alliance = practice::AllianceIdOf(world, practice::kStranger);
        EXPECT_EQ(practice::HouseOf(world, alliance).Of(practice::kStranger).Flag, "Founder");
    });
}

TEST_F(AllianceTest, AnApplicationLeadsOnUntilItIsDecided) {
    std::int64_t other = 0;
    Server.Visit([&](World& world) {
        practice::MoveTo(world, practice::kFirstPlayer, 0);
        world.Alliances.LeftUntil.clear();
        other = std::ranges::find_if(world.Galaxy.Alliances, [](const auto& each) { return each.Id != 7; })->Id;
    });
    Enter();
    AwaitText({"Alliance.SubPanel.Create"});
    const auto apply = [&] {
        EXPECT_TRUE(Result(Get<AllianceController>().ApplyToAlliance(other, "May I join?")).IsSuccess());
    };
    apply();
    AwaitText({"Alliance.SubPanel.PendingApplication"});
    Press({"Alliance.SubPanel.PendingApplication"});
    AwaitText({"Alliance.Pending.Title"});
    Server.Visit([](World& world) {
        world.Alliances.Applications.clear();
        world.Player.Record.erase("allianceApplication");
    });
    Press({"Alliance.Pending.Withdraw"});
    Await("the way to another alliance",
        [this] { return Pages() == std::vector<std::string>{"Search", "New alliance"}; });

    apply();
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Server.Visit([&](World& world) { practice::MoveTo(world, practice::kFirstPlayer, other); });
    Get<IPanelControl>().GoTo(Game_Alliance);
    AwaitText({"Alliance.SubPanel.Overview"});
}

TEST_F(AllianceTest, TheLastApplicationUnfoldsWithItsAnswersInSight) {
    Server.Visit([](World& world) {
        world.Alliances.Applications.clear();
        for (int i = 1; i <= 20; ++i) {
            world.Alliances.Applications.push_back({.Id = 100 + i,
                .PlayerId = practice::kStranger,
                .AllianceId = 7,
                .Text = "Number " + std::to_string(i),
                .Time = world.Now() - i * 1h});
        }
    });
    Enter();
    Await("the applications", [this] { return std::ranges::count(Pages(), "Applications") == 1; });
    Turn("Overview", "Applications");
    AwaitWord("Accept");
    LoadedList& list = Find<LoadedList>();
    list.SetNormalizedPosition(0, 1);
    Screen::AwaitFrame(Client->Window());
    Tap("Number 20");
    Await("the answers", [&] {
        return Sees({"Alliance.Applications.Accept"}) &&
               list.contains(list.mapFromScene(Screen::Find(Client->Window(), "Accept")));
    });
}

TEST_F(AllianceTest, WhoLeavesWhileThePlayerLooksIsCountedNoMore) {
    Enter();
    AwaitWord("24");
    Server.Visit([](World& world) { practice::MoveTo(world, practice::MembersOf(world, 7).at(1), 0); });
    Time.Advance(60s);
    AwaitWord("23");
}

TEST_F(AllianceTest, AUniverseWithoutClassesOffersNone) {
    Server.Visit([](World& world) {
        world.Alliances.Houses.at(7).Rank(3).Permissions = practice::AllPermissions();
        world.StaticData.Settings["features"]["allianceClass"] = false;
        world.StaticData.Settings["features"]["characterClass"] = false;
    });
    Enter();
    Await("the pages", [this] {
        return Pages() == std::vector<std::string>{"Overview", "Applications", "Write to all", "Management"};
    });
    Turn("Overview", "Management");
    Tap("Ranks");
    Tap("New rank");
    AwaitText({GetLocaKey(RankResult::Options::ManageAlliance)});
    EXPECT_FALSE(Sees({GetLocaKey(RankResult::Options::ClassSelection)}));
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    TapNamed("Generic.Menu");
    AwaitText({"Drawer.Arrange"});
    EXPECT_FALSE(Sees({GetLocaKey(Get<PlayerModel>().ClassType().Value())}));
}

TEST_F(AllianceTest, ARankOpensThePagesThatItAllowsAlsoWhileOneStandsOpen) {
    const std::vector<std::pair<std::vector<std::string>, std::vector<std::string>>> cases{
        {practice::AllPermissions(), {"Overview", "Applications", "Write to all", "Classes", "Management"}},
        {{"seeApplications", "classSelection"}, {"Overview", "Applications", "Classes"}},
        {{"manageAlliance"}, {"Overview", "Management"}},
        {{"seeMemberList", "kickMember"}, {"Overview"}},
        {{}, {"Overview"}},
    };
    Enter();
    for (const auto& [permissions, pages] : cases) {
        Server.Visit([&](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = permissions; });
        Result(Get<AllianceController>().UpdatePlayerRank());
        Await("the pages", [&] { return Pages() == pages; });
        const bool seesMembers = std::ranges::count(permissions, "seeMemberList") > 0;
        Await("the members", [&] { return Find<AllianceOverview>().property("hasMembers").toBool() == seesMembers; });
    }
    const auto allow = [this](std::vector<std::string> permissions) {
        Server.Visit([&](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = permissions; });
        Result(Get<AllianceController>().UpdatePlayerRank());
    };
    allow({"seeApplications"});
    const std::vector<std::string> withApplications{"Overview", "Applications"};
    Await("the applications", [&] { return Pages() == withApplications; });
    Server.Disturb({.Path = "player/me/alliance/applications", .Status = 500});
    Result(Get<AllianceController>().UpdateApplications());
    EXPECT_EQ(Pages(), withApplications) << "A refresh that fails takes no page away.";

    Server.Visit([&](World& world) {
        world.Alliances.Houses.at(7).Rank(3).Permissions = {"manageAlliance"};
        world.Alliances.Houses.at(7).About["internalText"] = "Tonight\r\nat nine";
    });
    Result(Get<AllianceController>().UpdatePlayerRank());
    Result(Get<AllianceController>().UpdateInformation());
    Turn("Overview", "Management");
    AwaitText({"Alliance.Management.Open"});
    Server.Visit([&](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = {}; });
    // The server's refusal tells the client that the rank is another one now.
    Tap("Texts");
    Await("the text", [this] { return Typed().front() == "Tonight\nat nine"; });
    EXPECT_FALSE(Sees({"General.Save"})) << "line ends of another device";
    Find<InputField>().Activate();
    Screen::Type(Client->Window(), "Hello. ");
    Tap("Save");
    AwaitText({"Alliance.SubPanel.Overview"});
    EXPECT_THAT(Pages(), ElementsAre("Overview"));

    allow({"manageAlliance"});
    Await("the leader's page", [this] { return Pages().size() == 2; });
    EXPECT_TRUE(Result(Get<AllianceController>().DeleteAllianceRank(3)).IsSuccess());
    EXPECT_THAT(Pages(), ElementsAre("Overview")) << "His own rank is gone.";

    Server.Visit([](World& world) { practice::MoveTo(world, practice::kFirstPlayer, 0); });
    Result(Get<AllianceController>().UpdatePlayerRank());
    Await("the way to another alliance",
        [this] { return Pages() == std::vector<std::string>{"Search", "New alliance"}; });
}

TEST_F(AllianceTest, APageThatCannotBeLoadedLeadsBackAndARefreshThatFailsDoesNot) {
    Enter();
    AwaitWord("Founder");
    Await("all of it", [this] { return !Find<LoadedList>().IsLoading(); });
    const auto fail = [this] {
        Server.Disturb({.Path = "player/me/alliance", .Status = 409, .ErrorTypes = {"PLAYER_NOT_IN_ALLIANCE"}});
    };
    fail();
    Find<LoadedList>().Reload();
    AwaitText({"Error.Alliance.Rank.PlayerNotInAlliance"});
    Time.Advance(2s);
    EXPECT_TRUE(Get<IPanelControl>().CurrentSubPanelType()->Contains(Game_Alliance));
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    // Without his rank the player still sees his alliance.
    Server.Disturb({.Path = "player/me/allianceRank", .Status = 423});
    Get<IPanelControl>().GoTo(Game_Alliance);
    Await("all of it", [this] { return !Find<LoadedList>().IsLoading(); });
    Time.Advance(2s);
    EXPECT_TRUE(Get<IPanelControl>().CurrentSubPanelType()->Contains(Game_Alliance));
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    fail();
    Get<IPanelControl>().GoTo(Game_Alliance);
    AwaitText({"Error.Alliance.Rank.PlayerNotInAlliance"});
    AwaitHome();
}

TEST_F(AllianceTest, WhatWasRefusedSaysWhy) {
    const auto refuse = [this](const char* path, const char* reason) {
        Server.Disturb({.Path = path, .Status = 409, .ErrorTypes = {reason}});
    };
    Server.Visit([](World& world) { world.Player.Record["alliance"] = nullptr; });
    Enter();
    Turn("Search", "New alliance");
    Write("Name", "Pyre");
    Write("Tag", "PYR2");
    refuse("alliances", "ALLIANCE_WITH_NAME_EXISTS");
    Tap("Found the alliance");
    AwaitText({"LOCA_ALLY_ERROR_INVALID_TAG_OR_NAME"});
    EXPECT_THAT(Typed(), ElementsAre("Pyre", "PYR2"));

    Server.Visit([](World& world) { practice::MoveTo(world, practice::kFirstPlayer, 7); });
    Result(Get<PlayerController>().UpdatePlayer());
    AwaitWord("Founder");
    Get<AllianceActions>().Kick(Get<AllianceModel>().Members->value().Success().front());
    Screen::Type(Client->Window(), "Too quiet");
    refuse("player/me/alliance/member/{}/kick", "ALLIANCE_FOUNDER_NOT_KICKABLE");
    Tap("Send");
    AwaitText({"Error.Alliance.Member.AllianceFounderNotKickable"});
    AwaitClosed();

    Turn("Overview", "Management");
    Write("Address of the logo", "https://light.example.org/logo.png");
    refuse("player/me/alliance", "ALLIANCE_NAME_CHANGE_COOLDOWN");
    Tap("Save");
    AwaitText({"Alliance.Error.AllianceNameTagChangeOnCooldown"});
    EXPECT_THAT(Typed(), Contains("https://light.example.org/logo.png"));

    // Who is no member any more does not stay in the management.
    Server.Visit([](World& world) { practice::MoveTo(world, practice::kFirstPlayer, 0); });
    Tap("Save");
    Await("the way to another alliance",
        [this] { return Pages() == std::vector<std::string>{"Search", "New alliance"}; });
}

TEST_F(AllianceTest, TwoLeadersDoNotWipeEachOthersTexts) {
    const auto text = [this] {
        std::string text;
        Server.Visit([&](World& world) { text = world.Alliances.Houses.at(7).About["internalText"]; });
        return text;
    };
    const auto writeThere = [this](const char* text) {
        Server.Visit([&](World& world) { world.Alliances.Houses.at(7).About["internalText"] = text; });
    };
    const auto writeHere = [this] {
        Find<InputField>().Activate();
        Screen::Type(Client->Window(), "Tonight. ");
    };
    Enter();
    AwaitWord("Founder");
    Turn("Overview", "Management");
    Tap("Texts");
    writeHere();
    writeThere("Tomorrow");
    Tap("Save");
    AwaitText({"Draft.DiscardOwn"});
    Press({"Draft.DiscardOwn"});
    Await("the other's text", [this] { return Typed().front() == "Tomorrow"; });
    EXPECT_EQ(text(), "Tomorrow");

    writeHere();
    writeThere("Never");
    // Without a look at the other's text nothing is sent.
    Server.Disturb({.Method = "GET", .Path = "player/me/alliance", .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}});
    Tap("Save");
    AwaitText({"SERVICE_ERROR"});
    EXPECT_EQ(text(), "Never");
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/alliance", .Hold = true});
    Tap("Save");
    Await("the look", [this] { return Server.Waiting() > 0; });
    writeHere();
    const std::string own = Typed().front();
    Server.Release(held);
    AwaitText({"Draft.SaveOwn"});
    // The question is only about the text that it shows.
    writeThere("Or tomorrow");
    Result(Get<AllianceController>().UpdateInformation());
    Press({"Draft.SaveOwn"});
    Await("the next question", [this] {
        return testing::Value(Screen::TextsInSight(Client->Window()), Contains(testing::HasSubstr("Or tomorrow")));
    });
    Press({"Draft.SaveOwn"});
    Await("the own text", [&] { return text() == own; });
    Await("the end", [this] { return !Sees({"General.Save"}); });

    // A server may store a text without the blanks around it, and with line ends of its own.
    writeThere((own + "\r\n").c_str());
    writeHere();
    Tap("Save");
    Await("the end", [this] { return !Sees({"General.Save"}); });
}

TEST_F(AllianceTest, WhatIsWrittenOutlivesTheSession) {
    const auto open = [this] {
        AwaitWord("Founder");
        Turn("Overview", "Management");
        Tap("Texts");
    };
    const auto kick = [this]() -> GenericInputTextModal& {
        Get<AllianceActions>().Kick(Get<AllianceModel>().Members->value().Success().back());
        return Find<GenericInputTextModal>();
    };
    Enter();
    open();
    Find<InputField>().Activate();
    Screen::Type(Client->Window(), "Tonight at nine");
    const std::string written = Typed().front();
    kick();
    Screen::Type(Client->Window(), "Too quiet");

    Server.EndGameSessions();
    Get<PlayerController>().UpdatePlayer();
    AwaitText({"InvalidSessionModal.Message"});
    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
    AwaitText({"OverviewPanel.SelectUniverse"});
    Play();
    AwaitGame();
    StandStill();
    Get<IPanelControl>().GoTo(Game_Alliance);
    open();
    Await("the text", [&] { return Typed().front() == written; });
    EXPECT_TRUE(Sees({"General.Save"}));
    EXPECT_EQ(kick().Text(), "Too quiet");
    Tap("Cancel");
    EXPECT_EQ(kick().Text(), "") << "given up";
    Tap("Cancel");
    Tap("Cancel");
    Tap("Ranks");
    Tap("Texts");
    Tap("News for members");
    Await("the closed text", [&] { return !Typed().empty() && Typed().front() == written; });
    Tap("Cancel");
    Turn("Management", "Overview");
    open();
    Tap("News for members");
    Await("the alliance's own text", [&] { return !Typed().empty() && Typed().front() != written; });
}

TEST_F(AllianceTest, ANewRankTakesNoRightsFromOrToAnOlderOne) {
    Enter();
    AwaitWord("Founder");
    const auto navigators = [this] {
        std::vector<std::vector<std::string>> rights;
        Server.Visit([&](World& world) {
            for (const practice::AllianceRank& rank : world.Alliances.Houses.at(7).Ranks) {
                if (rank.Name == "Navigator") {
                    rights.push_back(rank.Permissions);
                }
            }
        });
        return rights;
    };
    const auto before = navigators();
    Server.Disturb({.Path = "player/me/alliance/ranks", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Result(Get<AllianceController>().UpdateRanks());
    Turn("Overview", "Management");
    Tap("Ranks");
    Tap("New rank");
    Write("Name of the rank", "Navigator");
    Tap("Expel members");
    Save();
    EXPECT_THAT(navigators(), ElementsAre(before.at(0), ElementsAre("kickMember")));

    // A rank that was made is not made again because its rights were refused.
    Tap("New rank");
    Write("Name of the rank", "Navigator");
    Tap("Expel members");
    Server.Disturb({.Method = "PATCH", .Status = 409, .ErrorTypes = {"PLAYER_NOT_IN_ALLIANCE"}});
    Save();
    AwaitText({"Error.Alliance.Rank.PlayerNotInAlliance"});
    EXPECT_EQ(navigators().size(), 3U);
}

TEST_F(AllianceTest, WhoRenamesARankGivesNoRightsBack) {
    Enter();
    AwaitWord("Founder");
    Turn("Overview", "Management");
    Tap("Ranks");
    Tap("Navigator");
    Write("Name of the rank", "Pilot");
    Server.Visit([](World& world) { world.Alliances.Houses.at(7).Rank(4).Permissions = {"kickMember"}; });
    Result(Get<AllianceController>().UpdateRanks());
    Tap("Save");
    Await("the new name", [this] { return GetName(Get<AllianceModel>().Ranks().Value(), 4).ends_with("Pilot"); });
    Server.Visit(
        [](World& world) { EXPECT_THAT(world.Alliances.Houses.at(7).Rank(4).Permissions, ElementsAre("kickMember")); });
}

TEST_F(AllianceTest, WhatLeadersWriteReachesItsReadersWhole) {
    QString news = "It's on: ";
    while (news.size() < 4500) {
        news += "Сегодня в девять. ";
    }
    Server.Visit([&](World& world) {
        world.Alliances.Houses.at(7).About["internalText"] = news.toStdString();
        world.Alliances.Houses.at(7).Rank(4).Name = "R&D <b>";
    });
    Enter();
    AwaitWord("Founder");
    Find<LoadedList>().SetNormalizedPosition(0.9, 1);
    Screen::Draw(Client->Window(), "members");
    const int head = Screen::Find(Client->Window(), "News for members").y();
    Tap("News for members");
    Await("the news", [this] { return !ShownBelow<WrittenText>(*Client->Window().contentItem()).empty(); });
    Screen::Draw(Client->Window(), "news");
    // A list that makes rows on its way puts itself on a whole point.
    EXPECT_NEAR(Screen::Find(Client->Window(), "News for members").y(), head, 1) << "It begins where the player looks.";
    EXPECT_EQ(Find<WrittenText>().property("pieces").toStringList().join(""), news);
    Turn("Overview", "Write to all");
    Tap("Choose who sees it");
    Tap("Rank R&D <b>");
    QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    Write("Message", "Tonight at nine");
    Server.Disturb({.Path = "player/me/alliance/ranks", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Result(Get<AllianceController>().UpdateRanks());
    Server.ForgetRequests();
    Tap("Send");
    AwaitText({"Alliance.Communication.Broadcast.Success"});
    const auto requests = Server.Requests();
    const auto sent = std::ranges::find(requests, "player/me/alliance/messages", &practice::HttpRequest::Path);
    ASSERT_NE(sent, requests.end());
    EXPECT_EQ(practice::Json::parse(sent->Body).at("to").size(), 1U);
    EXPECT_EQ(practice::Json::parse(sent->Body).at("to")[0].at("rankId"), 4);

    Turn("Overview", "Management");
    Tap("Texts");
    EXPECT_THAT(Typed(), Contains(news.toStdString())) << "Saving another word changes nothing else.";
}

TEST_F(AllianceTest, TwoHundredMembersStayInTheirPlacesAndLeadOn) {
    Server.Visit([](World& world) {
        for (const std::int64_t stranger : practice::MembersOf(world, 0)) {
            if (practice::MembersOf(world, 7).size() < 200) {
                practice::MoveTo(world, stranger, 7);
            }
        }
    });
    Enter();
    AwaitWord("Founder");
    Await("all of them", [this] { return Get<AllianceModel>().Members->value().Success().size() == 200; });
    EXPECT_EQ(std::ranges::count(Sent(), "GET player/me/alliance/members"), 1);
    Tap("Marchetti");
    const auto hasProfile = [this] { return !ShownBelow<ModalWindow>(*Client->Window().contentItem()).empty(); };
    Await("his profile", hasProfile);
    Get<IPanelControl>().GoBack();
    Await("the members", [&] { return !hasProfile(); });
    const auto open = [this] {
        auto& list = Find<LoadedList>();
        list.SetNormalizedPosition(0.5, 1);
        Screen::Draw(Client->Window(), "members");
        const auto rows = ShownBelow<SlideRow>(*Client->Window().contentItem());
        EXPECT_LT(rows.size(), 40U);
        // The list also has rows above and below what is in sight, in any order, where no tap meets them.
        const QPointF middle = list.mapToScene(list.boundingRect().center());
        SlideRow* const row = *std::ranges::find_if(
            rows, [&](const SlideRow* each) { return each->contains(each->mapFromScene(middle)); });
        row->SetOpen(true);
        Await("its rest", [row] { return row->Slide() == 1; });
        return row;
    };
    const SlideRow* const row = open();
    const auto place = [&] { return row->mapToScene({}).y(); };
    const double before = place();
    Result(Get<AllianceController>().UpdateMembers());
    EXPECT_EQ(place(), before);
    EXPECT_TRUE(row->IsOpen());

    const std::pair<const char*, PanelEnum> ways[] = {
        {"Alliance.Member.Home", PanelEnum::Game_GalaxyOverview_Overview},
        {"Galaxy.WriteMessage", Game_Chat_DirectMessage},
    };
    for (const auto& [name, screen] : ways) {
        open();
        TapNamed(name);
        Await(name, [&, to = screen] { return Get<IPanelControl>().CurrentSubPanelType()->Contains(to); });
        Sent();
        Get<IPanelControl>().GoTo(Game_Alliance);
        // What is known already is shown while the rest is loading.
        AwaitRequest("alliance/members");
        AwaitAnswers();
        AwaitWord("Founder");
    }
}

TEST_F(AllianceTest, AClassIsOpenAgainWhenItsTimeIsUp) {
    OpenInStillTime();
    Server.Visit([](World& world) {
        world.Alliances.Houses.at(7).Rank(3).Permissions = practice::AllPermissions();
        world.Alliances.Houses.at(7).ClassLockedUntil = world.Now() + 1min;
    });
    EnterGame();
    StopRefreshing();
    const auto isLocked = [this] {
        return !Get<AllianceModel>().Classes->value().Success().front().Actions.back().NotPossibleReasons.empty();
    };
    Result(Get<AllianceController>().UpdateAllianceClasses());
    ASSERT_TRUE(isLocked());
    Sent();
    PassTime(61s);
    Await("the classes to open", [&] { return !isLocked(); });
    PassTime(10min);
    EXPECT_EQ(std::ranges::count(Sent(), "GET player/me/alliance/classes"), 1);
}

TEST_F(AllianceTest, TheClassThatAnotherLeaderHasChosenIsTheAlliances) {
    Server.Visit([](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = practice::AllPermissions(); });
    Enter();
    Result(Get<AllianceController>().UpdateAllianceClasses());
    Server.Visit(
        [](World& world) { std::ranges::find(world.Galaxy.Alliances, 7, &practice::Alliance::Id)->ClassId = 2; });
    Result(Get<AllianceController>().UpdateInformation());
    Turn("Overview", "Classes");
    AwaitText({"General.Deactivate"});
}

}  // namespace
}  // namespace zorna
