#pragma once

#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// Glides a scroll view to one of its items: `TextButton { onClicked: swipe.SwipeToTarget() }`.
class JustSwipe : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool allowSwipeToDisabledTarget MEMBER AllowSwipeToDisabledTarget)
    Q_PROPERTY(zorna::BoundedScrollRect* scrollView MEMBER ScrollView)
    Q_PROPERTY(QQuickItem* target MEMBER TargetRect)
    Q_PROPERTY(int swipeDurationInMilliseconds MEMBER SwipeDurationInMilliseconds)

public:
    Q_INVOKABLE void SwipeToTarget() const;

    BoundedScrollRect* ScrollView = nullptr;
    QQuickItem* TargetRect = nullptr;
    int SwipeDurationInMilliseconds = 500;
    bool AllowSwipeToDisabledTarget = false;
};

}  // namespace zorna
