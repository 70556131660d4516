#pragma once

#include "shell/analytics/GamingServicesStarter.h"
#include "shell/analytics/ReportOutlet.h"

namespace zorna {

/// Tells the services which environment the game plays in.
class GamingServices final : public IGamingServices {
public:
    explicit GamingServices(ReportOutlet outlet)
        : m_outlet(std::move(outlet)) {}

    Status State() const override { return m_status; }
    Task<> Initialize(std::string environment) override;

private:
    ReportOutlet m_outlet;
    Status m_status = Status::Uninitialized;
};

}  // namespace zorna
