#include "planet/screens/book/BookEntries.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/Technologies.h"
#include "ui/cells/numbers/UnitFace.h"

namespace zorna {
namespace {

template <class Predicate>
std::vector<StaticTechnologyPtr> Those(const TechnologyModel& technologies, Predicate predicate) {
    std::vector<StaticTechnologyPtr> found;
    std::ranges::copy_if(technologies.StaticTechnologies().Value(), std::back_inserter(found),
        [&](const StaticTechnologyPtr& technology) { return predicate(*technology); });
    return found;
}

}  // namespace

std::vector<StaticTechnologyPtr> BookEntriesOf(BuildTypes types, const TechnologyModel& technologies) {
    return Those(technologies, [types](const Static::Technology& technology) {
        return !technology.HiddenInTechnologyTree && technology.BuildTypes() == types;
    });
}

std::vector<StaticTechnologyPtr> ApplicationsOf(std::int64_t technologyId, const TechnologyModel& technologies) {
    return Those(technologies, [technologyId](const Static::Technology& technology) {
        const auto& needs = technology.Prerequisites;
        return !needs.empty() &&
               std::ranges::count(needs.front().Requirements, technologyId, &Static::Requirement::TechnologyId) > 0;
    });
}

QVariantList BookTiles(const std::vector<StaticTechnologyPtr>& technologies) {
    QVariantList tiles;
    for (const StaticTechnologyPtr& technology : technologies) {
        tiles.append(QVariant::fromValue(UnitFace(*technology, 0)));
    }
    return tiles;
}

}  // namespace zorna
