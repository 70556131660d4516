#pragma once

#include <QObject>
#include <QPointF>
#include <deque>

#include "core/time/Clock.h"

class QQuickItem;
class QQuickWindow;

namespace zorna {

/// What has moved in a window only just now, and how far. Each frame names what it has moved, and nothing else is
/// looked at: while all stands still this costs nothing, however long the list.
class Movements : public QObject {
public:
    explicit Movements(QQuickWindow& window);

    /// How far an item has moved in the window since then, together with all in which it stands. One that was elsewhere
    /// has come far.
    QPointF WayOf(const QQuickItem& item, TimePoint since) const;
    void Add(const QQuickItem& item, const QPointF& way);

private:
    struct Movement {
        /// The item that has moved, which may be gone.
        const void* Item;
        QPointF Way;
        TimePoint Time;
    };

    void AddFrame(QQuickWindow& window);

    std::deque<Movement> m_last;
};

}  // namespace zorna
