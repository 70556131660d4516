#include "practice/store/Store.h"

#include <fmt/format.h>

#include <algorithm>

#include "practice/World.h"

namespace zorna::practice {
namespace {

const StoreProduct& ProductOf(const std::string& id) {
    const auto product = std::ranges::find(StoreProducts(), id, &StoreProduct::Id);
    if (product == StoreProducts().end()) {
        throw Refusal{404, {"ProductUnavailable"}};
    }
    return *product;
}

Json RecordOf(const StoreProduct& product) {
    return {{"id", product.Id}, {"title", fmt::format("{} DZ", product.Amount)}, {"price", std::stod(product.Price)},
        {"currency", "EUR"}};
}

Json RecordOf(const StorePurchase& purchase, const StoreState& store) {
    Json record = RecordOf(ProductOf(purchase.Product));
    record["receipt"] = Json{{"Store", "practice"}, {"TransactionID", purchase.Token}}.dump();
    record["account"] = store.KnowsAccounts ? purchase.Account : "";
    return record;
}

Answer GetProducts(const Request&, World&) {
    Json products = Json::array();
    for (const StoreProduct& product : StoreProducts()) {
        products.push_back(RecordOf(product));
    }
    return {200, products};
}

Answer GetPurchases(const Request&, World& world) {
    Json open = Json::array();
    for (const auto& [token, purchase] : world.Store.Sold) {
        if (purchase.IsPaid && !purchase.IsConfirmed) {
            open.push_back(RecordOf(purchase, world.Store));
        }
    }
    return {200, open};
}

Answer PostPurchase(const Request& request, World& world) {
    const Json order = request.Content();
    const std::string id = ProductOf(order.at("product")).Id;
    auto& sold = world.Store.Sold;
    if (std::ranges::any_of(
            sold, [&](const auto& entry) { return entry.second.Product == id && !entry.second.IsConfirmed; })) {
        throw Refusal{409, {"ExistingPurchasePending"}};
    }
    const std::string token = fmt::format("practice.{:04}", sold.size() + 1);
    sold[token] = {token, id, order.at("account"), !world.Store.PaysLater};
    return world.Store.PaysLater ? Answer{202} : Answer{201, RecordOf(sold[token], world.Store)};
}

Answer PostConfirmation(const Request& request, World& world) {
    const auto purchase = world.Store.Sold.find(request.Content().at("token"));
    if (purchase == world.Store.Sold.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}};
    }
    purchase->second.IsConfirmed = true;
    return {204};
}

Json DarkMatter(std::int64_t amount) {
    return {{{"resource", "darkMatter"}, {"amount", amount}, {"bought", amount}, {"found", 0}}};
}

Answer GetOfferedProducts(const Request&, World& world) {
    Json products = Json::array();
    for (const StoreProduct& product : StoreProducts()) {
        const bool hasBonus = product.BonusPercent > 0 && world.Store.IsHappyHour;
        const std::int64_t usual = UsualAmount(product);
        products.push_back({{"id", product.Id}, {"image", "dz"},
            {"resources", DarkMatter(hasBonus ? product.Amount : usual)}, {"displayModifiers", Json::array()}});
        if (hasBonus) {
            products.back()["displayModifiers"].push_back({{"type", "quantityBonus"},
                {"bonusPercent", product.BonusPercent}, {"originalResources", DarkMatter(usual)},
                {"endTime", UnixTime(std::chrono::floor<std::chrono::days>(world.Now()) + std::chrono::days(3))}});
        }
    }
    return {200, products};
}

}  // namespace

const std::vector<StoreProduct>& StoreProducts() {
    static const std::vector<StoreProduct> all{
        {"dz.10000", 10'000, 0, "1.99"},
        {"dz.29000", 29'000, 0, "4.99"},
        {"dz.78000", 78'000, 20, "9.99"},
        {"dz.168000", 168'000, 20, "19.99"},
        {"dz.456000", 456'000, 20, "49.99"},
        {"dz.1140000", 1'140'000, 20, "99.99"},
    };
    return all;
}

std::int64_t UsualAmount(const StoreProduct& product) { return product.Amount * 100 / (100 + product.BonusPercent); }

std::vector<Endpoint> StoreEndpoints() {
    return {
        {"GET", "products", GetProducts},
        {"GET", "purchases", GetPurchases},
        {"POST", "purchases", PostPurchase},
        {"POST", "confirmations", PostConfirmation},
    };
}

std::vector<Endpoint> ProductEndpoints() { return {{"GET", "player/me/store/products", GetOfferedProducts}}; }

}  // namespace zorna::practice
