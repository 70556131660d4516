#pragma once

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/enums/Lifeforms.h"

namespace zorna {

/// Whether another lifeform lives on the planet now. Then nothing that was known of its technologies is true any more.
inline bool HasOtherLifeform(const SpaceObject& before, const SpaceObject& now) {
    const auto typeOf = [](const SpaceObject& planet) {
        return planet.Lifeform ? planet.Lifeform->Type : LifeformTypes::Unknown;
    };
    return before.Id == now.Id && typeOf(before) != typeOf(now);
}

}  // namespace zorna
