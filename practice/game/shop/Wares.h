#pragma once

#include "practice/World.h"

namespace zorna::practice {

/// An item of the shop, seen by a player on his planet: "metal-30" is of the kind "metal" and of strength 30.
struct Ware {
    std::string Id;
    std::string Kind;
    int Strength = 0;

    std::int64_t Price() const;
    /// The price before the discount of the day, which some items have.
    std::int64_t OldPrice() const;
};

/// All items that are for sale.
const std::vector<Ware>& Wares();
/// The item with this id; refuses one that there is not.
const Ware& WareOf(const std::string& id);

/// The same effect, of any strength, that works on the planet now; null when there is none.
Buff* EffectOf(Planet& planet, const Ware& ware);

/// Why an item cannot be used now: the name of the reason in lists and that of the refusal. Nothing when it can.
struct Unusable {
    const char* Reason;
    const char* ErrorType;
    Json Details = Json::object();
};
std::optional<Unusable> WhyNot(World& world, const Ware& ware);
/// Does what the item is for.
void Use(World& world, const Ware& ware);

}  // namespace zorna::practice
