#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// Shows the items in its content one after the other, each as large as the show, and glides on by itself.
class SlideShow : public BoundedScrollRect {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Repeat repeat MEMBER m_repeat)
    /// The seconds between two steps, before the first step, and of each glide.
    Q_PROPERTY(double intervalSeconds MEMBER m_intervalSeconds)
    Q_PROPERTY(double delaySeconds READ Delay WRITE SetDelay)
    Q_PROPERTY(double transitionSpeedSeconds MEMBER m_transitionSpeedSeconds)

public:
    /// What comes after the last slide: nothing, a glide back to the first, the first from the same side, or the way
    /// back slide by slide.
    enum Repeat { None, BackToStart, Continuous, PingPong };
    Q_ENUM(Repeat)

    explicit SlideShow(QQuickItem* parent = nullptr);

    void Add(QQuickItem& slide);
    /// Takes away the slides, which are destroyed.
    void Clear();
    double Delay() const { return m_delaySeconds; }
    /// Sets the seconds before the first step, and begins to wait anew.
    void SetDelay(double seconds);
    void StartSlideshow();
    void Next();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    bool CanBeMoved() const override { return false; }
    bool IsScrolledThrough() const override { return false; }
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    /// The slide that comes next; none when the show is over.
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
