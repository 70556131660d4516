#pragma once

#include <QImage>
#include <stop_token>

#include "ui/images/planets/PlanetLook.h"

namespace zorna {

/// The planet's radius as a part of half the picture; the rest is for the shine of its air.
inline constexpr float kPlanetRadius = 0.86F;

/// This number grows whenever planets are drawn differently, so that no device shows the pictures that it has kept.
inline constexpr int kPlanetEdition = 1;

/// Draws a planet, lit from the upper left. A large one takes a good part of a second on a phone, so this is work for a
/// thread of its own; nothing comes of it once `stop` is requested.
QImage DrawPlanet(const PlanetLook& look, int side, const std::stop_token& stop = {});

}  // namespace zorna
