#pragma once

#include <array>
#include <optional>

#include "core/enums/ResourceKinds.h"
#include "core/enums/Unknown.h"
#include "core/streams/ReactiveProperty.h"
#include "merchants/records/ImportExportOffer.h"

namespace zorna {

/// What the player bids for the item of the import/export merchant. Each resource pays by a factor of its own, and the
/// sum is exact to the unit, however high the price.
class ImportExportBid {
public:
    static constexpr std::int64_t TradeBidIncrement = 1000;

    struct Entry {
        ResourceType Type = kUnknown<ResourceType>;
        std::int64_t Amount = 0;
        /// How much of the price one unit pays.
        Decimal BidFactor;
        /// How much of the resource the payer has, if that is known.
        std::optional<std::int64_t> Stock;
        bool operator==(const Entry&) const = default;
    };
    /// The traded resources, and honour points.
    using AllEntries = std::array<Entry, ResourceKinds::kTraded.size() + 1>;

    ImportExportBid();

    const ReactiveProperty<AllEntries>& Entries() const { return m_entries; }
    const Entry& Find(ResourceType type) const;
    std::int64_t Price() const { return m_price; }

    /// Follows the merchant's offer. A bid ends when it is paid, and when the item, its price or a factor changes.
    void Show(const MerchantImportExportOffer& offer);
    void Reset();

    void SetStock(ResourceType type, std::optional<std::int64_t> stock);
    /// How much of a resource the price still needs, with what is bid of it.
    std::int64_t Room(ResourceType type) const;
    /// The same, but no more than the payer has, unless more is bid already.
    std::int64_t MaxPossible(ResourceType type) const;
    void SetAmount(ResourceType type, std::int64_t amount);

    /// What the bid pays, at most the price.
    std::int64_t TotalPrice() const;
    bool IsEnough() const { return m_price > 0 && TotalPrice() >= m_price; }
    /// The share of the price that the entry pays, from 0 to 1.
    double ShareOf(const Entry& entry) const;

    /// The bid as paid by this planet or moon; honour points come from the player himself.
    ImportExportMerchantSettlement Payment(std::int64_t spaceObjectId) const;

private:
    Decimal Sum() const;
    template <class Change>
    void ChangeEntry(ResourceType type, Change change);

    std::int64_t m_price = 0;
    /// The item that the bid is for.
    std::string m_item;
    ReactiveProperty<AllEntries> m_entries;
};

}  // namespace zorna
