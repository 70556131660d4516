#include "shell/analytics/AttributionClient.h"

#include "core/json/Json.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"

namespace zorna {

/// An event as it travels.
struct AttributionEvent {
    std::string AppToken;
    std::string Environment;
    std::string EventToken;
    TimePoint CreatedAt;
    std::optional<std::string> TransactionId;
    std::optional<double> Revenue;
    std::optional<std::string> Currency;
    std::optional<std::string> Package;
};

template <>
const RecordTable& Wire<AttributionEvent>() {
    constexpr auto kOnlyPayments = FieldOption::LeaveOutWhenAbsent;
    static const RecordTable table = TableFor<AttributionEvent>({
        {"app_token", &AttributionEvent::AppToken},
        {"environment", &AttributionEvent::Environment},
        {"event_token", &AttributionEvent::EventToken},
        {"created_at", &AttributionEvent::CreatedAt},
        {"transaction_id", &AttributionEvent::TransactionId, kOnlyPayments},
        {"revenue", &AttributionEvent::Revenue, kOnlyPayments},
        {"currency", &AttributionEvent::Currency, kOnlyPayments},
        {"package", &AttributionEvent::Package, kOnlyPayments},
    });
    return table;
}

void AttributionClient::Launch(std::string appToken, bool isProduction) {
    m_appToken = std::move(appToken);
    m_isProduction = isProduction;
}

void AttributionClient::Track(std::string eventToken, const std::optional<PaymentEvent>& payment) {
    AttributionEvent event{.AppToken = m_appToken,
        .Environment = m_isProduction ? "production" : "sandbox",
        .EventToken = std::move(eventToken),
        .CreatedAt = Clock::Current().UtcNow()};
    if (payment) {
        event.TransactionId = payment->TransactionId;
        event.Revenue = payment->RevenueAmount;
        event.Currency = payment->RevenueCurrency;
        event.Package = payment->Package;
    }
    m_outlet.Send(ToJson(event).value_or(""));
}

}  // namespace zorna
