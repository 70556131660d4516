#pragma once

#include "shell/analytics/IAttributionClient.h"
#include "shell/analytics/ReportOutlet.h"

namespace zorna {

class AttributionClient final : public IAttributionClient {
public:
    explicit AttributionClient(ReportOutlet outlet)
        : m_outlet(std::move(outlet)) {}
    void Launch(std::string appToken, bool isProduction) override;
    void Track(std::string eventToken, const std::optional<PaymentEvent>& payment) override;

private:
    ReportOutlet m_outlet;
    std::string m_appToken;
    bool m_isProduction = false;
};

}  // namespace zorna
