#pragma once

#include <private/qquickpointerdevicehandler_p.h>

#include "core/streams/Subject.h"

namespace zorna {

/// Tells when what it stands in is held, and when the finger goes. It takes nothing from those who answer to presses;
/// they ask whether the one that has just ended was a long one.
class LongPressActivator : public QQuickPointerDeviceHandler {
    Q_OBJECT
    QML_ELEMENT
    /// Seconds.
    Q_PROPERTY(double holdTime MEMBER m_holdTime)
    /// Where else the finger may go without ending the press.
    Q_PROPERTY(QList<QQuickItem*> alsoOver MEMBER m_alsoOver)

public:
    using QQuickPointerDeviceHandler::QQuickPointerDeviceHandler;

    Observable<Unit> OnLongPress() const { return m_onLongPress; }
    /// Also after a press that was too short; not after a drag.
    Observable<Unit> OnLongPressEnded() const { return m_onLongPressEnded; }
    bool WasLongPressInvoked() const { return m_wasLongPressInvoked; }

protected:
    bool wantsEventPoint(const QPointerEvent* event, const QEventPoint& point) override;
    void handlePointerEventImpl(QPointerEvent* event) override;
    void onGrabChanged(QQuickPointerHandler* grabber, QPointingDevice::GrabTransition transition, QPointerEvent* event,
        QEventPoint& point) override;

private:
    void Press(QPointerEvent* event, const QEventPoint& point);
    void End(bool isTold);
    bool IsOver(const QPointF& place) const;

    double m_holdTime = 1;
    QList<QQuickItem*> m_alsoOver;
    Subject<Unit> m_onLongPress;
    Subject<Unit> m_onLongPressEnded;
    Subscription m_holding;
    /// The pointer that is followed; -1 without one.
    int m_pointer = -1;
    bool m_wasLongPressInvoked = false;
};

}  // namespace zorna
