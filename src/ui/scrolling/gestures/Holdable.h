#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/scrolling/gestures/LongPressActivator.h"

namespace zorna {

/// What can be pressed and held, which are two things: who holds it does not press it. The menu key holds it, too.
class Holdable : public Pressable {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit Holdable(QQuickItem* parent = nullptr);

signals:
    /// For looks, as `clicked` is.
    void held();  // NOLINT(readability-identifier-naming)

protected:
    virtual void OnHeld() {}

    void mouseReleaseEvent(QMouseEvent* event) override;
    void keyPressEvent(QKeyEvent* event) override;

private:
    void Hold();

    LongPressActivator m_holding;
    Subscription m_holds;
};

}  // namespace zorna
