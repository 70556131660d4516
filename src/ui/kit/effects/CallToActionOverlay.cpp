#include "ui/kit/effects/CallToActionOverlay.h"

#include <algorithm>

#include "core/time/Clock.h"
#include "core/time/FrameLoop.h"

namespace zorna {

void CallToActionOverlay::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    emit Resized();
    LookAround();
}

void CallToActionOverlay::OnEnabled() {
    // Follows everything around the control, as lists scroll, and pages find their place late.
    for (const QQuickItem* above = parentItem(); above != nullptr; above = above->parentItem()) {
        for (const auto change :
            {&QQuickItem::xChanged, &QQuickItem::yChanged, &QQuickItem::widthChanged, &QQuickItem::heightChanged}) {
            connect(above, change, this, &CallToActionOverlay::LookAround, Qt::UniqueConnection);
        }
        connect(above, &QQuickItem::clipChanged, this, &CallToActionOverlay::LookAround, Qt::UniqueConnection);
        connect(above, &QQuickItem::parentChanged, this, &CallToActionOverlay::OnEnabled, Qt::UniqueConnection);
    }
    LookAround();
}

/// Measures the room later, as what has just been made has no place yet.
void CallToActionOverlay::LookAround() {
    // At the app's end there are no more frames.
    if (IsEnabledInHierarchy() && FrameLoop::FindCurrent() != nullptr) {
        m_look = EndOfFrame().Subscribe([this](std::int64_t) { MeasureRoom(); });
    }
}

void CallToActionOverlay::MeasureRoom() {
    constexpr qreal kPlenty = 100;
    qreal room = kPlenty;
    for (const QQuickItem* above = parentItem(); above != nullptr; above = above->parentItem()) {
        const bool isWindow = above->parentItem() == nullptr;
        if (above->clip() || isWindow) {
            const QRectF place = mapRectToItem(above, boundingRect());
            room = std::min(
                {room, place.left(), place.top(), above->width() - place.right(), above->height() - place.bottom()});
        }
    }
    m_room = std::max(0.0, room);
    emit RoomChanged();
}

}  // namespace zorna

#include "moc_CallToActionOverlay.cpp"
