#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/enums/Resources.h"
#include "core/time/ManualClock.h"
#include "merchants/models/ExchangeMerchantViewModel.h"
#include "merchants/models/ImportExportBid.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using enum ResourceType;
using testing::ElementsAre;

Modifier Counts(ResourceType resource, const char* factor) {
    return {.Percentage = Decimal::TryParse(factor).value(), .Resource = resource};
}

struct ExchangeTest : testing::Test {
    ExchangeTest() {
        Has(0, 100'000, 1000);
        Trade.Deal({Deuterium, {Counts(Metal, "3"), Counts(Crystal, "2"), Counts(Deuterium, "1")}});
    }
    void Has(double metal, double capacity, double deuterium) {
        Models.Resources.SetResources(
            std::vector<Resource>{{.Type = Metal, .Amount = metal, .StorageCapacity = capacity},
                {.Type = Crystal, .StorageCapacity = 100'000},
                {.Type = Deuterium, .Amount = deuterium, .StorageCapacity = 100'000}});
    }
    std::vector<std::int64_t> Most() const {
        std::vector<std::int64_t> most;
        for (const auto& trade : Trade.Trades().Value()) {
            most.push_back(trade.MaxAmount);
        }
        return most;
    }

    ManualClock Time;
    PlanetModels Models;
    ExchangeMerchantViewModel Trade{Models.Resources};
};

TEST_F(ExchangeTest, LeavesNoMoreThanThereIs) {
    EXPECT_THAT(Most(), ElementsAre(3000, 2000, 1000));
    Trade.SetAmount(Metal, 1500);
    EXPECT_THAT(Most(), ElementsAre(3000, 1000, 500));
    Trade.SetAmount(Crystal, 5000);
    EXPECT_THAT(Most(), ElementsAre(1500, 1000, 0));
    EXPECT_EQ(Trade.Price(), 1000);
    EXPECT_THAT(Trade.GetTradeResources(), ElementsAre(ResourceAmount{Metal, 1500}, ResourceAmount{Crystal, 1000}));
    Trade.SetAmount(Crystal, -7);
    EXPECT_THAT(Most(), ElementsAre(3000, 1000, 500));
}

TEST_F(ExchangeTest, KeepsToTheStorages) {
    Trade.SetAmount(Metal, 3000);
    Has(97'500, 100'000, 1000);
    EXPECT_EQ(Trade.Find(Metal)->Amount, 2500);
    Has(100'010, 100'000, 1000);
    EXPECT_THAT(Most(), ElementsAre(0, 2000, 1000));
}

TEST_F(ExchangeTest, ComesOutToTheUnit) {
    // Rounding each step would lose a third of each unit.
    Trade.Deal({Metal, {Counts(Metal, "3"), Counts(Crystal, "2"), Counts(Deuterium, "0.9")}});
    Has(1000, 100'000, 0);
    EXPECT_THAT(Most(), ElementsAre(1000, 666, 300));
    Trade.SetAmount(Deuterium, 300);
    EXPECT_THAT(Most(), ElementsAre(0, 0, 300));
}

TEST_F(ExchangeTest, OtherRatesKeepTheAmountsAndAnotherMerchantDoesNot) {
    Trade.SetAmount(Metal, 2900);
    Trade.Deal({Deuterium, {Counts(Metal, "2.5"), Counts(Deuterium, "1")}});
    EXPECT_THAT(Most(), ElementsAre(2500, 0, 0));
    EXPECT_EQ(Trade.Find(Metal)->Amount, 2500);
    Trade.Deal({Metal, {Counts(Metal, "3"), Counts(Crystal, "2"), Counts(Deuterium, "0")}});
    EXPECT_THAT(Trade.GetTradeResources(), ElementsAre(ResourceAmount{Crystal, 0}, ResourceAmount{Deuterium, 0}));
}

struct BidCase {
    std::int64_t Price;
    const char* Factor;
    std::int64_t Typed;
    std::int64_t Amount;
};

TEST(ImportExportBidTest, ReachesEveryPriceExactly) {
    for (const BidCase& each :
        {BidCase{1000, "1.5", 1000, 667}, {1014, "1.3", 9999, 780}, {16'777'217, "1", 99'999'999, 16'777'217},
            {9'007'199'254'740'993, "1", 9'007'199'254'740'995, 9'007'199'254'740'993}}) {
        ImportExportBid bid;
        bid.Show({.Price = each.Price, .ResourceMultiplier = {Counts(Crystal, each.Factor)}});
        bid.SetAmount(Crystal, each.Typed);
        EXPECT_EQ(bid.Find(Crystal).Amount, each.Amount);
        EXPECT_EQ(bid.TotalPrice(), each.Price);
        bid.SetAmount(Crystal, each.Amount - 1);
        EXPECT_FALSE(bid.IsEnough());
    }
}

TEST(ImportExportBidTest, AsksForNoMoreThanIsMissingOrThere) {
    ImportExportBid bid;
    const MerchantImportExportOffer offer{
        .Price = 10'000, .ResourceMultiplier = {Counts(Metal, "1"), Counts(Deuterium, "3")}};
    bid.Show(offer);
    bid.SetStock(Metal, 4000);
    EXPECT_EQ(bid.MaxPossible(Metal), 4000);
    bid.SetAmount(Metal, 5000);
    EXPECT_EQ(bid.MaxPossible(Metal), 5000) << "what is bid already stays";
    bid.SetAmount(Metal, 4000);
    EXPECT_EQ(bid.MaxPossible(Deuterium), 2000);
    EXPECT_EQ(bid.MaxPossible(Crystal), 0);
    bid.SetAmount(Deuterium, 5000);
    EXPECT_TRUE(bid.IsEnough());
    EXPECT_THAT(bid.Payment(7).MerchantPayments,
        ElementsAre(MerchantPayment{ResourceSettlementType::SpaceObjectResource, Metal, 4000, 7},
            MerchantPayment{ResourceSettlementType::SpaceObjectResource, Deuterium, 2000, 7}));
    bid.Show(offer);
    EXPECT_TRUE(bid.IsEnough()) << "the same offer again takes nothing back";

    MerchantImportExportOffer paid = offer;
    paid.HasBought = true;
    bid.Show(paid);
    bid.Show(offer);
    EXPECT_EQ(bid.TotalPrice(), 0) << "the next item may cost the same";
}

}  // namespace
}  // namespace zorna
