#pragma once

#include "core/enums/Lifeforms.h"
#include "core/json/JsonForm.h"

namespace zorna::v2 {

/// The share of a planet's population that a tier of its research has, in percent of the tier before.
struct LifeformTier {
    LifeformTierTypes Tier = LifeformTierTypes::Unknown;
    double PopulationPercentage = 0;
    bool operator==(const LifeformTier&) const = default;
};

/// The lifeform that lives on a planet.
struct Lifeform {
    LifeformTypes Type = LifeformTypes::Unknown;
    std::vector<LifeformTier> Tiers;
    bool operator==(const Lifeform&) const = default;
};

}  // namespace zorna::v2

namespace zorna {

template <>
const RecordTable& Wire<v2::LifeformTier>();
template <>
const RecordTable& Wire<v2::Lifeform>();

}  // namespace zorna
