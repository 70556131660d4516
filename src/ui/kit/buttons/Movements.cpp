#include "ui/kit/buttons/Movements.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QtQuick/private/qquickwindow_p.h>

#include "ui/kit/buttons/TapRule.h"

namespace zorna {
namespace {

constexpr QPointF kFar(1e6, 1e6);

/// How far an item has moved since the last frame was drawn.
QPointF NextWayOf(const QQuickItem& item) {
    const QQuickItemPrivate& state = *QQuickItemPrivate::get(&item);
    if (state.itemNodeInstance != nullptr && (state.dirtyAttributes & QQuickItemPrivate::ParentChanged) != 0) {
        return kFar;
    }
    if (state.itemNodeInstance == nullptr || (state.dirtyAttributes & QQuickItemPrivate::Position) == 0) {
        return {};
    }
    return item.mapToItem(item.parentItem(), QPointF()) - state.itemNodeInstance->matrix().map(QPointF());
}

}  // namespace

Movements::Movements(QQuickWindow& window) {
    // This is the last moment at which the places of both frames are known. The main thread waits meanwhile.
    connect(
        &window, &QQuickWindow::beforeSynchronizing, this, [this, &window] { AddFrame(window); }, Qt::DirectConnection);
}

void Movements::AddFrame(QQuickWindow& window) {
    QQuickItem* item = QQuickWindowPrivate::get(&window)->dirtyItemList;
    while (item != nullptr) {
        Add(*item, NextWayOf(*item));
        item = QQuickItemPrivate::get(item)->nextDirtyItem;
    }
}

void Movements::Add(const QQuickItem& item, const QPointF& way) {
    if (way.isNull()) {
        return;
    }
    const TimePoint now = TapRule::Now();
    while (!m_last.empty() && now - m_last.front().Time > TapRule::TimeToSee) {
        m_last.pop_front();
    }
    m_last.push_back({&item, way, now});
}

QPointF Movements::WayOf(const QQuickItem& item, TimePoint since) const {
    QPointF way;
    for (const QQuickItem* part = &item; part != nullptr; part = part->parentItem()) {
        // An item may have moved since the last frame.
        way += NextWayOf(*part);
        for (const Movement& movement : m_last) {
            way += movement.Item == part && movement.Time > since ? movement.Way : QPointF();
        }
    }
    return way;
}

}  // namespace zorna
