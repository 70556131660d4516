#include <QCoreApplication>
#include <random>

#include "account/tests/LobbyTest.h"
#include "shell/analytics/GamingServicesStarter.h"
#include "shop/controllers/StoreController.h"
#include "shop/models/StoreModel.h"
#include "shop/store/PlatformStoreAdapter.h"
#include "shop/store/PracticeStore.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::Disturbance;
using practice::World;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

constexpr const char* kSmall = "dz.10000";
constexpr const char* kLarge = "dz.78000";
constexpr const char* kPayments = "account/{}/payments";

struct RunningServices final : IGamingServices {
    Status State() const override { return Status::Initialized; }
    Task<> Initialize(std::string) override { co_return; }
};

struct StoreTest : LobbyTest {
    /// The game of one account, from its start to its end.
    struct Game {
        explicit Game(StoreTest& test)
            : Phone(test.Transport, test.Server.At().Store)
            , Store(test.Tokens, test.GameServerTest::Api, test.App->Api, test.Configuration, test.App->Model, Model,
                  Adapter, test.Preferences, test.Bus) {
            Store.OnIapSucceeded()
                .Subscribe([this](const StorePurchase& purchase) { Bought.push_back(purchase.Product.Id); })
                .AddTo(Following);
            Store.OnIapFailed()
                .Subscribe([this](const StorePurchase& purchase) { Failures.push_back(purchase.Reason); })
                .AddTo(Following);
        }
        PracticeStore Phone;
        RunningServices Services;
        GamingServicesStarter Starter{Services};
        PlatformStoreAdapter Adapter{Phone, Starter};
        StoreModel Model;
        StoreController Store;
        std::vector<std::string> Bought;
        std::vector<FailureReason> Failures;
        Lifetime Following;
    };

    /// The player of this address plays his first or second account; whatever was running is killed.
    void Play(const std::string& email, std::size_t account = 0) {
        Current.reset();
        if (email != Email) {
            Restart();
            EXPECT_TRUE(SignIn(email));
            EXPECT_TRUE(Result(App->Users.UpdateLobbyAccount()).IsSuccess());
            Email = email;
        }
        Server.Visit([&](World& world) { Account = world.Lobby.FindByEmail(email)->Accounts.at(account).Id; });
        App->Model.SelectedGameAccountId = Account;
        Current = std::make_unique<Game>(*this);
    }
    /// Runs the event loop until `isOver`; false when that takes too long.
    bool Until(const std::function<bool()>& isOver, std::chrono::milliseconds patience = kPatience) {
        const auto end = std::chrono::steady_clock::now() + patience;
        while (!isOver()) {
            if (std::chrono::steady_clock::now() > end) {
                return false;
            }
            QEventLoop loop;
            QTimer::singleShot(1, &loop, &QEventLoop::quit);
            loop.exec();
        }
        return true;
    }
    bool IsAllConfirmed() {
        bool isIt = true;
        Server.Visit([&](World& world) {
            for (const auto& [token, purchase] : world.Store.Sold) {
                isIt = isIt && purchase.IsConfirmed;
            }
        });
        return isIt;
    }
    std::map<std::string, std::string> Credited() {
        std::map<std::string, std::string> credited;
        Server.Visit([&](World& world) { credited = world.Store.Credited; });
        return credited;
    }

    std::unique_ptr<Game> Current;
    std::string Email;
    std::string Account;
};

TEST_F(StoreTest, TheLedgerReadsWhatWasWrittenLongAgo) {
    EXPECT_EQ(ProductLedger::HashOf(""), 371857150);
    EXPECT_EQ(ProductLedger::HashOf("abc"), 1099313834);
    ProductLedger(Preferences).Add(kSmall, "a");
    EXPECT_EQ(ProductLedger(Preferences).GetAccountId({.Id = kSmall}), "a");
    Preferences.Set("ProductLedger", "damaged");
    EXPECT_EQ(ProductLedger(Preferences).GetAccountId({.Id = kSmall}), "");
}

TEST_F(StoreTest, TheStoreIsOpenedOnlyForAnotherList) {
    Play("nova@example.org");
    EXPECT_TRUE(Result(Current->Store.UpdatePurchasables()).IsSuccess());
    const PurchasableItems sold = Current->Store.StoreProducts();
    EXPECT_EQ(sold.at(2).Price + sold[2].ISOCurrency, "9.99EUR");
    EXPECT_EQ(sold[2].DisplayModifiers.at(0).BonusPercent, 20);
    Sent();
    EXPECT_TRUE(Result(Current->Store.UpdatePurchasables()).IsSuccess());
    EXPECT_THAT(Sent(), Not(Contains("GET products")));

    Play("nova@example.org");
    Server.Disturb({.Path = "products", .Status = 503});
    EXPECT_EQ(
        Result(Current->Store.UpdatePurchasables()).LocalizedError(), Localizable("DMStore.PurchasingUnavailable"));
    EXPECT_THAT(Current->Store.StoreProducts(), IsEmpty());
    EXPECT_TRUE(Result(Current->Store.UpdatePurchasables()).IsSuccess());
    EXPECT_EQ(Current->Store.StoreProducts().size(), 6U);
}

TEST_F(StoreTest, APromotionIsOverWhenItsTimeIs) {
    Play("nova@example.org");
    Result(Current->Store.UpdatePurchasables());
    const auto offered = [this] { return *Find(Current->Model.Purchasables().Value(), kLarge); };
    EXPECT_EQ(offered().DarkMatter()->Amount, 78'000);
    Sent();
    Time.Advance(*offered().DisplayModifiers.front().EndTime - ServerDateTime::UtcNow());
    EXPECT_THAT(offered().DisplayModifiers, IsEmpty());
    EXPECT_EQ(offered().DarkMatter()->Amount, 65'000);
    // The phone's store may first be asked for what it has sold.
    std::vector<std::string> sent;
    while (!std::ranges::count(sent, "GET player/me/store/products") && WaitForRequests(1)) {
        std::ranges::copy(Sent(), std::back_inserter(sent));
    }
    EXPECT_THAT(sent, Contains("GET player/me/store/products"));
}

TEST_F(StoreTest, APromotionThatAnOddClockHasEndedIsBackWithTheNextAnswer) {
    Play("nova@example.org");
    Result(Current->Store.UpdatePurchasables());
    const PurchasableItems offered = Current->Model.Purchasables().Value();
    ServerTime.SetServerTime(*Find(offered, kLarge)->DisplayModifiers.front().EndTime);
    Current->Model.DropPast();
    EXPECT_NE(Current->Model.Purchasables().Value(), offered);
    Result(Current->Store.UpdatePurchasables());
    EXPECT_EQ(Current->Model.Purchasables().Value(), offered);
}

TEST_F(StoreTest, OnlyWhatIsSettledIsConfirmed) {
    const struct {
        Disturbance Trouble;
        FailureReason Told;
        bool IsConfirmed;
    } cases[] = {
        {{.Path = kPayments, .Status = 409, .ErrorTypes = {"PAYMENT_DELIVERED_TO_OTHER_ACCOUNT"}},
            FailureReason::PaymentDeliveredToOtherAccount, true},
        {{.Path = kPayments, .Status = 429, .ErrorTypes = {"TOO_MANY_REQUESTS"}}, FailureReason::TooManyRequests,
            false},
        {{.Path = kPayments, .Status = 409, .ErrorTypes = {"PURCHASE_PENDING"}}, FailureReason::PurchasePending, false},
        {{.Path = kPayments, .Status = 503}, FailureReason::ServiceError, false},
        {{.Path = kPayments, .Status = 500, .ErrorTypes = {"None"}}, FailureReason::ServiceError, false},
        {{.Path = kPayments, .Body = "x", .Cut = true}, FailureReason::NetworkError, false},
    };
    for (const auto& [trouble, told, isConfirmed] : cases) {
        Server.Visit([](World& world) { world.Store = {}; });
        Play("nova@example.org");
        Result(Current->Store.UpdatePurchasables());
        Server.Disturb(trouble);
        Current->Store.BuyProduct(kSmall);
        EXPECT_TRUE(Until([&] { return !Current->Failures.empty(); }));
        EXPECT_THAT(Current->Failures, ElementsAre(told));
        EXPECT_EQ(isConfirmed ? Until([&] { return IsAllConfirmed(); }) : IsAllConfirmed(), isConfirmed)
            << ToEnumMemberString(told);
        // The next look at the store brings what is still open.
        Result(Current->Store.UpdatePurchasables());
        EXPECT_TRUE(Until([&] { return IsAllConfirmed(); }));
        EXPECT_EQ(Current->Bought.size(), isConfirmed ? 0U : 1U);
    }
}

TEST_F(StoreTest, TheDeviceRemembersWhoHasPaidWhereTheStoreDoesNot) {
    Server.Visit([](World& world) { world.Store.KnowsAccounts = false; });
    Play("nova@example.org");
    const std::string payer = Account;
    Result(Current->Store.UpdatePurchasables());
    const int held = Server.Disturb({.Method = "POST", .Path = "purchases", .Hold = true});
    Current->Store.BuyProduct(kSmall);
    EXPECT_TRUE(Until([&] { return Server.Waiting() > 0; }));
    Play("nova@example.org", 1);
    Server.Release(held);
    Result(Current->Store.UpdatePurchasables());
    EXPECT_TRUE(Until([&] { return IsAllConfirmed(); }));
    EXPECT_THAT(Credited(), ElementsAre(testing::Pair(testing::_, payer)));
}

TEST_F(StoreTest, APurchaseWaitsForThePersonWhoHasPaid) {
    Play("nova@example.org");
    const std::string payer = Account;
    Result(Current->Store.UpdatePurchasables());
    Server.Disturb({.Path = kPayments, .Status = 503});
    Current->Store.BuyProduct(kSmall);
    EXPECT_TRUE(Until([&] { return !Current->Failures.empty(); }));

    Play("marchetti@example.org");
    Sent();
    bool isTold = false;
    Current->Adapter.OnPurchaseSucceeded().Subscribe([&](const auto&) { isTold = true; }).AddTo(Current->Following);
    Result(Current->Store.UpdatePurchasables());
    EXPECT_TRUE(Until([&] { return isTold; }));
    // The lobby answers one request after the other.
    Result(App->Users.UpdateLobbyAccount());
    EXPECT_THAT(Sent(), Not(Contains(testing::EndsWith("payments"))));
    EXPECT_FALSE(IsAllConfirmed());

    Play("nova@example.org");
    Result(Current->Store.UpdatePurchasables());
    EXPECT_TRUE(Until([&] { return IsAllConfirmed(); }));
    EXPECT_THAT(Credited(), ElementsAre(testing::Pair(testing::_, payer)));
}

/// Plays everything that can come between a purchase and its end, in any order: --gtest_repeat=50 plays a thousand.
struct PurchaseOrders : StoreTest {
    std::size_t Roll(std::size_t sides) { return std::uniform_int_distribution<std::size_t>(0, sides - 1)(Dice); }

    void PlayAnybody() {
        const std::pair<const char*, std::size_t> accounts[] = {
            {"nova@example.org", 0}, {"nova@example.org", 1}, {"marchetti@example.org", 0}};
        const auto& [email, account] = accounts[Roll(std::size(accounts))];
        Play(email, account);
        Log += " play " + Account.substr(Account.size() - 2);
        Current->Store.UpdatePurchasables();
    }
    void Buy() {
        const char* product = Roll(2) == 0 ? kSmall : kLarge;
        if (Current->Adapter.GetProduct(product) == nullptr) {
            return;
        }
        Current->Store.BuyProduct(product);
        Log += std::string(" buy ") + product;
    }
    void Disturb() {
        const Disturbance troubles[] = {
            {.Path = kPayments, .Body = "x", .Cut = true},
            {.Path = kPayments, .Times = 3, .Status = 503},
            {.Path = kPayments, .Status = 500, .Does = true},
            {.Path = kPayments, .Hold = true},
            {.Path = "confirmations", .Status = 503},
            {.Path = "confirmations", .Hold = true},
            {.Method = "POST", .Path = "purchases", .Status = 409, .ErrorTypes = {"UserCancelled"}},
            {.Method = "POST", .Path = "purchases", .Body = "x", .Cut = true},
            {.Method = "POST", .Path = "purchases", .Hold = true},
        };
        const std::size_t trouble = Roll(std::size(troubles));
        Log += " trouble " + std::to_string(trouble);
        Server.Disturb(troubles[trouble]);
    }
    void Step() {
        switch (Roll(7)) {
            case 0:
            case 1:
                Buy();
                return;
            case 2:
                Disturb();
                return;
            case 3:
                PlayAnybody();
                return;
            case 4:
                Log += " told twice";
                Current->Adapter.UpdateProducts({kSmall, kLarge});
                return;
            case 5:
                Log += " release";
                Server.ReleaseHeld();
                return;
            default:
                Server.Visit([&](World& world) { world.Store.PaysLater = Roll(2) == 0; });
        }
    }
    /// In the end every player looks into his game once more.
    void Settle() {
        Server.Visit([](World& world) {
            world.Store.PaysLater = false;
            for (auto& [token, purchase] : world.Store.Sold) {
                purchase.IsPaid = true;
            }
        });
        for (int round = 0; round < 10 && (round < 2 || !IsAllConfirmed()); ++round) {
            Server.ReleaseHeld();
            Play(round % 2 == 0 ? "nova@example.org" : "marchetti@example.org");
            Until([&] { return !Server.IsWorking(); });
            Current->Store.UpdatePurchasables();
            // The wait is longer each time, for machines that have more to do.
            Until([&] { return IsAllConfirmed(); }, (round + 1) * (round + 1) * 100ms);
        }
    }

    std::mt19937 Dice;
    std::string Log;
};

/// The orders are always the same, unless --gtest_random_seed names others.
TEST_F(PurchaseOrders, WhateverComesBetweenEachPurchaseIsCreditedOnceToItsAccount) {
    constexpr int kOrders = 20;
    std::size_t purchases = 0;
    std::int64_t balance = 0;
    Server.Visit([&](World& world) { balance = world.Player.DarkMatter(); });
    for (int order = 0; order < kOrders; ++order) {
        const int seed = GTEST_FLAG_GET(random_seed) + order;
        Dice.seed(static_cast<std::uint32_t>(seed));
        Log = "seed " + std::to_string(seed) + ":";
        Server.Visit([&](World& world) {
            world.Store = {};
            world.Player.PayDarkMatter(world.Player.DarkMatter() - balance);
        });
        Preferences.Remove("ProductLedger");
        PlayAnybody();
        for (std::size_t steps = 6 + Roll(10); steps > 0; --steps) {
            Step();
            Until([] { return false; }, std::chrono::milliseconds(Roll(12)));
        }
        Settle();
        Server.Visit([&](World& world) {
            purchases += world.Store.Sold.size();
            std::int64_t bought = 0;
            for (const auto& [token, purchase] : world.Store.Sold) {
                EXPECT_TRUE(purchase.IsConfirmed) << Log;
                EXPECT_EQ(world.Store.Credited[token], purchase.Account) << Log;
                bought += purchase.Account != world.Lobby.FindByEmail("nova@example.org")->Accounts[0].Id ? 0
                          : purchase.Product == kSmall                                                    ? 10'000
                                                                                                          : 78'000;
            }
            EXPECT_EQ(world.Player.DarkMatter(), balance + bought) << Log;
        });
    }
    RecordProperty("purchases", static_cast<int>(purchases));
    EXPECT_GT(purchases, 0U);
}

}  // namespace
}  // namespace zorna
