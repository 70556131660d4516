#include <QClipboard>
#include <QGuiApplication>
#include <QInputMethod>

#include "account/models/UserModel.h"
#include "shell/configuration/ConfigurationProvider.h"
#include "tests/Typist.h"
#include "ui/navigation/tests/Browser.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::MatchesRegex;

struct SignInTest : Typist {
    SignInTest() { Start(); }

    void Draw(const char* name) { Screen::Draw(Client->Window(), name); }
};

TEST_F(SignInTest, OnePressLetsAGuestIn) {
    Draw("welcome");
    Press({"SignInOptions.PlayNow"});
    AwaitOverview();
    EXPECT_TRUE(Client->Services().Get<UserModel>().IsGhostUser());
}

TEST_F(SignInTest, ANewPlayerMakesAnAccount) {
    Press({"SignInOptions.SignUp"});
    AwaitText({"SignUp.Headline"});
    Sent();
    SignInAs("ravenna@example.org", "Andromed4");
    Draw("sign-up-refused");
    EXPECT_TRUE(Sent().empty());
    SignInAs("nova@example.org", "Andromeda42");
    AwaitText({"SignUp.UserExistsError"});
    Draw("sign-in-instead");
    StepBack();
    AwaitText({"SignUp.Headline"});
    SignInAs("ravenna@example.org", "Andromeda42");
    AwaitOverview();
    EXPECT_FALSE(Client->Services().Get<UserModel>().IsGhostUser());
}

TEST_F(SignInTest, TheKeyboardOffersTheNextFieldWhileThatIsEmpty) {
    const auto returnKey = [] { return QInputMethod::queryFocusObject(Qt::ImEnterKeyType, {}).toInt(); };
    Press({"SignInOptions.SignIn"});
    AwaitText({"SignInPanel.Headline"});
    Press({"SignInComponents.Email.Label"});
    EXPECT_EQ(returnKey(), Qt::EnterKeyNext);
    Type("SignInComponents.Password.Label", "Starlight42");
    EXPECT_EQ(returnKey(), Qt::EnterKeyDone);
    Press({"SignInComponents.Email.Label"});
    EXPECT_EQ(returnKey(), Qt::EnterKeyDone);
}

TEST_F(SignInTest, ASecondFactorIsAskedForAndCanBeRemoved) {
    Press({"SignInOptions.SignIn"});
    AwaitText({"SignInPanel.Headline"});
    Draw("sign-in");
    SignInAs("vega@example.org", "Starlight42");
    AwaitText({"TwoFactorAuthComponents.Headline"});
    Draw("second-factor");
    TypeCode("Code", "000000");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitText({"OTP_INVALID"});
    Press({"TwoFactorAuthComponents.Disable"});
    AwaitText({"DisableTwoFactorAuthComponents.Headline"});
    Draw("remove-second-factor");
    const Browser browser;
    Press({"Support.Contact"});
    AwaitText({"Support.MetadataCollected"});
    EXPECT_THAT(QGuiApplication::clipboard()->text().toStdString(),
        MatchesRegex("Device: .+\nOS: .+\nVersion: .+\nInstallId: .+\nInstallMode: .+\n"));
    Await("the support's page",
        [&] { return browser.Opened == std::vector<std::string>{"https://support.zorna.example/en"}; });
    EXPECT_FALSE(Find<ToolTipSimple>().IsActive());
    TypeCode("Recovery Code", "13579");
    Press({"DisableTwoFactorAuthComponents.Submit"});
    AwaitText({"SignInPanel.Headline"});
    SignInAs("vega@example.org", "Starlight42");
    AwaitOverview();
}

TEST_F(SignInTest, ARemovedSecondFactorIsNoFailureWhenTheAnswerIsLost) {
    for (const int status : {408, 500}) {
        Server.Disturb({.Method = "DELETE",
            .Path = "user/me/devices/{}",
            .Status = status,
            .Does = true,
            .ErrorTypes = {"CLIENT_ANSWER_LOST"}});
        Server.Visit([](practice::World& world) {
            auto& user = *world.Lobby.FindByEmail("vega@example.org");
            user.TwoFactorCode = "246810";
            user.DeviceCode = "13579";
        });
        StepBack();
        Press({"SignInOptions.SignIn"});
        SignInAs("vega@example.org", "Starlight42");
        AwaitText({"TwoFactorAuthComponents.Headline"});
        Press({"TwoFactorAuthComponents.Disable"});
        AwaitText({"DisableTwoFactorAuthComponents.Headline"});
        TypeCode("Recovery Code", "13579");
        Press({"DisableTwoFactorAuthComponents.Submit"});
        AwaitText({status == 500 ? "Generic.Retry" : "CLIENT_ANSWER_LOST"});
        Press({status == 500 ? "Generic.Retry" : "DisableTwoFactorAuthComponents.Submit"});
        AwaitText({"SignInPanel.Headline"});
    }
}

TEST_F(SignInTest, TryAgainKeepsWhatWasTypedAndRepeatsWhatFailed) {
    Press({"SignInOptions.SignIn"});
    AwaitText({"SignInPanel.Headline"});
    Sent();
    for (const char* path : {"sessions", "user/me"}) {
        Server.Disturb({.Path = path, .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}});
    }
    SignInAs("nova@example.org", "Starlight42");
    AwaitText({"Generic.Retry"});
    Press({"Generic.Retry"});
    AwaitRequest("GET user/me");
    AwaitText({"Generic.Retry"});
    Press({"Generic.Retry"});
    AwaitOverview();
    const auto sent = Sent();
    EXPECT_THAT(sent, Contains("POST sessions").Times(2));
    EXPECT_THAT(sent, Contains("GET user/me").Times(2));
}

TEST_F(SignInTest, APauseBehindTheSignInChangesNothing) {
    Press({"SignInOptions.SignIn"});
    AwaitText({"SignInPanel.Headline"});
    LookAwayDuring("user/me", [this] { SignInAs("nova@example.org", "Starlight42"); });
    AwaitOverview();
    EXPECT_THAT(Sent(), Contains("POST sessions").Times(1));
}

TEST_F(SignInTest, AForgottenPasswordIsReplaced) {
    Press({"SignInOptions.SignIn"});
    AwaitText({"SignInPanel.Headline"});
    Type("SignInComponents.Email.Label", "nova@example.or");
    StepBack();
    AwaitText({"WelcomePanel.Headline"});
    Press({"SignInOptions.SignIn"});
    Press({"SignInPanel.PasswordForgotten"});
    AwaitText({"PasswordRecoveryEmailComponent.Headline"});
    Draw("recovery-email");
    const int held = Server.Disturb({.Path = "user/{}/password", .Hold = true});
    Press({"PasswordRecoveryEmailComponent.Submit"});
    Await("the request", [this] { return Server.Waiting() > 0; });
    // The code is that of the address to which the mail has gone.
    Type("SignInComponents.Email.Label", "nova@example.org");
    Server.Release(held);
    AwaitText({"PasswordRecoveryEmailComponent.Submit"});
    Press({"PasswordRecoveryEmailComponent.Submit"});
    AwaitText({"PasswordRecoveryCodeComponent.Headline"});
    Draw("recovery-code");
    // The player tries one more password while the mail is on its way, and thinks of asking for another mail.
    Press({"PasswordRecoveryCodeComponent.BackToSignIn"});
    AwaitText({"SignInPanel.Headline"});
    Press({"SignInPanel.PasswordForgotten"});
    AwaitText({"PasswordRecoveryEmailComponent.Headline"});
    Type("SignInComponents.Email.Label", "nova@example.or");
    StepBack();
    AwaitText({"SignInPanel.Headline"});
    StepBack();
    AwaitText({"PasswordRecoveryCodeComponent.Headline"});
    Type("PasswordRecoveryCode.Label", " 112233 ");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitText({"PasswordRecoveryNewPasswordComponent.Headline"});
    Type("SignInComponents.Password.Label", "Cassiopeia7");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitText({"PasswordRecoverySuccessComponent.Headline"});
    Draw("recovery-done");
    Press({"PasswordRecoverySuccessComponent.Submit"});
    AwaitText({"SignInPanel.Headline"});
    StepBack();
    AwaitText({"WelcomePanel.Headline"});
    Press({"SignInOptions.SignIn"});
    Type("SignInComponents.Password.Label", "Cassiopeia7");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitOverview();
    StepBack();
    AwaitText({"General.QuitAppWarning"});
    EXPECT_TRUE(Sees({"OverviewPanel.SelectUniverse"}));
}

TEST_F(SignInTest, OnATestEnvironmentAPlayerIsWhicheverDeviceIsTyped) {
    Get<ConfigurationProvider>().SwitchConfiguration(ConfigurationType::Qa);
    Press({"SignInOptions.PlayNow"});
    AwaitText({"DeviceSignIn.Headline"});
    Type("DeviceSignIn.DeviceId", "the old tablet");
    QTest::keyClick(&Client->Window(), Qt::Key_Return);
    AwaitOverview();
    Server.Visit([](const practice::World& world) {
        EXPECT_TRUE(std::ranges::any_of(
            world.Lobby.Users, [](const auto& user) { return user.second.Identities.contains("the old tablet"); }));
    });
}

}  // namespace
}  // namespace zorna
