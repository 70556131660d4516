#include <gtest/gtest.h>

#include <iostream>

#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/records/GalaxyView.h"
#include "player/controllers/PlayerController.h"
#include "tests/orders/Game.h"
#include "tests/orders/Orders.h"
#include "tests/orders/Realm.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

using Event = std::function<void(Realm&, Game&)>;

/// What a player on a train meets. Connections that he had before an event are silent for ever.
struct Stretch {
    const char* Name;
    Milliseconds Answer;
    Event BeforeTheTap = {};
    Event AfterTheTap = {};
    /// How long it takes the client to doubt a connection that has ended without a word.
    Milliseconds Doubt{};
    /// The time from the tap to what comes after it.
    Milliseconds Until = 500ms;

    friend std::ostream& operator<<(std::ostream& list, const Stretch& stretch) { return list << stretch.Name; }
};

void GoThroughTunnel(Realm& realm, Game& game) {
    game.Connection.Switch(false);
    game.Signals.Fire(ConnectivityChanged{false});
    realm.Way->SetNetwork(false);
    realm.Pass(game, 20s);
    realm.Way->SetNetwork(true);
    game.Connection.Switch(true);
    game.Signals.Fire(ConnectivityChanged{true});
}

/// A tunnel in which the phone does not notice that it has no network.
void GoThroughUntoldTunnel(Realm& realm, Game& game) {
    realm.Way->SetNetwork(false);
    realm.Pass(game, 20s);
    realm.Way->SetNetwork(true);
}

void ChangeNetwork(Realm& realm, Game& game) {
    realm.Way->SetNetwork(true);
    game.Connection.Switch(true);
}

/// The phone sleeps and wakes up in another network. The first answer is there by then, and the phone tells of the
/// change only after the next question.
void SleepOnTheWay(Realm& realm, Game& game) {
    realm.Advance(500ms);
    realm.Time.Sleep(25s);
    realm.Way->SetNetwork(true);
    realm.Pass(game, 250ms);
    game.Connection.Switch(true);
}

TEST(DealOnTheWayTest, ThatIsLostIsNotStruckLater) {
    Realm realm;
    for (const std::string_view name :
        {"item bought", "officer", "ships scrapped", "freight bought", "finish now", "tier given up"}) {
        SCOPED_TRACE(name);
        const Order& order = OrderCalled(name);
        realm.Reset(order.Prepare);
        realm.Way = std::make_unique<Line>(realm.Server.Port());
        Game game(realm);
        game.LookAt(realm, order);
        realm.Way->SetAnswerTime(2s);
        std::optional<Told> told;
        const auto following = order.Give(game).Subscribe([&](const Told& result) { told = result; });
        ASSERT_TRUE(realm.Run(game, [&] { return game.Network.Ordered().has_value(); }));
        realm.Pass(game, 500ms);
        ChangeNetwork(realm, game);
        const TimePoint fine = realm.Time.UtcNow();
        ASSERT_TRUE(realm.Run(game, [&] { return told.has_value(); }));
        EXPECT_LE(realm.Time.UtcNow() - fine, 20s) << "It might still have arrived.";
        EXPECT_EQ(*told, Told("CLIENT_ANSWER_LOST"));
        EXPECT_EQ(realm.TakeDeeds().size(), 0);
    }
}

struct TrainTest : testing::TestWithParam<Stretch> {};

/// Not an order, but what players do most.
const Order kNextSystem{"next system", "POST galaxy/{}/system/{}",
    [](GalaxyController& galaxy) { return galaxy.UpdateGalaxyView({4, 222, 1}); }};

TEST_P(TrainTest, TellsTheTruthAndWaitsNoLongerThanItMust) {
    const Stretch& stretch = GetParam();
    Realm realm;
    for (const std::string_view name : {"mine", "message", "another planet", "next system", "fleet"}) {
        const Order& order = name == kNextSystem.Name ? kNextSystem : OrderCalled(name);
        realm.Reset(order.Prepare);
        realm.Way = std::make_unique<Line>(realm.Server.Port());
        Game game(realm);
        game.Load(realm);
        realm.TakeDeeds();
        realm.Way->SetAnswerTime(stretch.Answer);
        // After these requests the client knows how long answers take.
        for (int i = 0; i < 3; ++i) {
            bool hasEnded = false;
            const auto looking = game.Get<PlayerController>().UpdatePlayer().OnEnd([&] { hasEnded = true; });
            realm.Run(game, [&] { return hasEnded; });
        }
        if (stretch.BeforeTheTap) {
            stretch.BeforeTheTap(realm, game);
        }

        std::optional<Told> told;
        const auto tap = [&] {
            told.reset();
            return order.Give(game).Subscribe([&](const Told& result) { told = result; });
        };
        Subscription following = tap();
        if (stretch.AfterTheTap) {
            realm.Pass(game, stretch.Until);
            stretch.AfterTheTap(realm, game);
        }
        const TimePoint fine = realm.Time.UtcNow();
        ASSERT_TRUE(realm.Run(game, [&] { return told.has_value(); })) << name;
        const std::chrono::duration<double> waited = realm.Time.UtcNow() - fine;
        std::cout << stretch.Name << ", " << name << ": " << told->value_or("done") << " after " << waited.count()
                  << " s\n";
        realm.Pass(game, 15s);
        // Setting the planet may happen twice without harm.
        const std::size_t done = realm.TakeDeeds().size();
        EXPECT_LE(done, name == "another planet" ? 2 : 1) << name;
        const bool isLost = *told != Told();
        // Each new connection costs two answers more. There may be two of them: for the first request, and for what is
        // asked at once.
        EXPECT_LE(waited, (3 + 2 + 2) * stretch.Answer + stretch.Doubt + (isLost ? 11s : 1s)) << name;
        if (!isLost) {
            EXPECT_TRUE(name != "message" || waited <= 10s);
            continue;
        }
        EXPECT_TRUE(stretch.AfterTheTap) << name << ": nothing has cut it off";
        // What a look into a system has cost shows nowhere.
        const bool isLook = name == kNextSystem.Name;
        EXPECT_EQ(*told, Told(isLook ? "CLIENT_CONNECTION_ERROR" : "CLIENT_ANSWER_LOST")) << name;
        EXPECT_TRUE(done == 0 || isLook) << name;
        following = tap();
        ASSERT_TRUE(realm.Run(game, [&] { return told.has_value(); })) << name;
        EXPECT_EQ(*told, Told()) << name;
        EXPECT_EQ(realm.TakeDeeds().size(), 1) << name;
    }
}

INSTANTIATE_TEST_SUITE_P(Every, TrainTest,
    testing::Values(Stretch{"answers after 2 s", 2s}, Stretch{"answers after 6 s", 6s},
        Stretch{"after a tunnel", 2s, GoThroughTunnel},
        Stretch{"after an untold tunnel", 2s, GoThroughUntoldTunnel, {}, 4s},
        Stretch{"into a tunnel", 2s, {}, GoThroughTunnel}, Stretch{"after another network", 2s, ChangeNetwork},
        Stretch{"into another network", 2s, {}, ChangeNetwork},
        Stretch{"answered into another network", 2s, {}, ChangeNetwork, {}, 1500ms},
        Stretch{"asleep", 1s, {}, SleepOnTheWay, 4s}),
    [](const auto& info) {
        std::string name = info.param.Name;
        std::ranges::replace(name, ' ', '_');
        return name;
    });

}  // namespace
}  // namespace zorna
