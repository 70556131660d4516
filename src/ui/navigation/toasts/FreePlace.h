#pragma once

#include <QRectF>
#include <optional>
#include <vector>

class QQuickItem;

namespace zorna {

/// What the player can press or type into, as places around a notice; with a dialog up, only what stands in it.
std::vector<QRectF> PlacesInUse(const QQuickItem& notice);

/// Above or at the given place, the lowest one at which a notice covers nothing that is in use.
std::optional<qreal> FreePlace(const QRectF& notice, const std::vector<QRectF>& inUse);

}  // namespace zorna
