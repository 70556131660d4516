#pragma once

#include "core/enums/Unknown.h"
#include "core/json/JsonForm.h"

namespace zorna {

/// What a resource that grows by itself, such as the population, lives on.
struct ResourceConsumable {
    ResourceType Type = kUnknown<ResourceType>;
    double PerUnitConsumption = 0;
    double SustainableAmount = 0;
    bool operator==(const ResourceConsumable&) const = default;
};

struct ResourceGrowth {
    double MinimumAmount = 0;
    double Rate = 0;
    std::vector<ResourceConsumable> Consumables;
    bool operator==(const ResourceGrowth&) const = default;
};

/// A resource on a planet or a moon.
struct Resource {
    ResourceType Type = kUnknown<ResourceType>;
    double Amount = 0;
    double Production = 0;
    double Consumption = 0;
    double StorageCapacity = 0;
    /// How much of the resource an attacker cannot take.
    double SafeCapacity = 0;
    std::optional<ResourceGrowth> Growth;
    std::vector<std::string> GrowthConsumers;

    bool IsOverCapacity() const { return Amount > StorageCapacity; }
    /// Negative when over capacity.
    double FreeStorage() const { return StorageCapacity - Amount; }
    bool operator==(const Resource&) const = default;
};
template <>
const RecordTable& Wire<Resource>();

}  // namespace zorna
