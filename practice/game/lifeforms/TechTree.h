#pragma once

#include <map>

#include "practice/game/UnixTime.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

/// What the people of a planet research: three tiers of six slots, each with a technology that was chosen for it.
struct TechTree {
    /// Technologies by slot. Tiers and slots count from 1.
    using Slots = std::map<int, int>;
    struct Tier {
        Slots Chosen = {};
        /// The technologies before the last reset, and until when they can be brought back.
        Slots Before = {};
        Moment RestorableUntil{};
        /// From when on a reset costs nothing.
        Moment FreeFrom{};
    };
    static constexpr int kTiers = 3;
    static constexpr int kSlots = 6;

    std::map<int, Tier> Tiers = {};

    bool Holds(int technology) const;
    const Slots& ChosenIn(int tier) const;
};

/// The research tree of a lifeform whose people have come that far.
TechTree TreeOf(int lifeform, const Units& has);

}  // namespace zorna::practice
