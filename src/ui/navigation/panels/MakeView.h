#pragma once

#include <functional>
#include <string_view>

class QQuickItem;

namespace zorna {

/// Makes the look `NAME.qml` of whichever module has it, inside a parent that it fills and dies with. `prepare` runs
/// when its whole tree exists and before any hook. None, and a line in the log, when there is no such look.
QQuickItem* MakeView(std::string_view name, QQuickItem& parent, const std::function<void(QQuickItem&)>& prepare = {});

/// Gives an item another parent, in front of everything there, and the parent's size.
void LayInto(QQuickItem& item, QQuickItem& parent);
void BringToFront(QQuickItem& item);

}  // namespace zorna
