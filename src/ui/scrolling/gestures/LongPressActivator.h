#pragma once

#include <private/qquickpointerdevicehandler_p.h>

#include "core/streams/Subject.h"

namespace zorna {

/// Tells when the item around it is held, and when the finger goes. Items that answer to presses get them all the same;
/// they ask whether the press that has just ended was a long one.
class LongPressActivator : public QQuickPointerDeviceHandler {
    Q_OBJECT
    QML_ELEMENT
    /// How long a press has to last, in seconds.
    Q_PROPERTY(double holdTime MEMBER m_holdTime)
    /// Other items over which the finger may go without ending the press.
    Q_PROPERTY(QList<QQuickItem*> alsoOver MEMBER m_alsoOver)

public:
    using QQuickPointerDeviceHandler::QQuickPointerDeviceHandler;

    Observable<Unit> OnLongPress() const { return m_onLongPress; }
    /// Tells when the finger has gone, also after a press that was too short, but not after a drag.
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
    /// The pointer whose press is followed; -1 without one.
    int m_pointer = -1;
    bool m_wasLongPressInvoked = false;
};

}  // namespace zorna
