#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// Shows what is in its content one after the other, each as large as itself, and glides on by itself.
class SlideShow : public BoundedScrollRect {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Repeat repeat MEMBER m_repeat)
    /// Seconds between two steps, before the first one, and in which it glides.
    Q_PROPERTY(double intervalSeconds MEMBER m_intervalSeconds)
    Q_PROPERTY(double delaySeconds READ Delay WRITE SetDelay)
    Q_PROPERTY(double transitionSpeedSeconds MEMBER m_transitionSpeedSeconds)

public:
    /// After the last slide: it stays, the way leads back to the first, the first comes from the same side, or the way
    /// leads back slide by slide.
    enum Repeat { None, BackToStart, Continuous, PingPong };
    Q_ENUM(Repeat)

    explicit SlideShow(QQuickItem* parent = nullptr);

    void Add(QQuickItem& slide);
    /// Also lets go of the slides.
    void Clear();
    double Delay() const { return m_delaySeconds; }
    /// Begins to wait anew.
    void SetDelay(double seconds);
    void StartSlideshow();
    void Next();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    bool CanBeMoved() const override { return false; }
    /// The wheel scrolls what is around the slides.
    void wheelEvent(QWheelEvent* event) override { event->ignore(); }
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    /// None when the show is over.
    QQuickItem* GetNextItem();
    void Arrange();

    Repeat m_repeat = None;
    double m_intervalSeconds = 2;
    double m_delaySeconds = 0;
    double m_transitionSpeedSeconds = 0.5;
    std::vector<QQuickItem*> m_slides;
    std::size_t m_index = 0;
    bool m_isOnWayBack = true;
    Subscription m_steps;
};

}  // namespace zorna
