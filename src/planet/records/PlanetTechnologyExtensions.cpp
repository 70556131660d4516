#include "planet/records/PlanetTechnologyExtensions.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/Units.h"

namespace zorna {

ShipTypes ShipType(const PlanetTechnology& technology) {
    return technology.Technology ? technology.Technology->ShipType() : ShipTypes::Unknown;
}

}  // namespace zorna
