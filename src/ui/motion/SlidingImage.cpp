#include "ui/motion/SlidingImage.h"

#include "ui/motion/LessMotion.h"
#include "ui/motion/TweenHelper.h"

namespace zorna {

void SlidingImage::OnCreated() { m_direction = m_startDirection; }

void SlidingImage::OnEnabled() {
    // Before it is first in sight, the screen around it may have no size yet.
    if (!m_startingPosition) {
        m_startingPosition = m_image->position();
    }
    const bool isOver = m_amountOfRepetitions > 0 && m_repetition >= m_amountOfRepetitions;
    if (!isOver && !WantsLessMotion(*this)) {
        MoveImage();
    }
}

void SlidingImage::OnDisabled() { m_moveTween = TweenHelper::Stop(m_moveTween); }

/// The next place of the motion, seen from its start: after the first way, each one leads from one side of it to the
/// other.
QPointF SlidingImage::NextTarget() {
    if (m_moveRandom) {
        std::uniform_real_distribution<double> part(-1, 1);
        return *m_startingPosition + m_distance * QPointF(part(m_random), part(m_random));
    }
    const bool isLeftOrUp = m_direction == LeftToRight || m_direction == BottomToTop;
    const double way = isLeftOrUp ? -m_distance : m_distance;
    const bool isSideways = m_direction == LeftToRight || m_direction == RightToLeft;
    if (m_enableDirectionChange) {
        m_direction = isSideways ? (isLeftOrUp ? RightToLeft : LeftToRight) : (isLeftOrUp ? TopToBottom : BottomToTop);
    }
    return *m_startingPosition + (isSideways ? QPointF(way, 0) : QPointF(0, way));
}

void SlidingImage::MoveImage() {
    m_moveTween = TweenHelper::MoveLocal(
        *m_image, NextTarget(), TweenHelper::Seconds(m_travelTime), [this] { OnComplete(); },
        TweenHelper::Seconds(m_moveDelay));
}

void SlidingImage::OnComplete() {
    if (m_amountOfRepetitions > 0 && ++m_repetition == m_amountOfRepetitions) {
        emit completed();
        return;
    }
    if (m_resetPositionAfterRepetition) {
        m_image->setPosition(*m_startingPosition);
    }
    MoveImage();
}

}  // namespace zorna

#include "moc_SlidingImage.cpp"
