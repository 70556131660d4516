#pragma once

class QQuickWindow;

namespace zorna {

class ManualClock;

/// Whether the screen that is open is still within a second, wherever it has been scrolled to.
bool ComesToRest(QQuickWindow& window, ManualClock& time);

}  // namespace zorna
