#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// A button that can be held as well. A press that was held is no click; its end is told after every press, and before
/// the click.
class LongPressButton : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    /// How many seconds the button has to be held.
    Q_PROPERTY(double holdTime MEMBER m_holdTime)

protected:
    virtual void OnLongPress() {}
    virtual void OnNonInteractableLongPress() {}
    /// Called while the finger moves, with its place in the window.
    virtual void OnSlide(const QPointF& /*place*/) {}
    virtual void OnButtonReleased(const QPointF& /*place*/) {}

    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseUngrabEvent() override;

private:
    void Hold();

    double m_holdTime = 0.3;
    Subscription m_holding;
    bool m_isLongPress = false;
};

}  // namespace zorna
