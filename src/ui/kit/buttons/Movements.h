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

    /// An item's way in the window since then, with all in which it stands. What came here from elsewhere has come far.
    QPointF WayOf(const QQuickItem& item, TimePoint since) const;
    void Add(const QQuickItem& item, const QPointF& way);

private:
    struct Movement {
        /// It may be gone.
        const void* Item;
        QPointF Way;
        TimePoint Time;
    };

    void AddFrame(QQuickWindow& window);

    std::deque<Movement> m_last;
};

}  // namespace zorna
