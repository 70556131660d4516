#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/enums/Classes.h"
#include "core/results/Report.h"
#include "shop/records/OfferedAction.h"

namespace zorna {

/// An item that switches a class.
struct ClassActivationItem {
    std::string Id;
    bool operator==(const ClassActivationItem&) const = default;
};
template <>
const RecordTable& Wire<ClassActivationItem>();

using ClassActivationCosts = Cost;

/// One way to switch a class on or off, for players and alliances alike.
struct ClassActivationMethod {
    ClassActivationType Type = ClassActivationType::Unknown;
    zorna::NotPossibleReasons NotPossibleReasons;
    std::vector<ClassActivationItem> Items;
    std::vector<ClassActivationCosts> Costs;
    bool operator==(const ClassActivationMethod&) const = default;
};
template <>
const RecordTable& Wire<ClassActivationMethod>();

/// With the price in its caption.
OfferedAction Offer(const ClassActivationMethod& method);

/// How the player can switch a class now. Of several ways, the last counts.
struct ClassActivation {
    PlayerClassTypes ClassId = PlayerClassTypes::Collector;
    std::vector<ClassActivationMethod> Actions;
    bool operator==(const ClassActivation&) const = default;
};
template <>
const RecordTable& Wire<ClassActivation>();

struct ClassActivationsResponse : Report<std::vector<ClassActivation>, General::ForbiddenError,
                                      General::ResourceNotFoundError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
