#pragma once

#include <QRect>

class QQuickItem;

namespace zorna {

/// Where on the screen an iPhone is to find an item that takes up this place. A finger that explores the screen finds
/// the first item that has the point, also where a list cuts that off or a later button lies over it.
QRect PlaceOnIPhone(const QQuickItem& item, QRect place);

}  // namespace zorna
