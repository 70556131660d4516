#pragma once

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickItem>
#include <QQuickWindow>

#include "core/time/Clock.h"

namespace zorna {

/// Taps a window at the time that the test's clock shows.
inline void Tap(QQuickWindow& window, const QPointF& place) {
    for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
        const Qt::MouseButtons held = type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton;
        QMouseEvent event(type, place, place, window.mapToGlobal(place), Qt::LeftButton, held, Qt::NoModifier);
        event.setTimestamp(static_cast<quint64>(Clock::Current().UtcNow().time_since_epoch().count()));
        QCoreApplication::sendEvent(&window, &event);
    }
}

inline void Tap(const QQuickItem& item) { Tap(*item.window(), item.mapToScene(item.boundingRect().center())); }

}  // namespace zorna
