#include <QCoreApplication>
#include <QTimer>

#include "account/controllers/GameController.h"
#include "account/models/UserModel.h"
#include "app/links/DeepLinkWatcher.h"
#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/WithinASecond.h"
#include "fleet/controllers/FleetController.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "practice/tests/TimeLapse.h"
#include "shell/platform/QtNetworkReachability.h"
#include "shell/scenes/SceneManager.h"
#include "shop/controllers/ShopController.h"
#include "shop/models/ItemModel.h"
#include "tests/ClientTest.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using namespace std::chrono_literals;

/// A player whose network and server come and go.
struct ConnectionTest : ClientTest {
    ConnectionTest() {
        OpenWithHeldClock();
        AwaitScene(Scene::MainScene);
        SignIn();
    }
    void Enter() {
        Play();
        AwaitGame();
        AwaitAnswers();
        Sent();
    }
    /// Waits for what the server has to see, of which the client hears nothing.
    void AwaitRequests(const char* path, std::ptrdiff_t count) {
        QTimer looking;
        looking.start(25ms);
        Await(path, [&] { return std::ranges::count(Server.Requests(), path, &practice::HttpRequest::Path) >= count; });
    }
    Observable<SuccessOrError<>> Write(const char* text) { return Get<GameController>().SubmitFeedback(text, "idea"); }
    /// Expects that nobody was signed out, and that no message is in the way.
    void ExpectToPlayOn() {
        EXPECT_EQ(Client->Services().Get<SceneManager>().CurrentScene().Value(), Scene::GameScene);
        EXPECT_EQ(Get<ModalFactory>().CurrentModal(), nullptr);
        EXPECT_TRUE(Get<PlayerModel>().Player().Value());
        EXPECT_TRUE(Result(Write("Still there")).IsSuccess());
    }
};

TEST_F(ConnectionTest, AMinuteWithoutANetworkChangesNothing) {
    Enter();
    auto& phone = Client->Services().Get<QtNetworkReachability>();
    const int tunnel = Server.Disturb({.Times = 1000, .Status = 200, .Body = "broken off", .Cut = true});
    bool isRefreshed = false;
    const auto refreshing = Get<FleetController>().UpdateFleetOperations().Subscribe(
        [&](const auto& result) { isRefreshed = result.IsSuccess(); });
    phone.SetState(NetworkReachability::NotReachable);
    Time.Advance(2s);
    AwaitText({"NetworkError.Text_NetworkInfo"});
    {
        const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); });
        EXPECT_EQ(Result(Write("From the tunnel")).Error().Message(), "CLIENT_ANSWER_LOST");
    }
    for (int seconds = 0; seconds < 60; ++seconds) {
        Time.Advance(1s);
        QCoreApplication::processEvents();
    }
    EXPECT_TRUE(Sees({"NetworkError.Text_NetworkInfo"}));
    EXPECT_THAT(Sent(), Not(Contains("GET player/me"))) << "refreshes wait";

    Server.Release(tunnel);
    phone.SetState(NetworkReachability::ReachableThroughCarrierDataNetwork);
    {
        const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); });
        // These refreshes came due while there was no connection
        AwaitRequests("player/me", 1);
        AwaitRequests("events", 1);
        Await("the refresh that was under way", [&] { return isRefreshed; });
    }
    AwaitAnswers();
    ExpectToPlayOn();
}

TEST_F(ConnectionTest, TheGameGoesOnOnceItsServerIsBack) {
    Enter();
    const int outage = Server.Disturb({.Times = 1000, .Cut = true});
    auto refreshing = Get<PlayerController>().UpdatePlayer().Subscribe([](const auto&) {});
    std::optional<practice::TimeLapse> lapse;
    lapse.emplace(Time, Server, [this] { return IsAsking(); });
    AwaitText({"NetworkError.ServerGone"});
    Press({"Generic.Continue"});
    Await("the end of the message", [this] { return Get<ModalFactory>().CurrentModal() == nullptr; });
    EXPECT_TRUE(Sees({"NetworkError.Title"})) << "in the frame";
    Screen::Draw(Client->Window(), "offline");
    EXPECT_EQ(Result(Get<PlanetController>().RenamePlanet("Vega")).Error().Message(), "CLIENT_CONNECTION_ERROR");

    Server.Release(outage);
    Await("the server", [this] { return !Sees({"NetworkError.Title"}); });
    lapse.reset();
    AwaitAnswers();
    ExpectToPlayOn();
}

TEST_F(ConnectionTest, AServerThatIsGoneAtTheStartLeadsToTheLobby) {
    Server.Disturb({.Path = "version", .Times = 3, .Cut = true});
    Play();
    const practice::TimeLapse lapse(Time, Server, [this] { return IsAsking(); });
    AwaitText({"ClientConnectionIssue.Message"});
    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
}

TEST_F(ConnectionTest, AServerMayTakeTwentySecondsForEachAnswer) {
    const char* const paths[] = {"version", "static/settings", "static/technologies", "player/me"};
    std::vector<int> held;
    for (const char* path : paths) {
        held.push_back(Server.Disturb({.Path = path, .Times = 9, .Hold = true}));
    }
    Sent();
    Play();
    for (std::size_t i = 0; i < held.size(); ++i) {
        AwaitRequests(paths[i], 1);
        Time.Advance(20s);
        Server.Release(held[i]);
    }
    AwaitGame();
    // Without an answer a read goes out again after 4, 10 and 16 seconds, or later where answers are usually slow.
    EXPECT_THAT(Sent(), Contains("GET player/me").Times(testing::Le(4))) << "it gets little more to do";

    const int slow = Server.Disturb({.Path = "feedback", .Hold = true});
    const auto writing = Write("Slowly");
    AwaitRequests("feedback", 1);
    Time.Advance(20s);
    Server.Release(slow);
    EXPECT_TRUE(Result(writing).IsSuccess());
    EXPECT_THAT(Sent(), Contains("POST feedback").Times(1));
    ExpectToPlayOn();
}

TEST_F(ConnectionTest, AfterAnAnswerThatNeverComesTheNextCommandGetsThrough) {
    Enter();
    Server.Disturb({.Path = "feedback", .Hold = true});
    const auto lost = Write("Into the void");
    const auto next = Write("After it");
    AwaitRequests("feedback", 1);
    const auto refresh = [this] { return Result(Get<PlayerController>().UpdatePlayer()).IsSuccess(); };
    EXPECT_TRUE(refresh()) << "after which the client knows that the write has left";
    Time.Advance(29s);
    EXPECT_TRUE(refresh()) << "which says nothing of the other answer";
    // An order waits for its answer for a minute at most. The clock also runs by itself, so the last seconds need not
    // be exact.
    Time.Advance(2s);
    EXPECT_EQ(Result(lost).Error().Message(), "CLIENT_ANSWER_LOST");
    EXPECT_TRUE(Result(next).IsSuccess());
    EXPECT_THAT(Sent(), Contains("POST feedback").Times(2));
    ExpectToPlayOn();
}

TEST_F(ConnectionTest, AnEndlessAnswerHarmsNobody) {
    Enter();
    Server.Disturb({.Path = "player/me/fleetOperations", .Body = std::string(4 << 20, ' '), .Endless = true});
    EXPECT_THAT(Results(Get<FleetController>().UpdateFleetOperations()), IsEmpty()) << "the next one brings it";
    EXPECT_THAT(Sent(), Contains("GET player/me/fleetOperations").Times(1));
    ExpectToPlayOn();
}

TEST_F(ConnectionTest, ASessionThatEndsBehindAMessageIsToldAfterIt) {
    Enter();
    Get<ModalFactory>().Create<GenericBackModal>()->SetCloseButtonLoca("Generic.Ok").Show([](ButtonSimple&, IModal&) {
    });
    Server.EndGameSessions();
    Results(Get<PlayerController>().UpdatePlayer());
    EXPECT_FALSE(Sees({"InvalidSessionModal.Message"}));
    Press({"Generic.Ok"});
    AwaitText({"InvalidSessionModal.Message"});
    Press({"NetworkError.RetryButton"});
    AwaitScene(Scene::MainScene);
    AwaitText({"OverviewPanel.SelectUniverse"});
    Enter();
    ExpectToPlayOn();
}

TEST_F(ConnectionTest, WhatWasChosenLastGoesOutBeforeTheAppEnds) {
    Enter();
    WithinASecond saving([this] { Get<PlanetController>().RenamePlanet("Vega"); });
    saving.Begin();
    Client->Leave();
    EXPECT_THAT(Sent(), Contains("PATCH player/me/spaceObject/current"));
}

/// Before the last purchase goes out, the client still looks whether the price is the one that the player has seen.
TEST_F(ConnectionTest, WhatWasBoughtLastGoesOutBeforeTheAppEnds) {
    Enter();
    Result(Get<ShopController>().UpdateShopItems());
    Server.Disturb({.Path = "player/me/shop/items", .Delay = 500ms});
    Get<ShopController>().BuyItem(*GetById(Get<ItemModel>().ShopItems().Value(), "metal-10"), 1);
    Client->Leave();
    EXPECT_THAT(Sent(), Contains("POST player/me/shop/item/metal-10/buy"));
}

/// The client still looks which planet is the current one when the player goes to the lobby.
TEST_F(ConnectionTest, WhatWasOrderedLastGoesOutBeforeTheLobbyOpens) {
    const std::function<void()> ways[] = {
        [this] { Get<SignalBus>().Fire(SimpleButtonPressed{ButtonType::SIDE_LOBBY}); },
        [this] {
            Get<IPanelControl>().GoBack();
            Get<IPanelControl>().GoBack();
        },
        [this] { Client->Services().Get<DeepLinkWatcher>().Set("zrk://lobby?view=Lobby_Overview"); },
    };
    for (const auto& leave : ways) {
        Enter();
        const int held = Server.Disturb({.Path = "player/me/spaceObject/current", .Hold = true});
        Get<PlanetController>().RenamePlanet("Vega");
        AwaitRequests("player/me/spaceObject/current", 1);
        leave();
        AwaitText({"Splash.Loading"});
        Server.Release(held);
        AwaitScene(Scene::MainScene);
        EXPECT_THAT(Sent(), Contains("PATCH player/me/spaceObject/current"));
        AwaitText({"OverviewPanel.SelectUniverse"});
    }
}

/// Before that, the client looks once more whether the price is the one that the player has seen.
TEST_F(ConnectionTest, WhatWasBoughtLastGoesOutBeforeTheLobbyOpens) {
    Enter();
    Result(Get<ShopController>().UpdateShopItems());
    Get<ShopController>().BuyItem(*GetById(Get<ItemModel>().ShopItems().Value(), "metal-10"), 1);
    Get<SignalBus>().Fire(SimpleButtonPressed{ButtonType::SIDE_LOBBY});
    AwaitScene(Scene::MainScene);
    EXPECT_THAT(Sent(), Contains("POST player/me/shop/item/metal-10/buy"));
}

TEST_F(ConnectionTest, TheAppMayEndWhileThePlayerIsFetched) {
    Server.Disturb({.Path = "player/me", .Hold = true});
    Play();
    AwaitRequests("player/me", 1);
    Client.reset();
}

}  // namespace
}  // namespace zorna
