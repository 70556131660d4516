#pragma once

#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickItem>
#include <QQuickWindow>

#include "core/time/Clock.h"

namespace zorna {

inline quint64 TimeOfInput() { return static_cast<quint64>(Clock::Current().UtcNow().time_since_epoch().count()); }

/// What a finger does at the time that the test's clock shows.
inline void Point(QQuickWindow& window, QEvent::Type type, const QPointF& place) {
    const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
    const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, place, place, window.mapToGlobal(place), button, held, Qt::NoModifier);
    event.setTimestamp(TimeOfInput());
    QCoreApplication::sendEvent(&window, &event);
}

inline void Tap(QQuickWindow& window, const QPointF& place) {
    Point(window, QEvent::MouseButtonPress, place);
    Point(window, QEvent::MouseButtonRelease, place);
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
