#include "ui/motion/TweenHelper.h"

#include <QPointer>
#include <QPropertyAnimation>
#include <QQuickItem>
#include <QSequentialAnimationGroup>

#include "core/time/Clock.h"
#include "ui/motion/LessMotion.h"

namespace zorna {
namespace {

using TweenHelper::Seconds;
using TweenHelper::Tween;

Milliseconds InMilliseconds(Seconds time) { return std::chrono::round<Milliseconds>(std::max(time, Seconds())); }

QPropertyAnimation* Leg(
    QQuickItem& object, const char* property, double from, double to, Seconds time, QEasingCurve::Type easing) {
    auto* leg = new QPropertyAnimation(&object, property);
    leg->setStartValue(from);
    leg->setEndValue(to);
    leg->setDuration(static_cast<int>(InMilliseconds(time).count()));
    leg->setEasingCurve(easing);
    return leg;
}

/// Moves a property from one value to another and back.
QSequentialAnimationGroup* Swing(QQuickItem& object, const char* property, double from, double to, Seconds time,
    QEasingCurve::Type there, QEasingCurve::Type back) {
    auto* swing = new QSequentialAnimationGroup(&object);
    swing->addAnimation(Leg(object, property, from, to, time, there));
    swing->addAnimation(Leg(object, property, to, from, time, back));
    return swing;
}

Tween Start(QAbstractAnimation& motion) {
    motion.start(QAbstractAnimation::DeleteWhenStopped);
    return MakeLink([running = QPointer(&motion)] {
        if (running != nullptr) {
            running->stop();
        }
    });
}

Tween StartWithoutEnd(QQuickItem& object, QAbstractAnimation& motion) {
    if (WantsLessMotion(object)) {
        delete &motion;
        return {};
    }
    motion.setLoopCount(-1);
    const auto rest = [&object, &motion] {
        const bool isResting = motion.state() == QAbstractAnimation::Paused;
        if (isResting == object.isVisible()) {
            motion.setPaused(!isResting);
        }
    };
    QObject::connect(&object, &QQuickItem::visibleChanged, &motion, rest);
    const Tween tween = Start(motion);
    rest();
    return tween;
}

Tween Move(QQuickItem& object, QPointF target, Seconds time, const std::function<void()>& onComplete) {
    auto* way = new QVariantAnimation(&object);
    way->setStartValue(object.position());
    way->setEndValue(target);
    way->setDuration(WantsLessMotion(object) ? 0 : static_cast<int>(InMilliseconds(time).count()));
    QObject::connect(way, &QVariantAnimation::valueChanged, &object,
        [&object](const QVariant& place) { object.setPosition(place.toPointF()); });
    QObject::connect(way, &QAbstractAnimation::finished, &object, [&object, target, onComplete] {
        object.setPosition(target);
        if (onComplete) {
            onComplete();
        }
    });
    return Start(*way);
}

}  // namespace

Tween TweenHelper::MoveLocal(
    QQuickItem& object, QPointF target, Seconds time, std::function<void()> onComplete, Seconds delay) {
    if (delay <= Seconds()) {
        return Move(object, target, time, onComplete);
    }
    const auto move = std::make_shared<Tween>();
    const Tween wait =
        Timer(InMilliseconds(delay))
            .Connect({[item = QPointer(&object), target, time, onComplete = std::move(onComplete), move](std::int64_t) {
                if (item != nullptr) {
                    *move = Move(*item, target, time, onComplete);
                }
            }});
    return MakeLink([wait, move] {
        Stop(wait);
        Stop(*move);
    });
}

Tween TweenHelper::RotateZ(QQuickItem& object, double to, Seconds time, bool easing) {
    using enum QEasingCurve::Type;
    return StartWithoutEnd(object,
        *Swing(object, "rotation", object.rotation(), to, time, easing ? OutCubic : Linear, easing ? InCubic : Linear));
}

Tween TweenHelper::RotateAround(QQuickItem& object, Seconds time) {
    auto* turn = Leg(object, "rotation", object.rotation(), object.rotation() + 359, time, QEasingCurve::Linear);
    turn->setParent(&object);
    return StartWithoutEnd(object, *turn);
}

Tween TweenHelper::ScaleWithDelay(QQuickItem& object, double scaleFactor, Seconds delay, Seconds time) {
    const auto pulse = std::make_shared<Tween>();
    const Tween pulses =
        Timer(InMilliseconds(delay), InMilliseconds(delay)).Connect({[&object, scaleFactor, time, pulse](std::int64_t) {
            if (object.isVisible() && !WantsLessMotion(object)) {
                *pulse = Start(
                    *Swing(object, "scale", 1, scaleFactor, time, QEasingCurve::InOutBack, QEasingCurve::InOutBack));
            }
        }});
    QObject::connect(&object, &QObject::destroyed, [pulses] { pulses->Dispose(); });
    return MakeLink([pulses, pulse, item = QPointer(&object)] {
        Stop(pulses);
        Stop(*pulse);
        if (item != nullptr) {
            item->setScale(1);
        }
    });
}

Tween TweenHelper::Stop(const Tween& tween) {
    if (tween != nullptr) {
        tween->Dispose();
    }
    return {};
}

}  // namespace zorna
