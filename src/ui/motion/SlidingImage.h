#pragma once

#include <optional>
#include <random>

#include "core/streams/Subscription.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Lets its content drift slowly to and fro, or to places near its own; so many times or without end.
class SlidingImage : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* image MEMBER m_image)
    Q_PROPERTY(double distance MEMBER m_distance)
    /// How many seconds one way takes, and the pause before it.
    Q_PROPERTY(double travelTime MEMBER m_travelTime)
    Q_PROPERTY(double moveDelay MEMBER m_moveDelay)
    Q_PROPERTY(Direction startDirection MEMBER m_startDirection)
    Q_PROPERTY(bool moveRandom MEMBER m_moveRandom)
    Q_PROPERTY(bool enableDirectionChange MEMBER m_enableDirectionChange)
    Q_PROPERTY(bool resetPositionAfterRepetition MEMBER m_resetPositionAfterRepetition)
    /// How many ways there are; 0 for no end.
    Q_PROPERTY(int amountOfRepetitions MEMBER m_amountOfRepetitions)

public:
    enum Direction { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
    Q_ENUM(Direction)

    void Show() { setVisible(true); }
    void Hide() { setVisible(false); }

signals:
    // The last way has ended.
    void completed();  // NOLINT(readability-identifier-naming)

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QPointF NextTarget();
    void MoveImage();
    void OnComplete();

    QQuickItem* m_image = nullptr;
    double m_distance = 100;
    double m_travelTime = 15;
    double m_moveDelay = 0;
    Direction m_startDirection = LeftToRight;
    Direction m_direction = LeftToRight;
    bool m_moveRandom = false;
    bool m_enableDirectionChange = true;
    bool m_resetPositionAfterRepetition = false;
    int m_amountOfRepetitions = 0;
    int m_repetition = 0;
    std::optional<QPointF> m_startingPosition;
    std::minstd_rand m_random{std::random_device()()};
    Link m_moveTween;
};

}  // namespace zorna
