#include "planet/records/BuildList.h"

#include "core/json/Record.h"

namespace zorna {

std::vector<const BuildListEntry*> BuildList::All() const {
    std::vector<const BuildListEntry*> all;
    for (const auto* queue :
        {&Construction, &Research, &Production, &ProductionExtended, &LifeformBuilding, &LifeformResearch}) {
        for (const BuildListEntry& entry : *queue) {
            all.push_back(&entry);
        }
    }
    return all;
}

BuildListEntries BuildList::Orders() const {
    BuildListEntries orders;
    for (const BuildListEntry* entry : All()) {
        orders.push_back(*entry);
        orders.back().Accelerate.reset();
    }
    return orders;
}

template <>
const RecordTable& Wire<BuildList>() {
    static const RecordTable table = TableFor<BuildList>({
        {"construction", &BuildList::Construction},
        {"production", &BuildList::Production},
        {"productionextended", &BuildList::ProductionExtended},
        {"research", &BuildList::Research},
        {"lifeformConstruction", &BuildList::LifeformBuilding},
        {"lifeformResearch", &BuildList::LifeformResearch},
    });
    return table;
}

}  // namespace zorna
