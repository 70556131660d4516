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

/// What has just been made has no place yet.
void CallToActionOverlay::LookAround() {
    // At the app's end there are no more frames.
    if (IsEnabledInHierarchy() && FrameLoop::FindCurrent() != nullptr) {
        m_look = EndOfFrame().Subscribe([this](std::int64_t) { MeasureRoom(); });
    }
}

void CallToActionOverlay::MeasureRoom() {
    constexpr qreal kPlenty = 100;
    QMarginsF room(kPlenty, kPlenty, kPlenty, kPlenty);
    for (const QQuickItem* above = parentItem(); above != nullptr; above = above->parentItem()) {
        if (above->clip()) {
            const QRectF place = mapRectToItem(above, boundingRect());
            const QMarginsF here(
                place.left(), place.top(), above->width() - place.right(), above->height() - place.bottom());
            room = {std::min(room.left(), here.left()), std::min(room.top(), here.top()),
                std::min(room.right(), here.right()), std::min(room.bottom(), here.bottom())};
        }
    }
    m_room = {std::max(0.0, room.left()), std::max(0.0, room.top()), std::max(0.0, room.right()),
        std::max(0.0, room.bottom())};
    emit RoomChanged();
}

}  // namespace zorna

#include "moc_CallToActionOverlay.cpp"
