#include "account/signin/SignInController.h"

#include "account/signin/AuthenticationProviderFactory.h"
#include "account/signin/providers/DeviceLoginProvider.h"
#include "account/signin/providers/FacebookAuthenticationProvider.h"
#include "account/signin/providers/GoogleAuthenticationProvider.h"
#include "account/tests/LobbyTest.h"
#include "core/logging/Log.h"

namespace zorna {
namespace {

using Status = enum SignInResponse::Status;

struct TestGoogle final : IGoogleSignIn {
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
        {AuthType::Device, [this] { return std::make_shared<DeviceLoginProvider>(App->DeviceId, Configuration); }},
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
    EXPECT_EQ(Navigation.Opened, std::vector{PanelEnum::WendmarkSignIn_TwoFactorAuth});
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

TEST_F(SignInTest, AFailedAccountCreationLeavesTheAccountsAlone) {
    ASSERT_TRUE(SignIn("nova@example.org"));
    ASSERT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
    EXPECT_FALSE(Result(App->Users.CreateAccount(nullptr)).IsSuccess());
    EXPECT_EQ(App->Model.NumberOfGameAccounts(), 2U);
}

TEST_F(SignInTest, NothingStaysBusyWhateverInterruptsAnOperation) {
    ASSERT_TRUE(SignIn("nova@example.org"));
    ASSERT_TRUE(Result(App->Users.UpdateUser()).IsSuccess());
    const AccountGroup orion =
        App->Model.AvailableServers().Value()->empty()
            ? AccountGroup{.Group = "orion"}
            : App->Model.AvailableServers().Value()->at(0);
    const auto runAll = [&] {
        // Each call returns once its stream has ended.
        Collect(App->Users.UpdateUser());
        Collect(App->Users.JoinLastPlayedServer());
        Collect(App->Users.JoinServer(&orion));
        Collect(Controller().SignIn(AuthType::Device, "en-GB"));
        Collect(App->Users.SignOut());
    };
    Server.Disturb({.Times = 20, .Status = 503});
    runAll();
    Tokens.Source.request_stop();
    runAll();
    Tokens.Source = std::stop_source();
    Server.Stop();
    runAll();
}

/// Keeps every line that the app writes.
struct LinesKept final : ILogHandler {
    void Write(LogType, std::string_view line) override { Text.append(line) += '\n'; }
    void LogException(const std::exception_ptr& exception) override { Text += MessageOf(exception) + '\n'; }
    std::string Text;
};

TEST_F(SignInTest, NoSecretReachesTheLog) {
    const auto before = CurrentLogHandler();
    const auto lines = std::make_shared<LinesKept>();
    SetLogHandler(lines);
    const std::string email = "vega@example.org";
    const std::string password = "Starlight42";
    for (const int status : {0, 500}) {
        if (status != 0) {
            Server.Disturb({.Times = 100, .Status = status, .ErrorTypes = {"SERVICE_ERROR"}});
        }
        auto& api = App->Api;
        SignIn(email, "246810");
        SignIn(email, "000000");
        Collect(Controller().SignIn(AuthType::Device, "en-GB"));
        Collect(App->Users.UpdateUser());
        Collect(App->Users.JoinLastPlayedServer());
        Await(api.CreateWendmarkAccountAsync(
            JsonObject{{"email", email}, {"password", password}, {"locale", "en"}}, {}, {}));
        Await(api.DeleteTwoFactorDeviceAsync("13579", email, password, {}, {}));
        Await(api.RequestPasswordForgottenEmailAsync(email, {}, {}));
        Await(api.ValidatePasswordForgottenCodeAsync(email, "112233", {}, {}));
        Await(api.ChangePasswordAsync(email, "112233", "Secret-Word-1", {}, {}));
        Await(api.DoesWendmarkUserExistAsync(email, {}, {}));
        Await(api.UpgradeWendmarkUserAsync(email, password, {}, {}));
        Await(api.RedeemCouponAsync("STARDUST", {}, {}));
        Await(api.DeleteAccountRequestAsync(email, {}, {}));
        Await(api.GetPromotionsAsync("en-GB", {}, {}));
        Collect(App->Users.SignOut());
    }
    SetLogHandler(before);
    EXPECT_NE(lines->Text.find("calling"), std::string::npos);
    for (const std::string& secret : {std::string("example.org"), password, std::string("Secret-Word"),
             std::string("112233"), std::string("13579"), std::string("246810"), std::string("STARDUST"),
             std::string("lobby-session"), std::string("game-session"), App->DeviceId.GetDeviceId()}) {
        EXPECT_EQ(lines->Text.find(secret), std::string::npos) << secret << "\n" << lines->Text;
    }
}

}  // namespace
}  // namespace zorna
