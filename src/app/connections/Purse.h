#pragma once

#include "core/streams/Subscription.h"
#include "shop/models/IPurse.h"

namespace zorna {

class IPanelControl;
class ResourcesModel;

/// Counts what the player and the current planet have, and leads to the store and back.
class Purse final : public IPurse {
public:
    Purse(const ResourcesModel& resources, IPanelControl& panels)
        : m_resources(resources)
        , m_panels(panels) {}

    Observable<std::optional<std::int64_t>> Has(ResourceType resource) const override;
    void GoToStore(std::function<void()> comeBack) override;

private:
    const ResourcesModel& m_resources;
    IPanelControl& m_panels;
    Subscription m_return;
    Subscription m_arrival;
};

}  // namespace zorna
