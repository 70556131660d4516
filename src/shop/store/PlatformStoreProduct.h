#pragma once

#include "api/requests/JsonBodies.h"
#include "core/values/Decimal.h"

namespace zorna {

/// A product as the phone's store has it. With a receipt it is one that was bought there and waits to be confirmed.
struct PlatformStoreProduct {
    std::string Id;
    // In the language and money of the store's customer
    std::string Name;
    Decimal LocalizedPrice;
    std::string IsoCurrencyCode;

    /// A JSON object whose "TransactionID" is what the store calls this purchase.
    std::string Receipt;
    /// The game account that it was bought for. Empty when the store does not tell.
    std::string AccountId;

    bool HasReceipt() const { return !Receipt.empty(); }
    /// What the store calls this purchase; empty without a receipt that can be read.
    std::string TransactionId() const;
    /// What the lobby needs to credit the purchase.
    JsonObject Payload() const;
};

}  // namespace zorna
