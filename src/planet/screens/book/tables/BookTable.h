#pragma once

#include <string>
#include <vector>

#include "ui/layouts/GridViewItem.h"

namespace zorna {

class ResourcesModel;
class StaticData;
struct TechLevelItems;
struct TechnologyBonus;

/// What the technology book tells of a technology, ready to be shown.
struct BookTable {
    std::vector<std::string> Titles;
    /// The cells, row after row.
    std::vector<CellContent> Cells;
};

/// What each level yields, and how that differs from the planet's own level and from the level beside it. Without
/// levels, or when they tell nothing, only the first title is there.
BookTable TableOfLevels(const TechLevelItems& levels, std::int64_t planetLevel, bool isAstrophysics,
    const ResourcesModel& resources, const StaticData& staticData);

/// The values of a unit, and what each source adds to them.
BookTable TableOfBonuses(const TechnologyBonus& bonus, bool hasLifeforms);

/// Which units a unit shoots at more than once, and which do so to it: a line each, as markup.
std::string RapidFireOf(const TechnologyBonus& bonus);

}  // namespace zorna
