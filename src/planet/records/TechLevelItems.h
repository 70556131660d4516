#pragma once

#include "planet/records/TechItem.h"

namespace zorna {

enum class BuildTypes : std::uint8_t;

/// What a technology does at several levels that follow each other.
struct TechLevelItems {
    std::int64_t TechId = 0;
    /// The level with which the table begins.
    std::int32_t CurrentLevel = 0;
    BuildTypes Types{};
    std::vector<TechItem> Levels;
    bool operator==(const TechLevelItems&) const = default;
};
template <>
const RecordTable& Wire<TechLevelItems>();

}  // namespace zorna
