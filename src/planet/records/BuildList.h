#pragma once

#include "planet/records/BuildListEntry.h"

namespace zorna {

/// The six queues of a planet or a moon.
struct BuildList {
    // Why a command is refused: planet/records/BuildListErrors.h
    struct GamePlayError;
    struct ResourceNotFoundError;

    BuildListEntries Construction;
    /// The queue of the planet's own shipyard.
    BuildListEntries Production;
    /// The queue of the second shipyard.
    BuildListEntries ProductionExtended;
    BuildListEntries Research;
    BuildListEntries LifeformBuilding;
    BuildListEntries LifeformResearch;

    /// The entries of all queues; research comes second.
    std::vector<const BuildListEntry*> All() const;
    /// The same, whatever it costs by now to hasten them: they change only when something is ordered, hastened or done.
    BuildListEntries Orders() const;
    bool operator==(const BuildList&) const = default;
};
template <>
const RecordTable& Wire<BuildList>();

}  // namespace zorna
