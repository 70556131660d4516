#include "ui/scrolling/gestures/SimpleSwipeActivator.h"

#include "ui/scrolling/SwipeDirection.h"

namespace zorna {
namespace {

constexpr double kMinimalDistance = 100;

bool IsConditionMet(double distance) { return std::abs(distance) > kMinimalDistance; }

}  // namespace

void SimpleSwipeActivator::OnEndDrag(int /*pointer*/, const QPointF& /*position*/, const QPointF& travel) {
    if (IsConditionMet(travel.x())) {
        m_swipeAction.OnNext(travel.x() > 0 ? SwipeDirection::Right : SwipeDirection::Left);
    }
    if (IsConditionMet(travel.y())) {
        m_swipeAction.OnNext(travel.y() > 0 ? SwipeDirection::Down : SwipeDirection::Up);
    }
}

}  // namespace zorna

#include "moc_SimpleSwipeActivator.cpp"
