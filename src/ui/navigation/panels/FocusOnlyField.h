#pragma once

class QQuickItem;

namespace zorna {

/// Puts the cursor into the field of a screen that asks for one thing only, so that the player can type at once.
void FocusOnlyField(const QQuickItem& screen);

}  // namespace zorna
