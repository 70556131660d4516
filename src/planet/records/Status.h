#pragma once

#include <memory>

#include "core/enums/BuildLists.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/JsonForm.h"

namespace zorna {

namespace Static {
struct Technology;
}

/// What goes on at a planet or a moon: a construction, a hostile fleet on its way.
struct Status {
    PlanetStatusType Type = PlanetStatusType::Construction;
    BuildMode Mode = BuildMode::Build;
    /// That it concerns, if any.
    std::shared_ptr<const Static::Technology> Technology;
    bool operator==(const Status& other) const;
};
template <>
const RecordTable& Wire<Status>();

}  // namespace zorna
