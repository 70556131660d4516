#include "core/formatting/Markup.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "tests/ClientTest.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

struct ProfileTest : ClientTest {
    ProfileTest() {
        Start();
        EnterGame();
        StopRefreshing();
    }
    PlayerProfileController& Profiles() { return Get<PlayerProfileController>(); }
    const std::optional<PlayerProfile>& Own() { return Get<PlayerProfileModel>().Profile.Value(); }
};

TEST_F(ProfileTest, EveryProfileShowsWhomItIsAbout) {
    Get<IPanelControl>().GoTo(PanelEnum::Game_SearchUniverse);
    AwaitText({"Generic.Search"});
    // Nobody else may see her.
    IPeopleWindow::Current().ShowPlayer({105, "practice-105", "Teodora"});
    AwaitText({"PlayerProfile.Visibility.ProfileIsPrivate"});
    EXPECT_FALSE(Sees({"PlayerProfile.EconomyHighscore.Title.Short"}));
    Get<ModalFactory>().CloseAll();
    IPeopleWindow::Current().ShowPlayer({103, "practice-103", "Lindqvist"});
    AwaitWord("Lindqvist");
    AwaitText({"PlayerProfile.EconomyHighscore.Title.Short"});
    AwaitText({"Galaxy.WriteMessage"});

    IPeopleWindow::Current().ShowOwnProfile();
    AwaitWord("Commander Vega");
    AwaitWord("Cartographer of the Rim");
    EXPECT_FALSE(Sees({"Galaxy.WriteMessage"}));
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
    AwaitText({"PlayerSettings.CurrentName", {NameInText("Commander Vega")}});
    auto& field = Find<PlainInput>();
    field.SetValue("Commander Orion");
    Press({"PlanetSettings.Rename"});
    AwaitText({"LOCA_NAME_ALREADY_USED"});
    EXPECT_EQ(field.GetValue(), "Commander Orion");
    field.SetValue("Vega Prime");
    Press({"PlanetSettings.Rename"});
    AwaitText({"PlayerSettings.CurrentName", {NameInText("Vega Prime")}});
    Await("the empty field", [&] { return field.GetValue().empty(); });
}

TEST_F(ProfileTest, OthersSeeWhatThePlayerLeavesOnHisProfile) {
    IPeopleWindow::Current().ShowOwnProfile();
    TapNamed("PlayerProfileEditPanel.Header");
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    // The figures stand in the order of their names.
    TapNamed("Generic.Delete", Among::First);
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {10}});
    Press({"PlayerProfileEditPanel.GlobalProfile"});
    AwaitText({"PlayerProfileEditPanel.Dashboard.Info", {9}});
    Server.ForgetRequests();
    Get<IPanelControl>().GoBack();
    AwaitRequest("POST player/me/userprofile");
    Await("the saved profile", [this] { return Own()->GlobalProfile; });
    EXPECT_EQ(Own()->GetDashboardData(DashboardTypes::AchievementPoints), nullptr);

    Open();
    EnterGame("marchetti@example.org");
    IPeopleWindow::Current().ShowPlayer({1, "practice-user", "Commander Vega"});
    AwaitText({"PlayerProfile.EconomyHighscore.Title.Short"});
    EXPECT_FALSE(Sees({"PlayerProfile.AchievementPoints.Title.Short"}));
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

TEST_F(ProfileTest, APictureThatCannotBeSavedGivesWayToTheOldOne) {
    Await("the profile", [this] { return Own().has_value(); });
    const RemoteImageData before = Own()->CurrentImage;
    Server.Disturb({.Method = "POST", .Path = "player/me/userprofile", .Times = 3, .Status = 500});
    const auto saving = Profiles().SaveAvatarSkin(AvatarImage("helmet"));
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));
    EXPECT_FALSE(Result(saving).IsSuccess());
    EXPECT_EQ(Own()->CurrentImage, before);
    EXPECT_TRUE(Result(Profiles().SaveAvatarSkin(AvatarImage("helmet"))).IsSuccess());
    // What was saved is the whole profile.
    EXPECT_TRUE(Result(Profiles().UpdatePlayerProfile(ProfileVisibilityType::Local)).IsSuccess());
    EXPECT_EQ(Own()->CurrentImage, AvatarImage("helmet"));
    EXPECT_GT(Own()->DashboardEntries.size(), 5U);
    EXPECT_EQ(AvatarImage("../../secret"), PlayerProfile::DefaultAvatar());
}

}  // namespace
}  // namespace zorna
