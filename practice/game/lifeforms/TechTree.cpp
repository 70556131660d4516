/*
 * Rebuilds a lifeform's research tree from the technologies that have been reached, and answers
 * which technology stands in which slot.
 */
#include "practice/game/lifeforms/TechTree.h"

#include <algorithm>

namespace zorna::practice {

bool TechTree::Holds(int technology) const {
    return std::ranges::any_of(Tiers, [technology](const auto& tier) {
        return std::ranges::any_of(
            tier.second.Chosen, [technology](const auto& slot) { return slot.second == technology; });
    });
}

const TechTree::Slots& TechTree::ChosenIn(int tier) const {
    // The caller gets a reference, so the empty answer has to outlive the call.
    static const Slots none;
    const auto found = Tiers.find(tier);
    return found != Tiers.end() ? found->second.Chosen : none;
}

TechTree TreeOf(int lifeform, const Units& has) {
    TechTree tree;
    for (int place = 0; place < TechTree::kTiers * TechTree::kSlots; ++place) {
        // Ids run on through slots and tiers: for lifeform 2, place 7 is technology 12208 and
        // lands in tier 2, slot 2.
        const int technology = 10201 + 1000 * lifeform + place;
        if (has.contains(technology)) {
            tree.Tiers[1 + place / TechTree::kSlots].Chosen[1 + place % TechTree::kSlots] = technology;
        }
    }
    return tree;
}

}  // namespace zorna::practice
