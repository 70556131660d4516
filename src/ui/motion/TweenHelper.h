#pragma once

#include <QPointF>
#include <chrono>

#include "core/streams/Subscription.h"

class QQuickItem;

namespace zorna {

/// Motions that code gives to an item. They end with it, rest while it is out of sight, and those without end don't run
/// when the player wants less motion.
namespace TweenHelper {

using Seconds = std::chrono::duration<double>;
/// A motion that runs by itself and can be ended early.
using Tween = Link;

Tween MoveLocal(
    QQuickItem& object, QPointF target, Seconds time, std::function<void()> onComplete = {}, Seconds delay = {});
/// Turns to an angle and back, without end.
Tween RotateZ(QQuickItem& object, double to, Seconds time, bool easing = false);
/// Turns round and round.
Tween RotateAround(QQuickItem& object, Seconds time);
/// After each `delay`, lets an item grow to the factor and back, each way in `time`. If this is ended early, the item
/// has its own size again.
Tween ScaleWithDelay(QQuickItem& object, double scaleFactor, Seconds delay, Seconds time);
/// Ends a motion. Gives none, for the caller to keep: `m_tween = TweenHelper::Stop(m_tween);`
Tween Stop(const Tween& tween);

}  // namespace TweenHelper
}  // namespace zorna
