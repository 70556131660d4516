#pragma once

#include <functional>
#include <string_view>

class QQuickItem;

namespace zorna {

/// Makes the look `NAME.qml` of whichever module has it, inside a parent that it fills and with which it dies.
/// `prepare` runs when the look's whole tree exists and before any hook. None, and a line in the log, when there is no
/// such look.
QQuickItem* MakeView(std::string_view name, QQuickItem& parent, const std::function<void(QQuickItem&)>& prepare = {});

/// Moves an item to another parent, in front of everything there, and gives it the parent's size.
void LayInto(QQuickItem& item, QQuickItem& parent);
void BringToFront(QQuickItem& item);

}  // namespace zorna
