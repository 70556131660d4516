#include "account/models/UserModel.h"
#include "account/screens/lobbysettings/AccountDeletion.h"
#include "account/screens/signin/form/EnteredForms.h"
#include "core/enums/App.h"
#include "core/enums/panels/LobbyPanels.h"
#include "core/formatting/Numbers.h"
#include "tests/Typist.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

using testing::Contains;

struct AccountTest : Typist {
    void GoToNewPassword() {
        Press({"AccountSettings.ChangePassword"});
        Press({"PasswordRecoveryEmailComponent.Submit"});
        AwaitText({"PasswordRecoveryCodeComponent.Headline"});
        TypeAndSend("PasswordRecoveryCodeComponent.Code.Label", "112233");
        AwaitText({"PasswordRecoveryNewPasswordComponent.Headline"});
    }
    void OpenAccount() {
        Get<IPanelControl>().GoTo(Lobby_AccountSettings);
        AwaitText({"AccountSettings.HaveCode"});
    }
    /// A guest with a game account gives an e-mail address.
    void UpgradeGuestTo(const QString& email) {
        Start();
        Press({"SignInOptions.PlayNow"});
        AwaitOverview();
        Server.Visit([](practice::World& world) {
            for (auto& [id, user] : world.Lobby.Users) {
                if (user.Email.empty()) {
                    user.Accounts = {{.Id = "guest-game", .Server = practice::kFirstUniverse}};
                }
            }
        });
        OpenAccount();
        Press({"AccountSettings.Upgrade"});
        AwaitText({"UpgradeAccountEmail.Headline"});
        TypeAndSend("UpgradeAccountEmail.Email", email);
    }
    void TypeAndSend(const char* labelKey, const QString& text) {
        Type(labelKey, text);
        QTest::keyClick(&Client->Window(), Qt::Key_Return);
    }
    /// The player is a full user now, and his game account has stayed his.
    void ExpectUpgradedTo(const char* email) {
        AwaitText({"UpgradeAccountSuccess.Headline"});
        Press({"Generic.Continue"});
        AwaitWord(email);
        const auto& accounts = Get<UserModel>().GameAccounts().Value();
        EXPECT_THAT(*accounts, Contains(testing::Field(&GameAccount::Id, "guest-game")));
        EXPECT_FALSE(Sees({"AccountSettings.Upgrade"}));
        // A step back does not lead to forms that are done.
        StepBack();
        AwaitOverview();
    }
};

TEST_F(AccountTest, AGuestBecomesAUserAndKeepsHisGame) {
    UpgradeGuestTo("ravenna@example.org");
    AwaitText({"PasswordRecoveryNewPasswordComponent.Headline"});
    TypeAndSend("SignInComponents.Password.Label", "Andromed4");
    AwaitText({"General.InvalidPassword"});
    // The e-mail address that the player has typed before is still there.
    StepBack();
    AwaitText({"UpgradeAccountEmail.Headline"});
    const int held = Server.Disturb({.Path = "user/me/complete", .Hold = true});
    Press({"Generic.Continue"});
    Await("the request", [this] { return Server.Waiting() > 0; });
    // An address that is corrected meanwhile is judged by itself.
    Type("UpgradeAccountEmail.Email", "ravenna@example.net");
    Server.Release(held);
    AwaitText({"Generic.Continue"});
    Press({"Generic.Continue"});
    AwaitText({"PasswordRecoveryNewPasswordComponent.Headline"});
    TypeAndSend("SignInComponents.Password.Label", "Andromeda42");
    ExpectUpgradedTo("ravenna@example.net");
}

TEST_F(AccountTest, AGuestJoinsTheAccountThatHeHasWithItsSecondFactor) {
    UpgradeGuestTo("vega@example.org");
    AwaitText({"UpgradeAccountMerge.Headline"});
    TypeAndSend("SignInComponents.Password.Label", "wrong");
    AwaitText({"INVALID_CREDENTIALS"});
    TypeAndSend("SignInComponents.Password.Label", "Starlight42");
    AwaitText({"TwoFactorAuthComponents.Headline"});
    TypeCode("Code", "000000");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitText({"OTP_INVALID"});
    TypeHere("246810");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    ExpectUpgradedTo("vega@example.org");
}

TEST_F(AccountTest, AChangedPasswordSignsOutEverywhere) {
    Start();
    Press({"SignInOptions.SignIn"});
    SignInAs("nova@example.org", "Starlight42");
    AwaitOverview();
    OpenAccount();
    Press({"AccountSettings.ChangePassword"});
    Press({"PasswordRecoveryEmailComponent.Submit"});
    AwaitText({"PasswordRecoveryCodeComponent.Headline"});
    TypeAndSend("PasswordRecoveryCodeComponent.Code.Label", "000000");
    AwaitText({"INVALID_COUPON"});
    TypeHere("112233");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitText({"PasswordRecoveryNewPasswordComponent.Headline"});
    TypeAndSend("SignInComponents.Password.Label", "Cassiopeia7");
    AwaitText({"PasswordRecoverySuccessComponent.Headline"});
    Server.Visit([](const practice::World& world) { EXPECT_TRUE(world.Lobby.Sessions.empty()); });
    Press({"PasswordRecoverySuccessComponent.Submit"});
    AwaitText({"WelcomePanel.Headline"});

    Press({"SignInOptions.SignIn"});
    SignInAs("nova@example.org", "Starlight42");
    AwaitText({"INVALID_CREDENTIALS"});
    SignInAs("nova@example.org", "Cassiopeia7");
    AwaitOverview();
}

TEST_F(AccountTest, ACodeIsRedeemedOnceAndThePlayerSignsOut) {
    Start();
    SignIn();
    OpenAccount();
    TypeAndSend("AccountSettings.Code", "STARDUST");
    AwaitOverview();
    OpenAccount();
    TypeAndSend("AccountSettings.Code", "STARDUST");
    AwaitText({"INVALID_COUPON"});
    const std::string news = "GET user/me/promotions";
    Server.Disturb({.Path = "user/me/promotions", .Times = 9, .Hold = true});
    Sent();
    Get<IPanelControl>().GoTo(PanelEnum::Lobby_Overview);
    AwaitRequest(news);
    OpenAccount();
    Press({"AccountSettings.SignOut"});
    AwaitText({"WelcomePanel.Headline"});
    EXPECT_THAT(Sent(), Contains(news).Times(1)) << "he does not wait until they are asked for again";
    Server.Visit([](const practice::World& world) { EXPECT_TRUE(world.Lobby.Sessions.empty()); });
}

TEST_F(AccountTest, WhatTheLobbyDoesOnlyOnceIsNoFailureWhenItsAnswerIsLost) {
    const practice::Disturbance lost{.Status = 500, .Does = true};
    const auto loseAnswerTo = [&](const char* method, const char* path) {
        practice::Disturbance disturbance = lost;
        disturbance.Method = method;
        disturbance.Path = path;
        Server.Disturb(disturbance);
    };
    Start();
    SignIn();
    OpenAccount();
    loseAnswerTo("PUT", "user/me/coupons/{}");
    TypeAndSend("AccountSettings.Code", "STARDUST");
    AwaitText({"Generic.Retry"});
    Press({"Generic.Retry"});
    AwaitText({"AccountSettings.CodeMaybeRedeemed"});

    GoToNewPassword();
    loseAnswerTo("POST", "user/{}/password/{}");
    TypeAndSend("SignInComponents.Password.Label", "Cassiopeia7");
    AwaitText({"Generic.Retry"});
    Press({"Generic.Retry"});
    AwaitText({"PasswordRecoverySuccessComponent.Headline"});
}

TEST_F(AccountTest, WhatTheLobbyDoesAfterAStepBackIsNoFailure) {
    const auto leaveDuring = [&](const char* path, const char* label, const QString& text) {
        const int held = Server.Disturb({.Path = path, .Hold = true});
        TypeAndSend(label, text);
        Await("the request", [this] { return Server.Waiting() > 0; });
        StepBack();
        Server.Release(held);
        Await("its end", [this] { return !Server.IsWorking(); });
    };
    Start();
    SignIn();
    OpenAccount();
    leaveDuring("user/me/coupons/{}", "AccountSettings.Code", "STARDUST");
    OpenAccount();
    TypeAndSend("AccountSettings.Code", "STARDUST");
    AwaitText({"AccountSettings.CodeMaybeRedeemed"});

    GoToNewPassword();
    leaveDuring("user/{}/password/{}", "SignInComponents.Password.Label", "Cassiopeia7");
    AwaitText({"PasswordRecoveryCodeComponent.Headline"});
    TypeAndSend("PasswordRecoveryCodeComponent.Code.Label", "112233");
    AwaitText({"PasswordRecoveryNewPasswordComponent.Headline"});
    TypeAndSend("SignInComponents.Password.Label", "Cassiopeia7");
    AwaitText({"PasswordRecoverySuccessComponent.Headline"});
}

TEST_F(AccountTest, AChosenLanguageHoldsEverywhereAndAfterARestart) {
    Start();
    SignIn();
    Get<IPanelControl>().GoTo(Lobby_Settings_General);
    AwaitText({"Settings.Language"});
    Find<LocalizedDropdown>().OpenList();
    Tap("Deutsch");
    Press({"General.Save"});
    Press({"Generic.Yes"});
    AwaitWord("Anderes Universum wählen");
    EXPECT_EQ(ToStringWithCulture(std::int64_t{8150}), "8.150");

    ClientTest::Open();
    AwaitScene(Scene::MainScene);
    AwaitWord("Anderes Universum wählen");
    Play();
    AwaitGame();
    // The server writes to the player in the same language from now on.
    Await("the player's language", [this] {
        std::string language;
        Server.Visit([&](const practice::World& world) { language = world.Player.Record.at("language"); });
        return language == "de";
    });
}

TEST_F(AccountTest, TheLobbyDecidesOnTheEndOfAnAccount) {
    Start();
    SignIn();
    Get<IPanelControl>().GoTo(Lobby_Settings_AccountDeletion);
    AwaitText({"AccountDeletion.Explanation"});
    Type("SignInComponents.Email.Label", "nova@example.org");
    Server.Disturb({.Path = "user/me/deletionRequests", .Status = 409, .ErrorTypes = {"E_BROKEN"}});
    Server.Disturb({.Path = "user/me/deletionRequests", .Status = 408, .Does = true});
    auto& screen = Find<AccountDeletion>();
    for (const char* answer : {"LOCA_UNKNOWN_ERROR", "CLIENT_ANSWER_LOST", "LOCA_ACCOUNT_DELETE_CONFIRMATION"}) {
        EXPECT_EQ(screen.property("email").value<PlainInput*>()->GetValue(), "nova@example.org");
        screen.OnDeleteClicked();
        Press({"Generic.Yes"});
        AwaitText({answer});
    }
    const auto* button = screen.property("deleteButton").value<Pressable*>();
    EXPECT_FALSE(button->IsInteractable());

    // The next player on this phone sees nothing of what this one has typed.
    Get<EnteredForms>().UpgradeEmail = "nova@example.org";
    OpenAccount();
    Press({"AccountSettings.SignOut"});
    AwaitText({"WelcomePanel.Headline"});
    EXPECT_EQ(Get<EnteredForms>().UpgradeEmail, "");
    SignIn("castor@example.org");
    Get<IPanelControl>().GoTo(Lobby_Settings_AccountDeletion);
    AwaitText({"AccountDeletion.Explanation"});
    EXPECT_TRUE(button->IsInteractable());
    EXPECT_EQ(screen.property("email").value<PlainInput*>()->GetValue(), "");
}

}  // namespace
}  // namespace zorna
