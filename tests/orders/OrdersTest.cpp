#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "alliance/controllers/AllianceController.h"
#include "alliance/records/AllianceChange.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Technologies.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "practice/World.h"
#include "practice/http/Path.h"
#include "tests/orders/Game.h"
#include "tests/orders/Orders.h"
#include "tests/orders/Realm.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::Disturbance;
using practice::World;

/// The player gives an order, and something comes in its way.
struct Attempt {
    Realm& In;
    const Order& What;
    std::unique_ptr<Game> Device;
    std::optional<Told> Answer;
    bool HasEnded = false;
    Subscription Following;
    Subscription Again;

    void Give() {
        Answer.reset();
        HasEnded = false;
        Following =
            What.Give(*Device).Subscribe([this](const Told& told) { Answer = told; }, [this] { HasEnded = true; });
    }
    /// Waits until the player is told what has become of the order.
    std::string Hear() {
        EXPECT_TRUE(In.Run(*Device, [this] { return HasEnded; })) << "it never ends";
        return !Answer ? "nothing" : Answer->value_or("done");
    }
    /// Waits until the server has the request.
    void AwaitRequest() {
        In.Run(*Device, [this] { return In.Server.Waiting() > 0 || HasEnded; });
    }
    void LookAway(Milliseconds time) {
        Device->SetFocus(false);
        In.Pass(*Device, time);
        Device->SetFocus(true);
    }
};

enum class End {
    /// The order is done, and the player knows.
    Done,
    /// The order is not done, and the player knows. He gives it again, and it is done once.
    NotDone,
    /// The order may be done or not, but whatever the player is told is true.
    True,
    /// Nobody waits for the order any more.
    Unheard,
};

struct Trouble {
    const char* Name;
    End Expected;
    Disturbance Answer = {};
    /// What happens once the server has the request, or before the order where nothing is held.
    std::function<void(Attempt&)> Meanwhile = {};
    /// What happens right after the tap, before anything has gone out.
    std::function<void(Attempt&)> AtOnce = {};
};

const std::vector<Trouble>& Troubles() {
    const auto lookAway = [](Milliseconds time) { return [time](Attempt& order) { order.LookAway(time); }; };
    static const std::vector<Trouble> troubles{
        {"none", End::Done},
        {"double tap", End::Done, {.Hold = true},
            [](Attempt& order) { order.Again = order.What.Give(*order.Device).Subscribe([](const Told&) {}); }},
        {"slow", End::Done, {.Hold = true}, [](Attempt& order) { order.In.Pass(*order.Device, 20s); }},
        {"silent", End::Done, {.Hold = true}, [](Attempt& order) { order.In.Pass(*order.Device, 40s); }},
        {"token used elsewhere", End::Done, {.Status = 403, .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"}}},
        {"cut by a server that keeps its tokens", End::Done, {.Body = "broken off", .Cut = true},
            [](Attempt& order) {
                order.In.Server.Visit([](practice::World& world) { world.Session.KeepsTokens = true; });
            }},
        {"token used elsewhere, another planet shown", End::True,
            {.Status = 403, .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"}, .Hold = true},
            [](Attempt& order) { order.Device->Get<PlanetController>().ChangeToPlanet(5); }},
        {"token used by a fleet to the same target", End::True,
            {.Status = 403, .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"}, .Hold = true},
            [](Attempt& order) {
                order.In.Server.Visit([](practice::World& world) {
                    practice::OrderFleets(world, {.Way = 20min});
                    world.Fleets.Flights.back().To = {{4, 221, 4}};
                });
            }},
        {"cut", End::Done, {.Body = "broken off", .Cut = true}},
        {"500 before", End::NotDone, {.Status = 500}},
        {"503 before", End::NotDone, {.Status = 503}},
        {"500 after", End::Done, {.Status = 500, .Does = true}},
        {"502 after", End::Done, {.Status = 502, .Does = true}},
        {"504 after", End::Done, {.Status = 504, .Does = true}},
        {"504, then done", End::Done, {.Status = 504, .Late = 2s}},
        {"cut, then done", End::Done, {.Status = 504, .Late = 3s, .Body = "x", .Cut = true}},
        {"unheard", End::NotDone, {.Unheard = true}},
        {"unheard, then heard", End::True, {.Late = 2s, .Unheard = true}},
        {"cut, and richer since", End::True, {.Body = "x", .Hold = true, .Cut = true},
            [](Attempt& order) {
                order.In.Server.Visit([](practice::World& world) { world.Player.FindDarkMatter(50'000); });
            }},
        {"pause of 30 ms", End::Done, {.Hold = true}, lookAway(30ms)},
        {"pause of 300 ms", End::Done, {.Hold = true}, lookAway(300ms)},
        {"pause of 5 s", End::Done, {.Hold = true}, lookAway(5s)},
        {"put away at once", End::Done, {}, {}, lookAway(3s)},
        {"cut in a pause", End::Done, {.Body = "x", .Hold = true, .Cut = true},
            [](Attempt& order) {
                order.Device->SetFocus(false);
                order.In.Server.ReleaseHeld();
                order.In.Pass(*order.Device, 2s);
                order.Device->SetFocus(true);
            }},
        {"tunnel", End::Done, {.Body = "x", .Hold = true, .Cut = true},
            [](Attempt& order) {
                order.Device->Connection.Switch(false);
                order.In.Server.ReleaseHeld();
                order.In.Pass(*order.Device, 20s);
                order.Device->Connection.Switch(true);
            }},
        {"another planet here", End::True, {.Hold = true},
            [](Attempt& order) { order.Device->Get<PlanetController>().ChangeToPlanet(5); }},
        {"another planet elsewhere", End::True, {},
            [](Attempt& order) {
                order.In.Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 5; });
            }},
        {"another planet elsewhere, 500 after", End::True, {.Status = 500, .Does = true, .Hold = true},
            [](Attempt& order) {
                order.In.Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 5; });
            }},
        {"screen left", End::Unheard, {.Hold = true}, [](Attempt& order) { order.Following.Dispose(); }},
        {"app ended", End::Unheard, {.Hold = true},
            [](Attempt& order) {
                order.Following.Dispose();
                order.Device = std::make_unique<Game>(order.In);
            }},
    };
    return troubles;
}

struct OrdersTest : testing::TestWithParam<std::size_t> {};

TEST_P(OrdersTest, IsCarriedOutOnceAndToldTruly) {
    const Order& order = Orders()[GetParam()];
    Realm realm;
    const std::string deed = order.Deed;
    const std::string method = deed.substr(0, deed.find(' '));
    const std::string path = deed.substr(method.size() + 1);
    for (const Trouble& trouble : Troubles()) {
        SCOPED_TRACE(std::string(order.Name) + ": " + trouble.Name);
        realm.Reset(order.Prepare);
        std::int64_t planet = 0;
        realm.Server.Visit([&](World& world) { planet = world.Player.Record.at("currentSpaceObjectId"); });
        Attempt attempt{realm, order, std::make_unique<Game>(realm)};
        attempt.Device->LookAt(realm, order);

        Disturbance disturbance = trouble.Answer;
        disturbance.Method = method;
        disturbance.Path = path;
        disturbance.With = order.With;
        const int disturbed = realm.Server.Disturb(disturbance);
        if (!disturbance.Hold && trouble.Meanwhile) {
            trouble.Meanwhile(attempt);
        }
        attempt.Give();
        if (trouble.AtOnce) {
            trouble.AtOnce(attempt);
        }
        if (disturbance.Hold) {
            attempt.AwaitRequest();
            trouble.Meanwhile(attempt);
            realm.Server.Release(disturbed);
        }
        const std::string told = trouble.Expected != End::Unheard ? attempt.Hear() : "";
        realm.Pass(*attempt.Device, 15s);
        EXPECT_TRUE(realm.Server.Release(disturbed) || trouble.Expected == End::True) << "nothing came in its way";

        int elsewhere = 0;
        const auto count = [&] {
            int done = 0;
            for (const practice::Deed& each : realm.TakeDeeds()) {
                if (each.What.starts_with(method + " ") &&
                    practice::MatchPath(path, each.What.substr(method.size() + 1))) {
                    ++done;
                    elsewhere += each.PlanetId != planet ? 1 : 0;
                }
            }
            return done;
        };
        const int done = count();
        const bool isDone = order.Leaves == Order::Trace::Harmless ? done > 0 : done == 1;
        EXPECT_TRUE(isDone || done == 0) << "done " << done << " times";
        if (trouble.Expected == End::Unheard) {
            continue;
        }
        const bool isOpen = told == "CLIENT_ANSWER_LOST";
        // An order that was refused unheard goes out again by itself, except for one that has a price.
        const bool isDeal = done == 0 && attempt.Device->Network.Ordered() == Purpose::Deal;
        if (trouble.Expected == End::Done && !isDeal && !(isOpen && order.Leaves != Order::Trace::Shown)) {
            EXPECT_EQ(told, "done");
        }
        EXPECT_TRUE(isOpen || (told == "done") == isDone) << "told " << told << ", done " << done << " times";
        if (trouble.Expected != End::True && done == 0) {
            attempt.Device->LookAt(realm, order);
            attempt.Give();
            EXPECT_EQ(attempt.Hear(), "done") << "the next time";
            EXPECT_EQ(count(), 1) << "the next time";
        }
        if (std::string_view(path).find("current") != std::string_view::npos || path == "player/me/fleets") {
            EXPECT_EQ(elsewhere, 0);
        }
    }
}

/// What these orders have brought is used up, or cannot be told from what else has come, before the client looks for
/// it.
TEST(UnseenOrdersTest, AreNotGivenAgain) {
    const struct {
        const char* Order;
        std::function<void(World&)> Prepare;
        std::function<void(World&)> Meanwhile;
    } cases[]{
        {"ships",
            [](World& world) {
                const auto now = world.Planets.Now;
                world.Planets.Find(1).Queues["production"] = {{.Id = 77,
                    .Technology = 202,
                    .Mode = "build",
                    .PlanetId = 1,
                    .Work = {.Amount = 3, .Duration = 30s},
                    .Start = now,
                    .End = now + 30s}};
            },
            [](World& world) {
                world.Planets.Find(1).Queues.clear();
                world.Planets.Find(1).Has[202] += 8;
            }},
        {"ships scrapped", [](World& /*world*/) {}, [](World& world) { world.Planets.Find(1).Has[202] += 10; }},
        {"ships scrapped", [](World& /*world*/) {}, [](World& world) { world.Planets.Find(1).Has[202] += 5; }},
    };
    Realm realm;
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Order);
        const Order& order = OrderCalled(each.Order);
        realm.Reset(each.Prepare);
        Attempt attempt{realm, order, std::make_unique<Game>(realm)};
        attempt.Device->Load(realm);
        realm.TakeDeeds();
        const std::string deed = order.Deed;
        realm.Server.Disturb({.Method = "POST", .Path = deed.substr(5), .Body = "x", .Hold = true, .Cut = true});
        attempt.Give();
        attempt.AwaitRequest();
        realm.Server.Visit(each.Meanwhile);
        realm.Server.ReleaseHeld();
        EXPECT_TRUE(realm.Run(*attempt.Device, [&] { return attempt.HasEnded; }));
        EXPECT_EQ(attempt.Answer, Told("CLIENT_ANSWER_LOST"));
        EXPECT_EQ(std::ranges::count(realm.TakeDeeds(), deed, &practice::Deed::What), 1);
    }
}

/// The client still asks which planet is the current one when the player goes to the next.
TEST(LeftPlanetTest, BuildsWhatWasOrderedBefore) {
    Realm realm;
    const Order& order = OrderCalled("mine");
    realm.Reset(order.Prepare);
    Attempt attempt{realm, order, std::make_unique<Game>(realm)};
    attempt.Device->LookAt(realm, order);
    realm.Pass(*attempt.Device, 10s);
    attempt.Give();
    attempt.Device->Get<PlanetController>().ChangeToPlanet(5);
    EXPECT_EQ(attempt.Hear(), "done");
    const auto deeds = realm.TakeDeeds();
    const auto built = std::ranges::find(deeds, order.Deed, &practice::Deed::What);
    ASSERT_NE(built, deeds.end());
    EXPECT_EQ(built->PlanetId, 1);
    const auto& planet = attempt.Device->Get<PlanetModel>();
    realm.Run(*attempt.Device, [&] { return !planet.IsSwitchingPlanets.Value(); });
    EXPECT_EQ(planet.CurrentSpaceObjectId(), 5);
    EXPECT_TRUE(planet.Construction()->empty()) << "that is built elsewhere";
}

/// Another device uses up the player's token, and then changes the offer.
TEST(DealsTest, AreStruckOnlyAsThePlayerHasSeenThem) {
    Realm realm;
    const Order& order = OrderCalled("freight swapped");
    for (const std::int64_t price : {500, 900}) {
        realm.Reset(order.Prepare);
        Attempt attempt{realm, order, std::make_unique<Game>(realm)};
        attempt.Device->LookAt(realm, order);
        realm.Server.Disturb({.Method = "POST",
            .Path = "player/me/importExport/item/bargain",
            .Status = 403,
            .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"},
            .Hold = true});
        attempt.Give();
        attempt.AwaitRequest();
        realm.Server.ReleaseHeld();
        EXPECT_EQ(attempt.Hear(), "CLIENT_NOT_DONE");
        EXPECT_EQ(realm.TakeDeeds().size(), 0);
        realm.Server.Visit([&](World& world) { world.Merchants.PriceOfSwap = price; });
        attempt.Give();
        const bool isSame = price == 500;
        EXPECT_EQ(attempt.Hear(), isSame ? "done" : "Error.BuildList.PriceChanged");
        EXPECT_EQ(realm.TakeDeeds().size(), isSame ? 1 : 0);
    }
}

/// The player was told to check, finds nothing, and tries again.
TEST(DealsTest, ThatArriveAfterAllAreNotPaidTwice) {
    Realm realm;
    for (const std::string_view name : {"item bought", "officer"}) {
        SCOPED_TRACE(name);
        const Order& order = OrderCalled(name);
        realm.Reset(order.Prepare);
        Attempt attempt{realm, order, std::make_unique<Game>(realm)};
        attempt.Device->LookAt(realm, order);
        const std::string deed = order.Deed;
        const std::size_t space = deed.find(' ');
        realm.Server.Disturb(
            {.Method = deed.substr(0, space), .Path = deed.substr(space + 1), .Late = 14s, .Unheard = true});
        for (int i = 0; i < 2; ++i) {
            attempt.Give();
            EXPECT_EQ(attempt.Hear(), "CLIENT_ANSWER_LOST");
            realm.Pass(*attempt.Device, 5s);
        }
        EXPECT_EQ(realm.TakeDeeds().size(), 1);
    }
}

/// Another device has given an order. Then the player changes two things of one record, one right after the other.
TEST(GivenTogetherTest, BothAreSaved) {
    Realm realm;
    realm.Reset();
    Game device(realm);
    device.Load(realm);
    realm.TakeDeeds();
    realm.Server.Visit([](World& world) { ++world.Session.Writes[practice::kFirstPlayer]; });
    int saved = 0;
    const auto save = [&](const AllianceChange& change) {
        return device.Get<AllianceController>().UpdateAllianceInformation(change).Subscribe(
            [&](const auto& result) { saved += result.IsSuccess() ? 1 : 0; });
    };
    const Subscription saving[]{save(AllianceChange::Name("Southern Light")), save(AllianceChange::Tag("SOL"))};
    EXPECT_TRUE(realm.Run(device, [&] { return saved == 2; }));
    EXPECT_EQ(realm.TakeDeeds().size(), 2);
}

/// The screen of the player has not changed yet when he taps a second time. What he wants is done already, so he is
/// told that.
TEST(GivenTwiceTest, WhatIsGoneAlreadyIsGone) {
    Realm realm;
    for (const std::string_view name : {"preset deleted", "notes deleted"}) {
        SCOPED_TRACE(name);
        const Order& order = OrderCalled(name);
        realm.Reset();
        Attempt attempt{realm, order, std::make_unique<Game>(realm)};
        attempt.Device->Load(realm);
        realm.TakeDeeds();
        for (int tap = 0; tap < 2; ++tap) {
            attempt.Give();
            EXPECT_EQ(attempt.Hear(), "done") << "tap " << tap;
        }
        EXPECT_EQ(realm.TakeDeeds().size(), 1);
    }
}

/// The player has left the shipyard and come back before the answer, and orders more.
TEST(GivenTwiceTest, NoOrderOfShipsIsTakenForAnother) {
    Realm realm;
    const Order& order = OrderCalled("ships");
    for (const auto& [amount, isFirstLost, isSecondLost] :
        {std::tuple(5, false, false), {3, false, false}, {3, true, false}, {3, false, true}}) {
        realm.Reset(order.Prepare);
        Attempt first{realm, order, std::make_unique<Game>(realm)};
        first.Device->LookAt(realm, order);
        const int held = realm.Server.Disturb({.Method = "POST", .Hold = true, .Unheard = isFirstLost});
        first.Give();
        first.AwaitRequest();
        realm.Server.Disturb({.Method = "POST", .Unheard = isSecondLost});
        std::string second;
        const Subscription following =
            first.Device->Get<BuildListController>()
                .BuildProductionItem({.Id = 202, .BuildType = {BuildTypes::Ship}}, amount, 0, {})
                .Subscribe([&](const auto& told) { second = told.IsSuccess() ? "done" : told.LocalizedError().Key; });
        realm.Server.Release(held);
        EXPECT_EQ(first.Hear(), isFirstLost ? "CLIENT_ANSWER_LOST" : "done");
        EXPECT_TRUE(realm.Run(*first.Device, [&] { return !second.empty(); }));
        const bool isEqual = amount == 5;
        EXPECT_EQ(second, isEqual ? "CLIENT_ORDER_UNDER_WAY" : isSecondLost ? "CLIENT_ANSWER_LOST" : "done");
        EXPECT_EQ(std::ranges::count(realm.TakeDeeds(), order.Deed, &practice::Deed::What),
            isEqual || isFirstLost || isSecondLost ? 1 : 2);
    }
}

INSTANTIATE_TEST_SUITE_P(Every, OrdersTest, testing::Range(std::size_t{0}, Orders().size()), [](const auto& info) {
    std::string name = Orders()[info.param].Name;
    std::ranges::replace_if(name, [](char c) { return std::isalnum(static_cast<unsigned char>(c)) == 0; }, '_');
    return name;
});

}  // namespace
}  // namespace zorna
