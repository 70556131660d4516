#pragma once

#include "core/results/Localizable.h"

namespace zorna {

struct SpaceObject;

/// How screens write what there is to say about a planet.
namespace PlanetTexts {

/// "12,800 km (163/188)"
std::string Diameter(const SpaceObject& planet);
/// "Aurelia [4:221:7]"
std::string Place(const SpaceObject& planet);
Localizable Temperature(const SpaceObject& planet);

}  // namespace PlanetTexts
}  // namespace zorna
