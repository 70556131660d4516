#include <QClipboard>
#include <QGuiApplication>
#include <algorithm>

#include "account/controllers/GameController.h"
#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/App.h"
#include "core/storage/IGameInstallationProvider.h"
#include "core/time/ApplicationEvent.h"
#include "fleet/controllers/FleetController.h"
#include "messages/controllers/MessageController.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/scenes/SceneManager.h"
#include "tests/ClientTest.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Browser.h"

namespace zorna {
namespace {

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using testing::StartsWith;
using namespace std::chrono_literals;

/// What goes wrong while somebody plays.
struct FailuresTest : ClientTest {
    FailuresTest() {
        Start();
        EnterGame();
        // Nothing refreshes by itself, as each test says what is sent.
        StopRefreshing();
        AwaitAnswers();
        Await("the last request of the start", [this] {
            return std::ranges::any_of(
                Server.Requests(), [](const auto& request) { return request.Path == "player/me/userprofile"; });
        });
        Sent();
    }
    Observable<SuccessOrError<>> Refresh() { return Get<PlayerController>().UpdatePlayer(); }
};

TEST_F(FailuresTest, AnEndedSessionIsToldOnceAndNothingMoreIsSent) {
    Server.EndGameSessions();
    const Observable<SuccessOrError<>> operations[] = {
        Refresh(), Get<FleetController>().UpdateFleetOperations(), Get<MessageController>().UpdateMessageCategories()};
    for (const auto& operation : operations) {
        EXPECT_THAT(Results(operation), IsEmpty());
    }
    EXPECT_TRUE(Sees({"InvalidSessionModal.Message"}));
    Sent();
    EXPECT_THAT(Results(Refresh()), IsEmpty());
    EXPECT_THAT(Results(Get<GameController>().SubmitFeedback("Still there?", "idea")), IsEmpty());
    EXPECT_THAT(Sent(), IsEmpty());

    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
    AwaitText({"OverviewPanel.SelectUniverse"});
    Play();
    AwaitGame();
}

TEST_F(FailuresTest, AnOrderThatFindsTheSessionEndedSaysNothingMore) {
    LetPass(10s);
    Server.EndGameSessions();
    EXPECT_THAT(Results(Get<PlanetController>().RenamePlanet("Aurora")), IsEmpty());
    EXPECT_TRUE(Sees({"InvalidSessionModal.Message"}));
}

TEST_F(FailuresTest, AnOrderThatFindsTheSessionEndedInPlaceOfALostTokenSaysNothingMore) {
    const auto write = [this] { return Get<GameController>().SubmitFeedback("More planets", "idea"); };
    Server.Disturb({.Path = "feedback", .Body = "", .Cut = true});
    Server.Disturb({.Path = "token", .Status = 500});
    Results(write());
    Server.EndGameSessions();
    EXPECT_THAT(Results(write()), IsEmpty());
    EXPECT_TRUE(Sees({"InvalidSessionModal.Message"}));
}

TEST_F(FailuresTest, SoonAfterTheReturnAnEndedSessionLeadsToTheLobbyWithoutAWord) {
    auto& app = Client->Services().Get<ApplicationEvent>();
    app.SetFocus(false);
    app.SetFocus(true);
    LetPass(30s);
    Server.EndGameSessions();
    Refresh();
    AwaitScene(Scene::MainScene);
}

TEST_F(FailuresTest, AFaultOfTheServerIsToldAtTheCommandAndEndsNothing) {
    const auto fail = [this](const char* path) {
        Server.Disturb({.Path = path, .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}});
    };
    fail("player/me");
    EXPECT_THAT(Results(Refresh()), IsEmpty()) << "the next one brings it";
    fail("feedback");
    EXPECT_THAT(Results(Get<GameController>().SubmitFeedback("More planets", "idea")), SizeIs(1));
    EXPECT_EQ(Get<ModalFactory>().CurrentModal(), nullptr);
    EXPECT_TRUE(Get<PlayerModel>().Player().Value());
    EXPECT_THAT(Results(Refresh()), SizeIs(1));
}

TEST_F(FailuresTest, TheServerAsksForAPause) {
    const auto refuse = [&](practice::HeaderMap headers) {
        Server.Disturb({.Path = "player/me", .Status = 429, .ErrorTypes = {"TOO_MANY_REQUESTS"}, .Headers = headers});
        EXPECT_THAT(Results(Refresh()), IsEmpty());
    };
    refuse({{"Retry-After", "7"}});
    EXPECT_TRUE(Sees({"RateLimitedAppError.Error", {"7"}}));
    Press({"Generic.Ok"});
    refuse({});
    EXPECT_TRUE(Sees({"RateLimitedAppError.ErrorWithoutTime"}));
    Press({"Generic.Ok"});
    EXPECT_THAT(Results(Refresh()), SizeIs(1));
}

TEST_F(FailuresTest, ATokenThatAnotherDeviceHasUsedUpIsFetchedAnew) {
    const auto write = [this] { return Get<GameController>().SubmitFeedback("More planets", "idea"); };
    Get<UserController>().SetSecurityToken("outdated");
    EXPECT_THAT(Results(write()), SizeIs(1));
    EXPECT_THAT(Sent(), AllOf(Contains("POST feedback").Times(2), Contains("GET token").Times(1)));

    // The server refuses the new token, too.
    const auto refuse = [this] {
        Server.Disturb({.Path = "feedback", .Times = 2, .Status = 403, .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"}});
    };
    refuse();
    EXPECT_THAT(Results(write()), IsEmpty());
    EXPECT_TRUE(Sees({"InvalidSecurityTokenModal.Message"}));
    Press({"Generic.Retry"});
    Await("the end of the message", [this] { return !Sees({"InvalidSecurityTokenModal.Message"}); });
    EXPECT_THAT(Results(write()), SizeIs(1));

    // Soon after the player's return, a short notice takes the place of the dialog.
    auto& app = Client->Services().Get<ApplicationEvent>();
    app.SetFocus(false);
    app.SetFocus(true);
    refuse();
    EXPECT_THAT(Results(write()), IsEmpty());
    AwaitText({"ERROR_400"});
    EXPECT_EQ(Get<ModalFactory>().CurrentModal(), nullptr);
    EXPECT_THAT(Results(write()), SizeIs(1));
    Server.Visit([](const practice::World& world) { EXPECT_EQ(world.System.Feedbacks.size(), 3U); });
}

TEST_F(FailuresTest, AnOldAppLeadsToTheNewOne) {
    const Browser browser;
    Server.Disturb({.Path = "player/me", .Status = 403, .ErrorTypes = {"INCOMPATIBLE_APP_VERSION"}});
    EXPECT_THAT(Results(Refresh()), IsEmpty());
    Press({"OutdatedAppModal.CopyInstallationId"});
    EXPECT_EQ(QGuiApplication::clipboard()->text().toStdString(), Get<IGameInstallationProvider>().InstallationId());
    AwaitText({"General.GIID.Copied"});
    Press({"OutdatedAppModal.Community"});
    Press({"OutdatedAppModal.Update"});
    EXPECT_FALSE(Sees({"OutdatedAppModal.Update"}));
    EXPECT_THAT(browser.Opened,
        ElementsAre(StartsWith("https://chat.zorna.example"), StartsWith("https://apps.zorna.example")));
}

TEST_F(FailuresTest, APaymentThatTheLobbyDoesNotKnowIsNoNews) {
    Server.Disturb({.Path = "account/{}/payments", .Status = 501, .ErrorTypes = {"NOT_IMPLEMENTED"}});
    const auto paying =
        Get<VadApiServiceProvider>().DeliverInAppPayment(Get<UserModel>().GetGameAccount(0)->Id, JsonObject(), {}, {});
    Await("the answer", [&] { return paying.IsFinished(); });
    EXPECT_TRUE(paying.Result()->IsHandled());
}

TEST_F(ClientTest, WhatIsWrongWithTheLobbyStaysInSight) {
    Start();
    SignIn();
    const struct {
        practice::Disturbance trouble;
        const char* message;
    } cases[] = {
        {{.Path = "user/me", .Status = 503}, "General.MaintenanceNotice"},
        // The maintenance begins in the middle of the start
        {{.Path = "user/me/accounts", .Status = 503}, "General.MaintenanceNotice"},
        {{.Path = "user/me", .Status = 403, .ErrorTypes = {"INCOMPATIBLE_APP_VERSION"}}, "OutdatedAppModal.Message"},
        {{.Path = "user/me", .Status = 429, .ErrorTypes = {"TOO_MANY_REQUESTS"}},
            "RateLimitedAppError.ErrorWithoutTime"},
        {{.Path = "user/me", .Status = 500, .ErrorTypes = {"SERVICE_ERROR"}}, "Error.ServiceError"},
    };
    for (const auto& [trouble, message] : cases) {
        SCOPED_TRACE(trouble.Path + " " + std::to_string(trouble.Status));
        Server.Disturb(trouble);
        Open();
        AwaitScene(Scene::MainScene);
        Await("the first panel, or why there is none",
            [&] { return Sees({message}) || !Get<IPanelControl>().CurrentSubPanelType()->IsEmpty(); });
        // The lobby is asked one thing after the other: when this has an answer, all others have theirs.
        bool hasEnded = false;
        const auto following =
            Get<UserController>().UpdateLobbyServer().Subscribe([](const auto&) {}, [&] { hasEnded = true; });
        Await("the lobby", [&] { return hasEnded; });
        EXPECT_TRUE(Sees({message}));
    }
}

}  // namespace
}  // namespace zorna
