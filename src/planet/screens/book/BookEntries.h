#pragma once

#include <QVariant>

#include "planet/models/TechnologyModel.h"

namespace zorna {

/// The technologies of one kind that the book tells of, in the order of the catalogue.
std::vector<StaticTechnologyPtr> BookEntriesOf(BuildTypes types, const TechnologyModel& technologies);
/// The technologies that need this one first.
std::vector<StaticTechnologyPtr> ApplicationsOf(std::int64_t technologyId, const TechnologyModel& technologies);

/// Technologies as `BookTile` takes them.
QVariantList BookTiles(const std::vector<StaticTechnologyPtr>& technologies);

}  // namespace zorna
