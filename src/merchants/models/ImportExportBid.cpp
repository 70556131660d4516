#include "merchants/models/ImportExportBid.h"

#include <algorithm>

#include "api/staticdata/records/Item.h"

namespace zorna {
namespace {

Decimal WorthOf(const ImportExportBid::Entry& entry) { return entry.BidFactor * entry.Amount; }

ImportExportBid::AllEntries NoBid() {
    ImportExportBid::AllEntries entries;
    std::ranges::transform(
        ResourceKinds::kTraded, entries.begin(), [](ResourceType type) { return ImportExportBid::Entry{type}; });
    entries.back() = {ResourceType::HonorScore};
    return entries;
}

std::int64_t Ceiling(const Decimal& number) {
    const std::int64_t whole = number.Truncated();
    return number > whole ? whole + 1 : whole;
}

}  // namespace

ImportExportBid::ImportExportBid()
    : m_entries(NoBid()) {}

const ImportExportBid::Entry& ImportExportBid::Find(ResourceType type) const {
    return *std::ranges::find(m_entries.Value(), type, &Entry::Type);
}

void ImportExportBid::Show(const MerchantImportExportOffer& offer) {
    AllEntries entries = m_entries.Value();
    for (Entry& entry : entries) {
        const auto factor = std::ranges::find(offer.ResourceMultiplier, entry.Type, &Modifier::Resource);
        entry.BidFactor = factor != offer.ResourceMultiplier.end() ? factor->Percentage : Decimal();
    }
    const std::string item = offer.Item ? offer.Item->Id : "";
    const bool isSame = m_price == offer.Price && m_item == item && entries == m_entries.Value();
    m_price = offer.Price;
    m_item = item;
    if (!isSame || offer.HasBought) {
        for (Entry& entry : entries) {
            entry.Amount = 0;
        }
        m_entries.SetValueAndNotify(entries);
    }
}

void ImportExportBid::Reset() {
    AllEntries entries = m_entries.Value();
    for (Entry& entry : entries) {
        entry.Amount = 0;
    }
    m_entries = entries;
}

Decimal ImportExportBid::Sum() const {
    Decimal sum;
    for (const Entry& entry : m_entries.Value()) {
        sum = sum + WorthOf(entry);
    }
    return sum;
}

std::int64_t ImportExportBid::Room(ResourceType type) const {
    const Entry& entry = Find(type);
    if (entry.BidFactor <= 0) {
        return 0;
    }
    const Decimal room = Decimal(m_price) - (Sum() - WorthOf(entry));
    return room > 0 ? Ceiling(room / entry.BidFactor) : 0;
}

std::int64_t ImportExportBid::MaxPossible(ResourceType type) const {
    const std::int64_t room = Room(type);
    const Entry& entry = Find(type);
    return std::min(room, std::max(entry.Amount, entry.Stock.value_or(room)));
}

template <class Change>
void ImportExportBid::ChangeEntry(ResourceType type, Change change) {
    AllEntries entries = m_entries.Value();
    change(*std::ranges::find(entries, type, &Entry::Type));
    m_entries = entries;
}

void ImportExportBid::SetStock(ResourceType type, std::optional<std::int64_t> stock) {
    ChangeEntry(type, [&](Entry& entry) { entry.Stock = stock; });
}

void ImportExportBid::SetAmount(ResourceType type, std::int64_t amount) {
    ChangeEntry(type, [&](Entry& entry) { entry.Amount = std::clamp<std::int64_t>(amount, 0, Room(type)); });
}

std::int64_t ImportExportBid::TotalPrice() const { return std::min(Sum().Truncated(), m_price); }

double ImportExportBid::ShareOf(const Entry& entry) const {
    return m_price > 0 ? std::min(1.0, (WorthOf(entry) / m_price).ToDouble()) : 0;
}

ImportExportMerchantSettlement ImportExportBid::Payment(std::int64_t spaceObjectId) const {
    ImportExportMerchantSettlement payment;
    for (const Entry& entry : m_entries.Value()) {
        if (entry.Amount > 0 && entry.Type == ResourceType::HonorScore) {
            payment.MerchantPayments.push_back({ResourceSettlementType::PlayerResource, entry.Type, entry.Amount});
        } else if (entry.Amount > 0) {
            payment.MerchantPayments.push_back(
                {ResourceSettlementType::SpaceObjectResource, entry.Type, entry.Amount, spaceObjectId});
        }
    }
    return payment;
}

}  // namespace zorna
