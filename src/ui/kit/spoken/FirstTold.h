#pragma once

#include <limits>
#include <optional>

class QQuickItem;

namespace zorna {

/// Whether screen readers find an item and have something to say of it.
bool IsTold(QQuickItem& item);

/// The first thing of a place that screen readers tell, if there is any: that ends below a height of the window. It is
/// null while a list that comes before it has no rows yet.
std::optional<QQuickItem*> FirstTold(QQuickItem& place, double height = std::numeric_limits<double>::lowest());

/// Lets screen readers go on there.
void SendReaderTo(QQuickItem& item);

/// Lets screen readers find what stands in another order than before. iPhones keep the one that they have found until
/// something comes or goes.
void TellOrder(QQuickItem& place);

}  // namespace zorna
