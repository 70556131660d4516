#include "account/signin/SignInController.h"

#include "account/signin/AuthType.h"
#include "account/signin/AuthenticationProviderFactory.h"
#include "account/signin/providers/DeviceLoginProvider.h"
#include "account/signin/providers/FacebookAuthenticationProvider.h"
#include "account/signin/providers/GoogleAuthenticationProvider.h"
#include "account/tests/LobbyTest.h"
#include "core/enums/panels/LobbyPanels.h"

namespace zorna {
namespace {

using Status = enum SignInResponse::Status;

struct TestGoogle final : IGoogleSignIn {
    bool IsCurrentPlatformSupported() const override { return true; }
    void SignIn(const std::string&, Answer onSucceeded, Answer onError) override {
        IdToken.empty() ? onError("GOOGLE_FAILED") : onSucceeded(IdToken);
    }
    void SignOut() override { IdToken = "after-sign-out"; }
    std::string IdToken;
};

class SignInTest : public LobbyTest {
protected:
    SignInController Controller() { return {App->Users, App->Authentication, Providers, Navigation}; }

    TestGoogle Google;
    AuthenticationProviderFactory Providers{{
        {AuthType::Device, [this] { return std::make_shared<DeviceLoginProvider>(App->DeviceId); }},
        {AuthType::Google, [this] { return std::make_shared<GoogleAuthenticationProvider>("id", Google, Texts); }},
    }};
};

TEST_F(SignInTest, AGuestComesBackAsTheSameGuest) {
    const auto signIn = [this] {
        EXPECT_EQ(Result(Controller().SignIn(AuthType::Device, "en-GB")).Status, Status::Success);
        EXPECT_TRUE(App->Model.IsSignedIn() && App->Model.IsGhostUser());
        return App->Model.UserData().Value()->Id;
    };
    const std::string guest = signIn();
    EXPECT_TRUE(Result(App->Users.SignOut()).IsSuccess());
    EXPECT_FALSE(App->Model.IsSignedIn());
    Restart();
    EXPECT_EQ(signIn(), guest);
}

TEST_F(SignInTest, ASecondFactorIsAskedForAndChecked) {
    const auto asked = Result(App->Authentication.SignIn({.Email = "vega@example.org", .Password = "Starlight42"}));
    EXPECT_EQ(asked.Error().ErrorTypes(), std::vector<std::string>{"OTP_REQUIRED"});
    EXPECT_FALSE(SignIn("vega@example.org", "000000"));
    EXPECT_TRUE(SignIn("vega@example.org", "246810"));
    EXPECT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
    EXPECT_EQ(App->Model.NumberOfGameAccounts(), 1U);
}

TEST_F(SignInTest, AProvidersOutcomesReachTheScreens) {
    const auto signIn = [this](std::string idToken) {
        Google.IdToken = std::move(idToken);
        return Result(Controller().SignIn(AuthType::Google, "en-GB")).Status;
    };
    EXPECT_EQ(signIn(""), Status::InvalidToken);
    EXPECT_EQ(signIn("expired"), Status::TokenExpired);
    EXPECT_EQ(signIn("good"), Status::Success);
    EXPECT_EQ(Result(Controller().ReAuthentication(AuthType::Google, "en-GB")).Status, Status::Success);

    Server.Visit([](practice::World& world) {
        for (auto& [id, user] : world.Lobby.Users) {
            user.TwoFactorCode = "1";
        }
    });
    Google.IdToken = "good";
    EXPECT_TRUE(Collect(Controller().SignIn(AuthType::Google, "en-GB")).empty());
    EXPECT_EQ(Navigation.Opened, std::vector{WendmarkSignIn_TwoFactorAuth});
}

TEST_F(SignInTest, TheLastPlayedServerIsJoinedAfterARestartWithoutAPassword) {
    ASSERT_TRUE(SignIn("nova@example.org"));
    Restart();
    ASSERT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
    Session.Clear();
    ASSERT_TRUE(Result(App->Users.JoinLastPlayedServer()).IsSuccess());
    EXPECT_EQ(App->Model.SelectedAccount().Value()->AccountGroup, "practice");
    Network.Address = App->Model.BaseUrl().Value();
    EXPECT_TRUE(Await(Api.GetApiSecurityTokenAsync({}))->Succeeded());

    Server.Visit([](practice::World& world) { world.Lobby.Sessions.clear(); });
    EXPECT_FALSE(Result(App->Users.UpdateUser()).IsSuccess());
    EXPECT_FALSE(App->Model.IsSignedIn());
}

TEST_F(SignInTest, WhoSignsOutAndLeavesIsSignedOut) {
    ASSERT_TRUE(SignIn("nova@example.org"));
    ASSERT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
    Sent();
    Server.Disturb({.Path = "session/current", .Hold = true});
    const auto signingOut = App->Users.SignOut();
    ASSERT_TRUE(WaitForRequests(1));
    Tokens.Source.request_stop();
    EXPECT_TRUE(Result(signingOut).IsSuccess());
    EXPECT_FALSE(App->Model.IsSignedIn());
    Restart();
    EXPECT_EQ(App->LobbySession.Token(), "");
}

TEST_F(SignInTest, AFailedAccountCreationLeavesTheAccountsAlone) {
    ASSERT_TRUE(SignIn("nova@example.org"));
    ASSERT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
    EXPECT_FALSE(Result(App->Users.CreateAccount(nullptr)).IsSuccess());
    EXPECT_EQ(App->Model.NumberOfGameAccounts(), 2U);
}

}  // namespace
}  // namespace zorna
