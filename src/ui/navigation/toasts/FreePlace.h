#pragma once

#include <QRectF>
#include <vector>

class QQuickItem;

namespace zorna {

/// Something on screen that a notice would better not cover.
struct PlaceInUse {
    QRectF Area;
    /// What the player loses while it is covered.
    int Worth = 0;
};

/// What the player can press, type into or read, as places around a notice; with a dialog up, only what stands in it.
std::vector<PlaceInUse> PlacesInUse(const QQuickItem& notice);

/// What a notice takes from the player where it stands.
int WorthCovered(const QRectF& notice, const std::vector<PlaceInUse>& inUse);

/// Above or at the given place, the lowest one at which a notice takes the least.
QRectF FreePlace(const QRectF& notice, const std::vector<PlaceInUse>& inUse);

}  // namespace zorna
