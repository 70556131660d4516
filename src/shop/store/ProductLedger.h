#pragma once

#include "core/json/JsonForm.h"
#include "core/storage/JsonPlayerPrefsSerializer.h"

namespace zorna {

struct PlatformStoreProduct;

/// A purchase that was begun on this device.
struct ProductData {
    std::int32_t ProductHash = 0;
    std::string AccountId;
    /// The hash of what the store calls the purchase; that of an empty text until the store has named it.
    std::int32_t TransactionIdHash = 0;
    bool operator==(const ProductData&) const = default;
};
template <>
const RecordTable& Wire<ProductData>();

/// Remembers which game account has begun which purchase, for stores that do not.
class ProductLedger {
public:
    explicit ProductLedger(IPreferences& preferences);

    /// Writes down who buys. It is on the disk when this returns, so it is known whatever happens to the app while the
    /// player pays.
    void Add(const std::string& productId, const std::string& accountId);
    /// Adds the name that the store has given to a purchase.
    void Amend(const PlatformStoreProduct& purchase);
    void Remove(const PlatformStoreProduct& purchase);
    /// The account that has begun a purchase; empty when it did not begin here.
    std::string GetAccountId(const PlatformStoreProduct& purchase) const;

    /// A number for a text, which is the same in every run and on every device.
    static std::int32_t HashOf(const std::string& text);

private:
    using Entries = std::vector<ProductData>;

    /// The entry of the purchase that the store calls so; without a name, the last one that has none yet.
    Entries::const_iterator Find(const PlatformStoreProduct& purchase) const;
    void Store();

    IPreferences& m_preferences;
    JsonPlayerPrefsSerializer m_serializer;
    Entries m_entries;
};

}  // namespace zorna
