#pragma once

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/enums/Lifeforms.h"

namespace zorna {

/// Whether others live on a planet now. What was known of the technologies of those before is forgotten then.
inline bool HasOtherLifeform(const SpaceObject& before, const SpaceObject& now) {
    const auto typeOf = [](const SpaceObject& planet) {
        return planet.Lifeform ? planet.Lifeform->Type : LifeformTypes::Unknown;
    };
    return before.Id == now.Id && typeOf(before) != typeOf(now);
}

}  // namespace zorna
