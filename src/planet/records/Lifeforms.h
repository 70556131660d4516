#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

enum class LifeformTypes;

/// How far a lifeform is on the way to its next level.
struct LifeformExperience {
    std::int64_t Current = 0;
    std::int64_t Needed = 0;
    bool operator==(const LifeformExperience&) const = default;
};

/// A lifeform that the player has discovered.
struct Lifeform {
    LifeformTypes Type{};
    std::int64_t Level = 0;
    LifeformExperience NextLevelExperience;
    float TechologyBonusPercentage = 0;
    bool operator==(const Lifeform&) const = default;
};
template <>
const RecordTable& Wire<Lifeform>();

struct Artifacts {
    std::int64_t Current = 0;
    std::int64_t StorageCapacity = 0;
    bool operator==(const Artifacts&) const = default;
};
template <>
const RecordTable& Wire<Artifacts>();

/// What the player knows of lifeforms.
struct Lifeforms {
    std::vector<Lifeform> Discovered;
    zorna::Artifacts Artifacts;
    bool operator==(const Lifeforms&) const = default;
};
template <>
const RecordTable& Wire<Lifeforms>();

}  // namespace zorna
