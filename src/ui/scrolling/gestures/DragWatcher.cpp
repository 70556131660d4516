#include "ui/scrolling/gestures/DragWatcher.h"

#include <QPointerEvent>

namespace zorna {

bool DragWatcher::wantsEventPoint(const QPointerEvent* /*event*/, const QEventPoint& point) {
    return point.state() == QEventPoint::Pressed ? parentContains(point) : point.id() == m_pointer;
}

void DragWatcher::handlePointerEventImpl(QPointerEvent* event) {
    QQuickPointerDeviceHandler::handlePointerEventImpl(event);
    for (const QEventPoint& point : event->points()) {
        if (point.state() == QEventPoint::Pressed && m_pointer == -1 && parentContains(point)) {
            m_pointer = point.id();
            setPassiveGrab(event, point);
        } else if (point.id() == m_pointer) {
            Follow(point);
        }
    }
}

/// Ends the drag when the system takes the touch away before it ends.
void DragWatcher::onGrabChanged(QQuickPointerHandler* grabber, QPointingDevice::GrabTransition transition,
    QPointerEvent* event, QEventPoint& point) {
    QQuickPointerDeviceHandler::onGrabChanged(grabber, transition, event, point);
    if (transition == QPointingDevice::UngrabPassive || transition == QPointingDevice::CancelGrabPassive) {
        m_pointer = -1;
        m_isDragging = false;
    }
}

void DragWatcher::Follow(const QEventPoint& point) {
    const QPointF position = point.scenePosition();
    const QPointF travel = position - point.scenePressPosition();
    if (point.state() == QEventPoint::Released) {
        m_pointer = -1;
        if (std::exchange(m_isDragging, false)) {
            OnEndDrag(point.id(), position, travel);
        }
        return;
    }
    if (!m_isDragging && std::max(std::abs(travel.x()), std::abs(travel.y())) >= dragThreshold()) {
        m_isDragging = true;
        OnBeginDrag(point.id(), position);
    }
    if (m_isDragging) {
        OnDrag(travel);
    }
}

}  // namespace zorna

#include "moc_DragWatcher.cpp"
