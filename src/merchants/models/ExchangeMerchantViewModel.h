#pragma once

#include <array>

#include "core/enums/ResourceKinds.h"
#include "core/streams/ReactiveProperty.h"
#include "merchants/records/ExchangeOffer.h"

namespace zorna {

class ResourcesModel;

/// What the player wants from the merchant who takes one resource for the others, and what that leaves of it. All of it
/// comes out to the unit, and no more than the planet has and has room for.
class ExchangeMerchantViewModel {
public:
    struct Trade {
        zorna::ResourceType ResourceType{};
        /// How much of it the player wants.
        std::int64_t Amount = 0;
        /// How many of it are worth as much as those of the others; 0 for what he does not trade.
        Decimal ExchangeRate = 1;
        /// What the storage still has room for; below 0 there is more than fits in.
        std::int64_t Capacity = 0;
        /// Of the resource that the merchant takes: what is left.
        std::int64_t MaxAmount = 0;
        bool operator==(const Trade&) const = default;
    };
    using AllTrades = std::array<Trade, ResourceKinds::kTraded.size()>;

    explicit ExchangeMerchantViewModel(const ResourcesModel& resources);

    const ReactiveProperty<AllTrades>& Trades() const { return m_trades; }
    /// Null for what is not traded.
    const Trade* Find(ResourceType type) const;
    /// The resource that the merchant takes; `Unknown` before one was called.
    ResourceType TradingResource() const { return m_merchant.TradingResource; }
    /// What the merchant gets for the amounts that the player wants.
    std::int64_t Price() const;

    /// The merchant as he is now. Other rates leave the amounts as far as they can still be had.
    void Deal(const ResourceExchangeInformation& merchant);
    void SetAmount(ResourceType type, std::int64_t amount);
    void Reset();

    /// What to ask the merchant for.
    std::vector<ResourceAmount> GetTradeResources() const;

private:
    void Update();
    std::int64_t MaxAmountOf(const Trade& trade, const AllTrades& all) const;

    const ResourcesModel& m_resources;
    ResourceExchangeInformation m_merchant;
    ReactiveProperty<AllTrades> m_trades;
    Lifetime m_lifetime;
};

}  // namespace zorna
