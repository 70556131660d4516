#pragma once

#include <optional>
#include <string>

namespace zorna {

/// A purchase in the platform's store.
struct PaymentEvent {
    std::string TransactionId;
    double RevenueAmount = 0;
    /// The ISO code of the currency.
    std::string RevenueCurrency;
    /// The item that was bought.
    std::string Package;
};

/// The outside service that learns where players come from and how long they stay.
class IAttributionClient {
public:
    virtual ~IAttributionClient() = default;
    virtual void Launch(std::string appToken, bool isProduction) = 0;
    virtual void Track(std::string eventToken, const std::optional<PaymentEvent>& payment) = 0;
};

}  // namespace zorna
