#include "ui/scrolling/gestures/LongPressActivator.h"

#include <QPointerEvent>
#include <QQuickItem>
#include <algorithm>

#include "core/time/Clock.h"

namespace zorna {

bool LongPressActivator::wantsEventPoint(const QPointerEvent* /*event*/, const QEventPoint& point) {
    return point.state() == QEventPoint::Pressed ? parentContains(point) : point.id() == m_pointer;
}

void LongPressActivator::handlePointerEventImpl(QPointerEvent* event) {
    QQuickPointerDeviceHandler::handlePointerEventImpl(event);
    for (const QEventPoint& point : event->points()) {
        if (point.state() == QEventPoint::Pressed && m_pointer == -1 && parentContains(point)) {
            Press(event, point);
        } else if (point.id() != m_pointer) {
            continue;
        } else if (point.state() == QEventPoint::Released) {
            const QPointF way = point.scenePosition() - point.scenePressPosition();
            End(std::max(std::abs(way.x()), std::abs(way.y())) < dragThreshold());
        } else if (!IsOver(point.scenePosition())) {
            End(true);
        }
    }
}

/// Ends the press when the system takes the touch away before it ends.
void LongPressActivator::onGrabChanged(QQuickPointerHandler* grabber, QPointingDevice::GrabTransition transition,
    QPointerEvent* event, QEventPoint& point) {
    QQuickPointerDeviceHandler::onGrabChanged(grabber, transition, event, point);
    if (m_pointer != -1 && transition == QPointingDevice::CancelGrabPassive) {
        End(true);
    }
}

void LongPressActivator::Press(QPointerEvent* event, const QEventPoint& point) {
    m_pointer = point.id();
    m_wasLongPressInvoked = false;
    setPassiveGrab(event, point);
    const auto time = std::chrono::duration<double>(m_holdTime);
    m_holding = Timer(std::chrono::duration_cast<Milliseconds>(time)).Subscribe([this](std::int64_t) {
        m_wasLongPressInvoked = true;
        m_onLongPress.OnNext({});
    });
}

void LongPressActivator::End(bool isTold) {
    m_pointer = -1;
    m_holding.Dispose();
    if (isTold) {
        m_onLongPressEnded.OnNext({});
    }
}

bool LongPressActivator::IsOver(const QPointF& place) const {
    const auto holds = [&](const QQuickItem* item) {
        return item != nullptr && item->contains(item->mapFromScene(place));
    };
    return holds(parentItem()) || std::ranges::any_of(m_alsoOver, holds);
}

}  // namespace zorna

#include "moc_LongPressActivator.cpp"
