#include "shop/store/ProductLedger.h"

#include <QString>
#include <algorithm>

#include "core/json/Record.h"
#include "core/storage/IPreferences.h"
#include "shop/store/PlatformStoreProduct.h"

namespace zorna {

template <>
const RecordTable& Wire<ProductData>() {
    using T = ProductData;
    static const RecordTable table = TableFor<T>({
        {"ProductHash", &T::ProductHash},
        {"AccountId", &T::AccountId},
        {"TransactionIdHash", &T::TransactionIdHash},
    });
    return table;
}

ProductLedger::ProductLedger(IPreferences& preferences)
    : m_preferences(preferences)
    , m_serializer(preferences, "ProductLedger")
    , m_entries(m_serializer.Deserializer<Entries>()) {}

std::int32_t ProductLedger::HashOf(const std::string& text) {
    constexpr std::uint32_t kSeed = 5381;
    constexpr std::uint32_t kFactor = 33;
    constexpr std::uint32_t kMix = 1566083941;
    const QString units = QString::fromStdString(text);
    std::uint32_t sums[] = {kSeed, kSeed};
    for (qsizetype i = 0; i < units.size() && !units[i].isNull(); ++i) {
        std::uint32_t& sum = sums[i % 2];
        sum = (sum * kFactor) ^ units[i].unicode();
    }
    return static_cast<std::int32_t>(sums[0] + sums[1] * kMix);
}

void ProductLedger::Add(const std::string& productId, const std::string& accountId) {
    m_entries.push_back({HashOf(productId), accountId, HashOf("")});
    Store();
    m_preferences.Flush();
}

void ProductLedger::Amend(const PlatformStoreProduct& purchase) {
    const auto entry = Find(purchase);
    const std::int32_t name = HashOf(purchase.TransactionId());
    if (entry != m_entries.end() && entry->TransactionIdHash != name) {
        m_entries[static_cast<std::size_t>(entry - m_entries.begin())].TransactionIdHash = name;
        Store();
    }
}

void ProductLedger::Remove(const PlatformStoreProduct& purchase) {
    if (const auto entry = Find(purchase); entry != m_entries.end()) {
        m_entries.erase(entry);
        Store();
    }
}

std::string ProductLedger::GetAccountId(const PlatformStoreProduct& purchase) const {
    const auto entry = Find(purchase);
    return entry != m_entries.end() ? entry->AccountId : "";
}

ProductLedger::Entries::const_iterator ProductLedger::Find(const PlatformStoreProduct& purchase) const {
    const std::int32_t nameless = HashOf("");
    const std::int32_t name = HashOf(purchase.TransactionId());
    if (name != nameless) {
        const auto named = std::ranges::find(m_entries, name, &ProductData::TransactionIdHash);
        if (named != m_entries.end()) {
            return named;
        }
    }
    // The store sells a product again only when the last purchase of it is confirmed, so the one that is still open was
    // begun last.
    const auto begun = std::find_if(
        m_entries.rbegin(), m_entries.rend(), [&, product = HashOf(purchase.Id)](const ProductData& entry) {
            return entry.ProductHash == product && entry.TransactionIdHash == nameless;
        });
    return begun != m_entries.rend() ? std::prev(begun.base()) : m_entries.end();
}

void ProductLedger::Store() { m_serializer.Serialize(m_entries); }

}  // namespace zorna
