#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace zorna::practice {

inline constexpr int kPriceOfMerchant = 3500;

/// How the merchants stand with one player.
struct MerchantState {
    /// The merchant on a planet, who takes one resource for the others.
    struct Trader {
        std::string Takes;
        /// How often the player has paid for other rates.
        std::size_t Rerolls = 0;
    };
    std::map<int, Trader> Traders = {};
    std::int64_t PriceOfCall = kPriceOfMerchant;
    std::int64_t PriceOfReroll = 500;

    /// What the scrap merchant pays on each planet after bargaining, in percent of what the units have cost.
    std::map<int, int> ScrapShares = {};
    /// The price of bargaining with the scrap merchant. He does not name one of 0.
    std::int64_t PriceOfBargain = 2000;

    /// The one item of the import/export merchant.
    struct Freight {
        std::string Item = "building-30";
        std::int64_t Price = 38'600;
        bool IsPaid = false;
        bool IsTaken = false;
        int SwapsLeft = 2;
        /// A player who has taken the item finds the next one at once, which is the same again.
        bool HasNext = false;
    };
    Freight Import = {};
    std::int64_t PriceOfSwap = 500;
};

}  // namespace zorna::practice
