/*
 * Answers what ship a technology is and where it fits, from its static data and the place alone.
 * IsBuiltAt narrows IsAllowedAt by the lifeform that lives there.
 */
#include "planet/records/PlanetTechnologyExtensions.h"

#include "api/records/spaceobjects/SpaceObject.h"
#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"

namespace zorna {

ShipTypes ShipType(const PlanetTechnology& technology) {
    return technology.Technology ? technology.Technology->ShipType() : ShipTypes::Unknown;
}

bool IsAllowedAt(const SpaceObject& place, const Static::Technology& technology) {
    // A place of a type other than Moon is looked up as Planet.
    return ContainsAny(technology.AllowedToBeBuiltOn,
        place.Type == SpaceObjectType::Moon ? SpaceObjectType::Moon : SpaceObjectType::Planet);
}

bool IsBuiltAt(const SpaceObject& place, const Static::Technology& technology) {
    // The player can learn what other lifeforms research, but not build what they build.
    const bool isOfOthers = technology.BuildTypes() == BuildTypes::LifeformBuilding &&
                            (!place.Lifeform || place.Lifeform->Type != technology.LifeformId);
    // A lifeform building is refused on a place without a lifeform as well; lifeform research is
    // held back only by the kind of place.
    return IsAllowedAt(place, technology) && !isOfOthers;
}

}  // namespace zorna
