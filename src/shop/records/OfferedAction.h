#pragma once

#include <optional>

#include "core/results/Localizable.h"
#include "planet/records/Cost.h"
#include "planet/records/NotPossibleReason.h"

namespace zorna {

/// What the player can do now, for what, or why not: the one form in which screens show whatever the server offers.
struct OfferedAction {
    Localizable Caption;
    /// Nothing for what is free.
    std::optional<Cost> Price;
    /// Why it cannot be done, whatever is paid. That something is missing to pay is seen from the price.
    std::optional<Localizable> Refusal;

    bool operator==(const OfferedAction&) const = default;
};

/// Of several costs, the one in Dide Zizara counts, else the last.
OfferedAction Offer(Localizable caption, const std::vector<Cost>& costs = {}, const NotPossibleReasons& reasons = {});

/// For the server's own records, which all have the same members: `Offer({"Merchant.Call"}, action)`.
template <class Action>
    requires requires(const Action& action) { action.Costs, action.NotPossibleReasons; }
OfferedAction Offer(Localizable caption, const Action& action) {
    return Offer(std::move(caption), action.Costs, action.NotPossibleReasons);
}

/// What the player reads. A reason that names no resources speaks of that of the price.
Localizable TextOf(const Technologies::NotPossibleReason& reason, const std::optional<Cost>& price = {});

}  // namespace zorna
