#pragma once

#include <memory>

#include "core/json/JsonForm.h"

namespace zorna {

namespace Static {
struct Technology;
}

/// What a ship or a defence of the planet is worth in a fight.
struct CombatDetail {
    std::shared_ptr<const Static::Technology> Technology;
    std::int32_t StructuralIntegrity = 0;
    std::int32_t ShieldStrength = 0;
    std::int32_t AttackStrength = 0;
    std::int32_t Speed = 0;
    std::int32_t CargoCapacity = 0;
    std::int32_t FuelConsumption = 0;
    bool operator==(const CombatDetail&) const = default;
};
template <>
const RecordTable& Wire<CombatDetail>();

using CombatDetails = std::vector<CombatDetail>;

}  // namespace zorna
