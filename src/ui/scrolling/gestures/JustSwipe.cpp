#include "ui/scrolling/gestures/JustSwipe.h"

#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {

void JustSwipe::SwipeToTarget() const {
    if (TargetRect->isVisible() || AllowSwipeToDisabledTarget) {
        ScrollRectExtensions::FocusOnItem(*ScrollView, *TargetRect, Milliseconds(SwipeDurationInMilliseconds));
    }
}

}  // namespace zorna

#include "moc_JustSwipe.cpp"
