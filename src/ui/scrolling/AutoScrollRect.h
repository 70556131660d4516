#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// Lets a text that is too long for its place pass by slowly, again and again. Presses go through it to what is behind.
class AutoScrollRect : public BoundedScrollRect {
    Q_OBJECT
    QML_ELEMENT
    /// How fast the text moves, in points a second.
    Q_PROPERTY(double speed MEMBER m_speed)
    /// How long the text rests at either end, in seconds.
    Q_PROPERTY(double delay MEMBER m_delay)

public:
    explicit AutoScrollRect(QQuickItem* parent = nullptr);

    void StartTextScroll();
    void StopTextScroll();

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    bool IsScrolledThrough() const override { return false; }

private:
    Subscription AfterDelay(void (AutoScrollRect::*next)());
    void Glide();

    double m_speed = 30;
    double m_delay = 2;
    Subscription m_cycle;
};

}  // namespace zorna
