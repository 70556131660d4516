#pragma once

#include "api/records/ResourceAmount.h"
#include "core/enums/Unknown.h"
#include "galaxy/records/LifeformTechAction.h"

namespace zorna {

enum class ResourceExchangeActionType { Call, Buy, Reroll, Unknown };
template <>
const EnumTable& TableOf<ResourceExchangeActionType>();

/// What can be done with the merchant who exchanges resources.
struct ResourceExchangeAction {
    ResourceExchangeActionType Type = ResourceExchangeActionType::Unknown;
    /// Empty when the action can be done now.
    zorna::NotPossibleReasons NotPossibleReasons;
    std::vector<Cost> Costs;
    std::vector<LifeformTechSlotMapper> Technologies;
    bool operator==(const ResourceExchangeAction&) const = default;
};

/// The merchant who has been called.
struct ResourceExchangeInformation {
    /// The resource that the merchant takes.
    ResourceType TradingResource = kUnknown<ResourceType>;
    /// How much each resource is worth to him.
    std::vector<Modifier> Modifiers;
    bool operator==(const ResourceExchangeInformation&) const = default;
};

struct ResourceExchangeOffer {
    std::vector<ResourceExchangeAction> Actions;
    Cost CallCost;
    /// None while no merchant is called.
    std::optional<ResourceExchangeInformation> Information;

    /// The first action of this type.
    const ResourceExchangeAction* Find(ResourceExchangeActionType type) const;
    std::vector<Cost> PriceOf(ResourceExchangeActionType type) const;
    bool Buys(ResourceType resource) const { return Information && Information->TradingResource == resource; }
    bool operator==(const ResourceExchangeOffer&) const = default;
};
template <>
const RecordTable& Wire<ResourceExchangeOffer>();

}  // namespace zorna
