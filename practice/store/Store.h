#pragma once

#include <map>
#include <string>
#include <vector>

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

/// What the phone's store sells, and how much of the premium currency is in it.
struct StoreProduct {
    std::string Id;
    std::int64_t Amount;
    /// By how many percent the amount is larger than usual; 0: as always.
    int BonusPercent;
    const char* Price;
};
const std::vector<StoreProduct>& StoreProducts();
std::int64_t UsualAmount(const StoreProduct& product);

struct StorePurchase {
    std::string Token;
    std::string Product;
    /// The game account that the app has named.
    std::string Account;
    bool IsPaid = true;
    bool IsConfirmed = false;
};

/// The store of the phone that plays here. Nobody pays anything.
struct StoreState {
    /// All purchases that were ever made, by token.
    std::map<std::string, StorePurchase> Sold;
    /// From now on payments take their time: a purchase waits until it is `IsPaid`.
    bool PaysLater = false;
    /// Some products hold more for the same money.
    bool IsHappyHour = true;
    /// Whether the store gives back the account that a purchase was for.
    bool KnowsAccounts = true;

    /// The account that has got what each token was worth.
    std::map<std::string, std::string> Credited;
};

std::vector<Endpoint> StoreEndpoints();
/// The endpoints of the game that say what the app may offer.
std::vector<Endpoint> ProductEndpoints();

}  // namespace zorna::practice
