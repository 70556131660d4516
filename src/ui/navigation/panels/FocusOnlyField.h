#pragma once

class QQuickItem;

namespace zorna {

/// Lets the player type at once where a screen asks for one thing only.
void FocusOnlyField(const QQuickItem& screen);

}  // namespace zorna
