#pragma once

#include <private/qquickpointerdevicehandler_p.h>

namespace zorna {

/// Watches the drags over the item around it. Items that answer to those drags get them all the same.
class DragWatcher : public QQuickPointerDeviceHandler {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using QQuickPointerDeviceHandler::QQuickPointerDeviceHandler;

protected:
    /// Hooks for the drag. Positions are those of the scene; `travel` is the way since the press.
    virtual void OnBeginDrag(int pointer, const QPointF& position) = 0;
    virtual void OnDrag(const QPointF& /*travel*/) {}
    virtual void OnEndDrag(int pointer, const QPointF& position, const QPointF& travel) = 0;

    bool wantsEventPoint(const QPointerEvent* event, const QEventPoint& point) override;
    void handlePointerEventImpl(QPointerEvent* event) override;
    void onGrabChanged(QQuickPointerHandler* grabber, QPointingDevice::GrabTransition transition, QPointerEvent* event,
        QEventPoint& point) override;

private:
    void Follow(const QEventPoint& point);

    /// The pointer whose drag is watched; -1 without one.
    int m_pointer = -1;
    bool m_isDragging = false;
};

}  // namespace zorna
