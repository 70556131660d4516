#pragma once

#include <array>
#include <optional>

#include "core/enums/Unknown.h"
#include "core/streams/ReactiveProperty.h"
#include "merchants/records/ImportExportOffer.h"

namespace zorna {

/// What the player offers for the item of the import/export merchant. Each resource counts by a factor of its own, and
/// all of it comes out to the unit, however high the price.
class ImportExportBid {
public:
    static constexpr std::int64_t TradeBidIncrement = 1000;

    struct Entry {
        ResourceType Type = kUnknown<ResourceType>;
        std::int64_t Amount = 0;
        /// How much of the price one unit pays.
        Decimal BidFactor;
        /// What there is to pay with, if that is known.
        std::optional<std::int64_t> Stock;
        bool operator==(const Entry&) const = default;
    };
    /// Metal, crystal, deuterium and honour.
    using AllEntries = std::array<Entry, 4>;

    ImportExportBid();

    const ReactiveProperty<AllEntries>& Entries() const { return m_entries; }
    const Entry& Find(ResourceType type) const;
    std::int64_t Price() const { return m_price; }

    /// Takes back what was bid when that has been paid, and when the item, its price or what counts for it is another.
    void Show(const MerchantImportExportOffer& offer);
    void Reset();

    void SetStock(ResourceType type, std::optional<std::int64_t> stock);
    /// No more than the price still needs, nor than there is.
    std::int64_t MaxPossible(ResourceType type) const;
    void SetAmount(ResourceType type, std::int64_t amount);

    /// At most the price.
    std::int64_t TotalPrice() const;
    bool IsEnough() const { return m_price > 0 && TotalPrice() >= m_price; }
    /// Of the price, from 0 to 1.
    double ShareOf(const Entry& entry) const;

    /// From the planet or moon that pays; honour is the player's own.
    ImportExportMerchantSettlement Payment(std::int64_t spaceObjectId) const;

private:
    Decimal Sum() const;
    template <class Change>
    void ChangeEntry(ResourceType type, Change change);

    std::int64_t m_price = 0;
    /// The item that it is for.
    std::string m_item;
    ReactiveProperty<AllEntries> m_entries;
};

}  // namespace zorna
