#pragma once

#include <algorithm>

#include "api/responses/ErrorBodies.h"
#include "core/enums/Classes.h"
#include "core/enums/Unknown.h"
#include "core/results/Report.h"
#include "shop/records/OfferedAction.h"

namespace zorna {

/// An item that switches a class.
struct ClassActivationItem {
    std::string Id;
    bool operator==(const ClassActivationItem&) const = default;
};

using ClassActivationCosts = Cost;

/// One way to switch a class on or off, for players and alliances alike.
struct ClassActivationMethod {
    ClassActivationType Type = kUnknown<ClassActivationType>;
    zorna::NotPossibleReasons NotPossibleReasons;
    std::vector<ClassActivationItem> Items;
    std::vector<ClassActivationCosts> Costs;
    bool operator==(const ClassActivationMethod&) const = default;
};
template <>
const RecordTable& Wire<ClassActivationMethod>();

/// How the player can switch a class now. Of several ways, the last counts.
struct ClassActivation {
    PlayerClassTypes ClassId = PlayerClassTypes::Collector;
    std::vector<ClassActivationMethod> Actions;
    bool operator==(const ClassActivation&) const = default;
};
template <>
const RecordTable& Wire<ClassActivation>();

bool HasSamePrice(const std::vector<ClassActivationMethod>& shown, const std::vector<ClassActivationMethod>& now);
/// Whether the class is active, and can only be put down.
bool IsPutDown(const std::vector<ClassActivationMethod>& shown);

/// Says of fresh offers whether a class, which `id` names there, still costs what was shown.
template <class ClassOffer, class Id>
auto CostsAsShown(const ClassOffer& shown, Id ClassOffer::* id) {
    return [=](const std::vector<ClassOffer>& now) {
        const auto offer = std::ranges::find(now, shown.*id, id);
        return offer != now.end() && HasSamePrice(shown.Actions, offer->Actions);
    };
}

struct ClassActivationsResponse : Report<std::vector<ClassActivation>, General::ForbiddenError,
                                      General::ResourceNotFoundError, RequiredLockError, General::Error> {
    using Report::Report;
};

}  // namespace zorna
