#pragma once

#include <map>

#include "core/streams/Subject.h"
#include "core/values/Coordinate.h"
#include "galaxy/controllers/GalaxyController.h"
#include "galaxy/records/GalaxyView.h"

namespace zorna {

class TechnologyModel;

/// What is at the places that the player looks up. A solar system that has been loaded is not asked for again.
class GalaxyCache {
public:
    GalaxyCache(GalaxyController& galaxy, const TechnologyModel& technologies)
        : m_galaxyController(galaxy)
        , m_technologyModel(technologies) {}

    /// The kind to fly to: the one asked for, a planet where there may be one, or `None`.
    Observable<SuccessOrError<SpaceObjectType>> Exists(const Coordinate& place, SpaceObjectType kind);
    /// Whether `Exists` can answer without asking the server.
    bool Knows(const Coordinate& place) const { return m_cache.contains({place.Galaxy, place.System}); }

private:
    using System = std::pair<std::int64_t, std::int64_t>;
    SpaceObjectType Find(const Coordinate& place, SpaceObjectType kind) const;

    GalaxyController& m_galaxyController;
    const TechnologyModel& m_technologyModel;
    std::map<System, std::vector<SystemObject>> m_cache;
    Lifetime m_lifetime;
};

}  // namespace zorna
