#pragma once

#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickItem>
#include <QQuickWindow>

#include "core/time/Clock.h"

namespace zorna {

inline quint64 TimeOfInput() { return static_cast<quint64>(Clock::Current().UtcNow().time_since_epoch().count()); }

/// Taps a window at the time that the test's clock shows.
inline void Tap(QQuickWindow& window, const QPointF& place) {
    for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
        const Qt::MouseButtons held = type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton;
        QMouseEvent event(type, place, place, window.mapToGlobal(place), Qt::LeftButton, held, Qt::NoModifier);
        event.setTimestamp(TimeOfInput());
        QCoreApplication::sendEvent(&window, &event);
    }
}

inline void PressKey(QQuickWindow& window, Qt::Key key) {
    for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
        QKeyEvent event(type, key, Qt::NoModifier);
        event.setTimestamp(TimeOfInput());
        QCoreApplication::sendEvent(&window, &event);
    }
}

inline void Tap(const QQuickItem& item) { Tap(*item.window(), item.mapToScene(item.boundingRect().center())); }

}  // namespace zorna
