#include "merchants/models/ExchangeMerchantViewModel.h"

#include <algorithm>

#include "planet/models/ResourcesModel.h"

namespace zorna {
namespace {

ExchangeMerchantViewModel::AllTrades NoTrades() {
    ExchangeMerchantViewModel::AllTrades trades;
    std::ranges::transform(ResourceKinds::kTraded, trades.begin(),
        [](ResourceType type) { return ExchangeMerchantViewModel::Trade{type}; });
    return trades;
}

}  // namespace

ExchangeMerchantViewModel::ExchangeMerchantViewModel(const ResourcesModel& resources)
    : m_resources(resources)
    , m_trades(NoTrades()) {
    m_resources.LastResourcesUpdate().Subscribe([this](TimePoint) { Update(); }).AddTo(m_lifetime);
}

const ExchangeMerchantViewModel::Trade* ExchangeMerchantViewModel::Find(ResourceType type) const {
    const auto trade = std::ranges::find(m_trades.Value(), type, &Trade::ResourceType);
    return trade != m_trades->end() ? &*trade : nullptr;
}

std::int64_t ExchangeMerchantViewModel::Price() const {
    const Trade* sold = Find(TradingResource());
    // Without a rate `MaxAmount` is 0, although nothing is sold.
    return sold != nullptr && sold->ExchangeRate > 0
               ? static_cast<std::int64_t>(m_resources.GetResourceAmount(TradingResource())) - sold->MaxAmount
               : 0;
}

void ExchangeMerchantViewModel::Deal(const ResourceExchangeInformation& merchant) {
    if (merchant.TradingResource != TradingResource()) {
        Reset();
    }
    m_merchant = merchant;
    Update();
}

void ExchangeMerchantViewModel::SetAmount(ResourceType type, std::int64_t amount) {
    AllTrades trades = m_trades.Value();
    const auto trade = std::ranges::find(trades, type, &Trade::ResourceType);
    if (trade != trades.end() && type != TradingResource()) {
        trade->Amount = std::clamp<std::int64_t>(amount, 0, trade->MaxAmount);
        m_trades = trades;
        Update();
    }
}

void ExchangeMerchantViewModel::Reset() {
    AllTrades trades = m_trades.Value();
    for (Trade& trade : trades) {
        trade.Amount = 0;
    }
    m_trades = trades;
    Update();
}

std::vector<ResourceAmount> ExchangeMerchantViewModel::GetTradeResources() const {
    std::vector<ResourceAmount> resources;
    for (const Trade& trade : m_trades.Value()) {
        if (trade.ResourceType != TradingResource()) {
            resources.push_back({trade.ResourceType, trade.Amount});
        }
    }
    return resources;
}

void ExchangeMerchantViewModel::Update() {
    AllTrades trades = m_trades.Value();
    for (Trade& trade : trades) {
        const auto rate = std::ranges::find(m_merchant.Modifiers, trade.ResourceType, &Modifier::Resource);
        trade.ExchangeRate = rate != m_merchant.Modifiers.end() ? rate->Percentage : Decimal();
        const auto& stock = m_resources.GetResource(trade.ResourceType)->Value();
        trade.Capacity = stock ? static_cast<std::int64_t>(stock->StorageCapacity - stock->Amount) : 0;
    }
    // If the amounts cost more than there is, those of the first resources are lowered first.
    for (Trade& trade : trades) {
        trade.Amount = std::min(trade.Amount, MaxAmountOf(trade, trades));
    }
    for (Trade& trade : trades) {
        trade.MaxAmount = MaxAmountOf(trade, trades);
    }
    m_trades = trades;
}

/// Divides only once, at the end: rounded thirds would not add up to the unit.
std::int64_t ExchangeMerchantViewModel::MaxAmountOf(const Trade& trade, const AllTrades& all) const {
    const auto sold = std::ranges::find(all, TradingResource(), &Trade::ResourceType);
    if (sold == all.end() || sold->ExchangeRate <= 0 || trade.ExchangeRate <= 0) {
        return 0;
    }
    // What the other trades cost, as the fraction `taken / parts`.
    Decimal taken;
    Decimal parts = 1;
    for (const Trade& other : all) {
        if (&other != &trade && other.Amount > 0 && other.ExchangeRate > 0) {
            taken = taken * other.ExchangeRate + parts * other.Amount;
            parts = parts * other.ExchangeRate;
        }
    }
    const Decimal stock = Decimal::From(m_resources.GetResourceAmount(TradingResource()));
    const Decimal left = stock * parts - taken * sold->ExchangeRate;
    const std::int64_t most = &trade == &*sold ? (left / parts).Truncated()
                                               : (left * trade.ExchangeRate / (parts * sold->ExchangeRate)).Truncated();
    return std::max<std::int64_t>(0, &trade == &*sold ? most : std::min(most, trade.Capacity));
}

}  // namespace zorna
