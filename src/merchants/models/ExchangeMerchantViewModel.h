#pragma once

#include <array>

#include "core/enums/ResourceKinds.h"
#include "core/streams/ReactiveProperty.h"
#include "merchants/records/ExchangeOffer.h"

namespace zorna {

class ResourcesModel;

/// The player's trade with the exchange merchant: the amounts that he wants, and what is left of the resource that he
/// gives. Amounts are exact to the unit, and never more than the planet can pay for and store.
class ExchangeMerchantViewModel {
public:
    struct Trade {
        zorna::ResourceType ResourceType{};
        /// How much of the resource the player wants.
        std::int64_t Amount = 0;
        /// Amounts in proportion to these rates are worth the same; 0 for a resource that is not traded.
        Decimal ExchangeRate = 1;
        /// The room left in the storage; below 0 when it is overfull.
        std::int64_t Capacity = 0;
        /// The most that the player can get; of the resource that he gives, what is left.
        std::int64_t MaxAmount = 0;
        bool operator==(const Trade&) const = default;
    };
    using AllTrades = std::array<Trade, ResourceKinds::kTraded.size()>;

    explicit ExchangeMerchantViewModel(const ResourcesModel& resources);

    const ReactiveProperty<AllTrades>& Trades() const { return m_trades; }
    /// Null for a resource that is never traded.
    const Trade* Find(ResourceType type) const;
    /// The resource that the merchant takes; `Unknown` before one was called.
    ResourceType TradingResource() const { return m_merchant.TradingResource; }
    /// What the merchant gets for the amounts that the player wants.
    std::int64_t Price() const;

    /// Takes over the merchant's present rates. The amounts stay as far as the planet can still pay for them.
    void Deal(const ResourceExchangeInformation& merchant);
    void SetAmount(ResourceType type, std::int64_t amount);
    void Reset();

    /// The amounts to order from the merchant.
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
