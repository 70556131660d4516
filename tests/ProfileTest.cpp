#include "core/enums/panels/GalaxyPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/formatting/Markup.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "practice/World.h"
#include "tests/ClientTest.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

struct ProfileTest : ClientTest {
    ProfileTest() {
        Start();
        EnterGame();
        StopRefreshing();
    }
    /// Behind it stands the flag.
    void AwaitOwnName(const std::string& name) {
        Await(name, [&] {
            return testing::Value(Screen::TextsInSight(Client->Window()),
                testing::Contains(testing::StartsWith("Your name is <b>" + NameInText(name))));
        });
    }
    PlayerProfileController& Profiles() { return Get<PlayerProfileController>(); }
    const std::optional<PlayerProfile>& Own() { return Get<PlayerProfileModel>().Profile.Value(); }
};

TEST_F(ProfileTest, EveryProfileShowsWhomItIsAbout) {
    Get<IPanelControl>().GoTo(Game_SearchUniverse);
    AwaitText({"Generic.Search"});
    // This player lets nobody else see her profile.
    IPeopleWindow::Current().ShowPlayer({105, "practice-105", "Teodora"});
    AwaitText({"PlayerProfile.Visibility.ProfileIsPrivate"});
    EXPECT_FALSE(Sees({"PlayerProfile.EconomyHighscore.Title.Short"}));
    Get<ModalFactory>().CloseAll();
    // Only this player's name is known, and his profile is found by that.
    IPeopleWindow::Current().ShowPlayer({.PlayerId = 103, .PlayerName = "Lindqvist"});
    AwaitText({"PlayerProfile.EconomyHighscore.Title.Short"});
    AwaitText({"Galaxy.WriteMessage"});

    IPeopleWindow::Current().ShowOwnProfile();
    AwaitWord("Commander Vega");
    AwaitWord("Cartographer of the Rim");
    EXPECT_FALSE(Sees({"Galaxy.WriteMessage"}));

    // A refresh that is refused takes nothing away.
    Get<IPanelControl>().GoBack();
    Server.Disturb({.Path = "player/me/userprofile", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    IPeopleWindow::Current().ShowOwnProfile();
    AwaitRequest("GET player/me/userprofile");
    Result(Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local));
    EXPECT_FALSE(Sees({"PlayerProfile.Visibility.NoProfileFound"}));
}

TEST_F(ProfileTest, ANewNameStandsEverywhere) {
    const auto refusal = Result(Profiles().UpdatePlayerName(" Io "));
    EXPECT_EQ(refusal.LocalizedError(), Localizable("PlayerSettings.Rename.TextLengthError", {3, 20}));
    EXPECT_EQ(Result(Profiles().UpdatePlayerName("Commander Orion")).LocalizedError().Key, "LOCA_NAME_ALREADY_USED");
    EXPECT_EQ(Get<PlayerModel>().Name()->NameWithoutFlag(), "Commander Vega");
    EXPECT_TRUE(Result(Profiles().UpdatePlayerName(" Vega the Second ")).IsSuccess());
    EXPECT_EQ(Get<PlayerModel>().Name()->NameWithoutFlag(), "Vega the Second");
    EXPECT_EQ(Own()->Name.NameWithoutFlag(), "Vega the Second");
}

TEST_F(ProfileTest, ARefusedNameStaysToBeChanged) {
    IPeopleWindow::Current().ShowOwnProfile();
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitOwnName("Commander Vega");
    auto& field = Find<PlainInput>();
    field.SetValue("Vega Prime");
    // The server checks the reasons from the last to the first.
    const std::pair<const char*, void (*)(practice::PlayerState&)> refusals[] = {
        {"Shop.ErrorText.NotEnoughDm", [](auto& player) { player.NamePrice = 1'000'000; }},
        {"LOCA_NAME_CHANGE_COOLDOWN", [](auto& player) { player.Record["nameChangeCooldown"] = 32'500'000'000; }},
        {"LOCA_NAME_ALREADY_USED", [](auto& player) { player.TakenNames = {"Vega Prime"}; }}};
    for (const auto& [reason, prepare] : refusals) {
        Server.Visit([&](practice::World& world) { prepare(world.Player); });
        Press({"PlanetSettings.Rename"});
        AwaitText({reason});
        EXPECT_EQ(field.GetValue(), "Vega Prime");
    }
    Server.Visit([](practice::World& world) {
        world.Player.NamePrice = 100;
        world.Player.Record["nameChangeCooldown"] = nullptr;
        world.Player.TakenNames.clear();
    });
    Press({"PlanetSettings.Rename"});
    AwaitOwnName("Vega Prime");
    Await("the empty field", [&] { return field.GetValue().empty(); });
}

TEST_F(ProfileTest, OthersSeeWhatThePlayerMakesOfHisProfile) {
    IPeopleWindow::Current().ShowOwnProfile();
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    // The figures stand in the order of their names.
    TapNamed("Generic.Delete", Among::First);
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {10}});
    Press({"PlayerProfileEditPanel.GlobalProfile"});
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    Find<PlainInput>().SetValue("Vega Prime");
    // The player leaves while his new name is on its way, and looks for another picture before all else has arrived.
    const int held = Server.Disturb({.Method = "PATCH", .Path = "player/me", .Hold = true});
    Press({"PlanetSettings.Rename"});
    Get<IPanelControl>().GoBack();
    const auto wearing = Profiles().SaveAvatarSkin(AvatarImage("helmet"));
    Server.Release(held);
    EXPECT_TRUE(Result(wearing).IsSuccess());
    EXPECT_TRUE(Result(Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local)).IsSuccess());
    EXPECT_TRUE(Own()->GlobalProfile);
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));
    // A player who only looks changes nothing.
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    Sent();
    Get<IPanelControl>().GoBack();
    AwaitRequest("GET player/me/userprofile");
    EXPECT_THAT(Sent(), testing::Not(testing::Contains("POST player/me/userprofile")));

    Open();
    EnterGame("marchetti@example.org");
    // The name leads to the player where nothing else is known of him.
    IPeopleWindow::Current().ShowPlayer({1, "", "Vega Prime"});
    AwaitText({"PlayerProfile.EconomyHighscore.Title.Short"});
    EXPECT_FALSE(Sees({"PlayerProfile.AchievementPoints.Title.Short"}));
}

TEST_F(ProfileTest, WhoHidesHimselfIsHiddenBeforeHeLeaves) {
    OpenWithHeldClock();
    EnterGame();
    StopRefreshing();
    IPeopleWindow::Current().ShowOwnProfile();
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    Press({"PlayerProfileEditPanel.ProfileVisible"});
    Time.Advance(std::chrono::seconds(1));
    AwaitRequest("POST player/me/userprofile");
    AwaitAnswers();
    EXPECT_FALSE(Own()->ProfileVisible);
}

TEST_F(ProfileTest, WhoHasLeftLearnsThatNothingWasSaved) {
    IPeopleWindow::Current().ShowOwnProfile();
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    Press({"PlayerProfileEditPanel.GlobalProfile"});
    Server.Disturb({.Method = "POST", .Path = "player/me/userprofile", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Get<IPanelControl>().GoBack();
    AwaitText({"SERVICE_ERROR"});
    EXPECT_FALSE(Own()->GlobalProfile);
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
}

TEST_F(ProfileTest, ALateAnswerPutsNothingOldBack) {
    Await("the profile", [this] { return Own().has_value(); });
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/userprofile", .Hold = true});
    const auto asking = Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local);
    Await("the question", [this] { return Server.Waiting() > 0; });
    PlayerProfile changed = *Own();
    changed.CurrentImage = AvatarImage("helmet");
    EXPECT_TRUE(Result(Profiles().SavePlayerProfile(changed)).IsSuccess());
    Server.Release(held);
    EXPECT_NE(Result(asking).Success().CurrentImage, AvatarImage("helmet"));
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));

    const int late = Server.Disturb({.Method = "GET", .Path = "player/me/userprofile", .Hold = true});
    const auto askingAgain = Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local);
    Await("the next question", [this] { return Server.Waiting() > 0; });
    const int look = Server.Disturb({.Method = "GET", .Path = "player/me/userprofile", .Hold = true});
    const auto wearing = Profiles().SaveAvatarSkin(AvatarImage("seedling"));
    Await("the look before the picture is saved", [this] { return Server.Waiting() > 1; });
    Server.Release(late);
    Result(askingAgain);
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("seedling"));

    EXPECT_TRUE(Result(Profiles().SaveAvatarSkin(AvatarImage("anchor"))).IsSuccess());
    Server.Release(look);
    EXPECT_TRUE(Result(wearing).IsSuccess());
    Result(Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local));
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("anchor"));
}

TEST_F(ProfileTest, WhatALaterSaveHasBroughtAlongIsNotTakenBack) {
    Await("the profile", [this] { return Own().has_value(); });
    PlayerProfile changed = *Own();
    changed.ProfileVisible = false;
    Server.Disturb({.Method = "POST", .Path = "player/me/userprofile", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Profiles().SavePlayerProfile(changed);
    changed.GlobalProfile = true;
    Profiles().SavePlayerProfile(changed);
    const auto& isSaving = Get<PlayerProfileModel>().IsProfileSaving;
    Await("what the server has", [&] { return !isSaving.Value() && Own()->GlobalProfile && !Own()->ProfileVisible; });
}

TEST_F(ProfileTest, WhoIsHiddenStaysSoWithAnotherPicture) {
    Await("the profile", [this] { return Own().has_value(); });
    const RemoteImageData before = Own()->CurrentImage;
    Server.Visit([](practice::World& world) {
        world.Profile.Saved = {{"visibility", {{"profileVisibility", false}, {"achievementsVisibility", true}}}};
    });
    Server.Disturb({.Method = "GET", .Path = "player/me/userprofile", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    EXPECT_FALSE(Result(Profiles().SaveAvatarSkin(AvatarImage("helmet"))).IsSuccess());
    EXPECT_EQ(Own()->CurrentImage, before);
    EXPECT_TRUE(Result(Profiles().SaveAvatarSkin(AvatarImage("helmet"))).IsSuccess());
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));
    EXPECT_FALSE(Own()->ProfileVisible);
    Server.Visit([](const practice::World& world) {
        EXPECT_EQ(world.Profile.Saved.at("profilePicture"), "helmet");
        EXPECT_EQ(world.Profile.Saved.at("visibility").at("profileVisibility"), false);
    });
}

TEST_F(ProfileTest, WhoHasNoProfileMakesOne) {
    Open();
    Server.Disturb(
        {.Method = "GET", .Path = "player/me/userprofile", .Times = 2, .Status = 409, .ErrorTypes = {"UNKNOWN"}});
    EnterGame();
    StopRefreshing();
    IPeopleWindow::Current().ShowOwnProfile();
    AwaitText({"PlayerProfile.Visibility.NoProfileFound"});
    AwaitAnswers();
    EXPECT_FALSE(Sees({"PlayerProfile.Dashboard.Rank", {"0"}}));
    Press({"PlayerProfileEditPanel.Header"});
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {22}});
    Get<IPanelControl>().GoBack();
    AwaitWord("Commander Vega");
}

TEST_F(ProfileTest, WhoHasNoProfileChoosesFiguresAlsoWhenThatIsKnownLate) {
    Open();
    const int held = Server.Disturb(
        {.Path = "player/me/userprofile", .Times = 2, .Status = 409, .ErrorTypes = {"UNKNOWN"}, .Hold = true});
    EnterGame();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_Player_Profile_Edit);
    Await("the screen to stand", [] { return !FrameLoop::Current().IsWaiting(); });
    Server.Release(held);
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {22}});
}

TEST_F(ProfileTest, APictureThatCannotBeSavedGivesWayToTheOldOne) {
    Await("the profile", [this] { return Own().has_value(); });
    const RemoteImageData before = Own()->CurrentImage;
    Server.Disturb({.Method = "POST", .Path = "player/me/userprofile", .Times = 3, .Status = 500});
    const auto saving = Profiles().SaveAvatarSkin(AvatarImage("helmet"));
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));
    EXPECT_FALSE(Result(saving).IsSuccess());
    EXPECT_EQ(Own()->CurrentImage, before);
    EXPECT_TRUE(Result(Profiles().SaveAvatarSkin(AvatarImage("helmet"))).IsSuccess());
    // The whole profile was saved with the picture, not only that.
    EXPECT_TRUE(Result(Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local)).IsSuccess());
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));
    EXPECT_GT(Own()->DashboardEntries.size(), 5U);
    EXPECT_EQ(AvatarImage("../../secret"), PlayerProfile::DefaultAvatar());
}

}  // namespace
}  // namespace zorna
