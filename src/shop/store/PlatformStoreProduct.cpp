#include "shop/store/PlatformStoreProduct.h"

#include "core/json/Record.h"

namespace zorna {
namespace {

struct StoreReceipt {
    std::string TransactionId;
};

}  // namespace

template <>
const RecordTable& Wire<StoreReceipt>() {
    static const RecordTable table = TableFor<StoreReceipt>({{"TransactionID", &StoreReceipt::TransactionId}});
    return table;
}

std::string PlatformStoreProduct::TransactionId() const {
    return HasReceipt() ? FromJson<StoreReceipt>(Receipt).value_or(StoreReceipt()).TransactionId : "";
}

JsonObject PlatformStoreProduct::Payload() const {
    return {{"platform", "android"}, {"productId", Id}, {"purchaseToken", TransactionId()},
        {"currency", IsoCurrencyCode}, {"price", LocalizedPrice}};
}

}  // namespace zorna
