#pragma once

#include "core/json/JsonForm.h"
#include "core/storage/JsonPlayerPrefsSerializer.h"

namespace zorna {

struct PlatformStoreProduct;

/// A purchase that was begun on this device.
struct ProductData {
    std::int32_t ProductHash = 0;
    std::string AccountId;
    /// Of the empty text until the store has named the purchase.
    std::int32_t TransactionIdHash = 0;
    bool operator==(const ProductData&) const = default;
};
template <>
const RecordTable& Wire<ProductData>();

/// Remembers which game account has begun which purchase, for stores that do not.
class ProductLedger {
public:
    explicit ProductLedger(IPreferences& preferences);

    /// On the disk when it returns: whatever happens to the app while the player pays.
    void Add(const std::string& productId, const std::string& accountId);
    /// The store has named what was begun.
    void Amend(const PlatformStoreProduct& purchase);
    void Remove(const PlatformStoreProduct& purchase);
    /// Empty for a purchase that did not begin here.
    std::string GetAccountId(const PlatformStoreProduct& purchase) const;

    /// Stays the same in every run, and on every device.
    static std::int32_t HashOf(const std::string& text);

private:
    using Entries = std::vector<ProductData>;

    /// The one that the store has named so; without a name, the last that it has not named yet.
    Entries::const_iterator Find(const PlatformStoreProduct& purchase) const;
    void Store();

    IPreferences& m_preferences;
    JsonPlayerPrefsSerializer m_serializer;
    Entries m_entries;
};

}  // namespace zorna
