#pragma once

#include "shop/models/IPurse.h"

namespace zorna {

class IPanelControl;
class ResourcesModel;

/// Counts what the player and the current planet have, and leads to the store.
class Purse final : public IPurse {
public:
    Purse(const ResourcesModel& resources, IPanelControl& panels)
        : m_resources(resources)
        , m_panels(panels) {}

    Observable<std::optional<std::int64_t>> Has(ResourceType resource) const override;
    void GoToStore() override;

private:
    const ResourcesModel& m_resources;
    IPanelControl& m_panels;
};

}  // namespace zorna
