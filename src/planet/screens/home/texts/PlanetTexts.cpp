#include "planet/screens/home/texts/PlanetTexts.h"

#include <fmt/format.h>

#include "api/records/spaceobjects/SpaceObject.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Numbers.h"

namespace zorna::PlanetTexts {

std::string Diameter(const SpaceObject& planet) {
    const Fields fields = planet.Fields.value_or(Fields());
    return fmt::format("{} km ({}/{})", ToStringWithCulture(planet.Size), fields.Used, fields.Total);
}

std::string Place(const SpaceObject& planet) { return planet.Name + " " + FormatWithBrackets(planet.Coordinates); }

Localizable Temperature(const SpaceObject& planet) {
    if (!planet.Temperature) {
        return {"PlanetInfo.TemperatureValue", {std::string("-"), std::string("-")}};
    }
    return {"PlanetInfo.TemperatureValue", {planet.Temperature->Min, planet.Temperature->Max}};
}

}  // namespace zorna::PlanetTexts
