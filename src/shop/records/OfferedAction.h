#pragma once

#include <optional>

#include "core/results/Localizable.h"
#include "planet/records/Cost.h"
#include "planet/records/NotPossibleReason.h"

namespace zorna {

/// What the player can do now, for what, or why not: the one form in which screens show whatever the server offers.
struct OfferedAction {
    Localizable Caption;
    /// The price; nothing when the action is free.
    std::optional<Cost> Price;
    /// Why the action is not possible, whatever is paid. Whether the player can pay is seen from the price.
    std::optional<Localizable> Refusal;

    bool operator==(const OfferedAction&) const = default;
};

/// Makes an offer of costs and reasons. Of several costs, the one in Dide Zizara counts, else the last.
OfferedAction Offer(Localizable caption, const std::vector<Cost>& costs = {}, const NotPossibleReasons& reasons = {});

/// For the server's own records, which all have the same members: `Offer({"Merchant.Call"}, action)`.
template <class Action>
    requires requires(const Action& action) { action.Costs, action.NotPossibleReasons; }
OfferedAction Offer(Localizable caption, const Action& action) {
    return Offer(std::move(caption), action.Costs, action.NotPossibleReasons);
}

/// A reason in words. If it names no missing resources, it speaks of the price's.
Localizable TextOf(const Technologies::NotPossibleReason& reason, const std::optional<Cost>& price = {});

}  // namespace zorna
