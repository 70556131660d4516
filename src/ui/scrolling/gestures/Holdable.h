#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/scrolling/gestures/LongPressActivator.h"

namespace zorna {

/// A button that can be pressed or held, which do different things: holding it is no press. The menu key of a keyboard
/// holds it, too.
class Holdable : public Pressable {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit Holdable(QQuickItem* parent = nullptr);

signals:
    /// Tells looks that the button was held, as `clicked` does of a press.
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
