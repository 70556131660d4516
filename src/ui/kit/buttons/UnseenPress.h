#pragma once

#include <QEvent>
#include <QPointF>

namespace zorna {

/// Tells a window of the press of a screen reader, which comes without a finger: when it begins, and when it is over.
class UnseenPress : public QEvent {
public:
    static inline const auto kBegin = static_cast<Type>(registerEventType());
    static inline const auto kEnd = static_cast<Type>(registerEventType());

    UnseenPress(Type type, const QPointF& place)
        : QEvent(type)
        , ScenePosition(place) {}

    const QPointF ScenePosition;
};

}  // namespace zorna
