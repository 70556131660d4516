#include "account/signin/providers/AppleAuthenticationProvider.h"
#include "account/signin/providers/FacebookAuthenticationProvider.h"
#include "account/tests/LobbyTest.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct TestFacebook final : IFacebookLogin {
    void Initialize(std::function<void()> onDone) override { OnInitialized = std::move(onDone); }
    bool IsInitialized() const override { return IsUp; }
    bool IsLoggedIn() const override { return !Token.empty(); }
    void ActivateApp() override {}
    void LogIn(const std::vector<std::string>&, Answer onAnswer) override { onAnswer(Next); }
    void RefreshAccessToken(Answer onAnswer) override { onAnswer(Next); }
    std::string CurrentAccessToken() const override { return Token; }
    void LogOut() override { Token.clear(); }

    bool IsUp = true;
    std::string Token;
    std::optional<Result> Next;
    std::function<void()> OnInitialized;
};

struct TestApple final : IAppleSignIn {
    bool IsCurrentPlatformSupported() const override { return true; }
    void LogIn(std::function<void(std::string)> onSucceeded, std::function<void(const Error&)> onError) override {
        Failure.Code == 0 ? onSucceeded("identity") : onError(Failure);
    }
    Error Failure;
};

/// What the outside services answer, as the lobby and the player get it.
struct ProvidersTest : testing::Test {
    /// The body of the sign-in, and before it whether the player has called it off.
    void Follow(const Observable<AuthenticationToken>& tokens) {
        tokens
            .Subscribe([this](const AuthenticationToken& token) {
                Given.push_back((token.IsCancelled ? "cancelled " : "") + token.ToJson().value());
                EXPECT_EQ(token.IsValid, Given.back().find("error") == std::string::npos);
            })
            .UntilItEnds();
    }
    std::vector<std::string> Answers() {
        Frames.RunFrame();
        Frames.RunFrame();
        return std::exchange(Given, {});
    }

    FrameLoop Frames;
    TestTexts Texts;
    std::vector<std::string> Given;
};

TEST_F(ProvidersTest, Facebook) {
    TestFacebook library;
    FacebookGeneral facebook(library);
    FacebookAuthenticationProvider provider(facebook, Texts);
    const struct {
        const char* loggedInWith;
        std::optional<IFacebookLogin::Result> answer;
        const char* token;
        const char* refreshed;
    } cases[] = {
        {"", {{.AccessToken = "new"}}, R"({"provider":"facebook","accessToken":"new","locale":"en-GB"})",
            R"({"provider":"facebook","accessToken":"new","locale":"en-GB"})"},
        {"known", {{.AccessToken = "new", .Error = "odd"}},
            R"({"provider":"facebook","accessToken":"known","locale":"de-DE"})",
            R"({"provider":"facebook","accessToken":"new","locale":"en-GB"})"},
        {"", {{.Error = "E_FB", .IsCancelled = true}}, R"(cancelled {"error":"E_FB_CONNECT_CANCELLED"})",
            R"(cancelled {"error":"E_FB_CONNECT_CANCELLED"})"},
        {"", {{.Error = "E_FB"}}, R"({"error":"E_FB"})", R"({"error":"E_FB"})"},
        {"", {}, R"({"provider":"facebook","accessToken":null,"locale":"en-GB"})",
            R"({"provider":"facebook","accessToken":null,"locale":"en-GB"})"},
    };
    for (const auto& [loggedInWith, answer, token, refreshed] : cases) {
        library.Token = loggedInWith;
        library.Next = answer;
        Follow(provider.GetAuthenticationToken("de-DE"));
        EXPECT_THAT(Answers(), ElementsAre(token));
        Follow(provider.RefreshAuthenticationToken("de-DE"));
        EXPECT_THAT(Answers(), ElementsAre(refreshed));
    }
}

TEST_F(ProvidersTest, EarlyRequestsWaitForTheFacebookLibrary) {
    for (const bool comesUp : {true, false}) {
        TestFacebook library;
        library.IsUp = false;
        library.Next.emplace();
        auto facebook = std::make_unique<FacebookGeneral>(library);
        FacebookAuthenticationProvider provider(*facebook, Texts);
        Follow(provider.GetAuthenticationToken("de-DE"));
        Follow(provider.RefreshAuthenticationToken("de-DE"));
        EXPECT_THAT(Answers(), IsEmpty());
        library.IsUp = comesUp;
        library.OnInitialized();
        const std::string token =
            comesUp ? R"({"provider":"facebook","accessToken":null,"locale":"en-GB"})" : R"({"error":""})";
        EXPECT_THAT(Answers(), ElementsAre(token, token));
        facebook.reset();
        library.OnInitialized();
    }
}

TEST_F(ProvidersTest, Apple) {
    TestApple apple;
    AppleAuthenticationProvider provider(apple, Texts);
    const struct {
        IAppleSignIn::Error failure;
        const char* token;
    } cases[] = {
        {{}, R"({"provider":"apple","identityToken":"identity","locale":"de-DE"})"},
        {{1001, "Called off"}, R"(cancelled {"error":"Called off"})"},
        {{1004, " "}, R"({"error":"AppleSignin.Failed"})"},
        {{1999, ""}, R"({"error":"AppleSignin.1999"})"},
    };
    for (const auto& [failure, token] : cases) {
        apple.Failure = failure;
        Follow(provider.GetAuthenticationToken("de-DE"));
        EXPECT_THAT(Answers(), ElementsAre(token));
    }
}

}  // namespace
}  // namespace zorna
