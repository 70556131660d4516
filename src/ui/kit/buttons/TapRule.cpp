#include "ui/kit/buttons/TapRule.h"

#include <QKeyEvent>
#include <QLineF>
#include <QPointerEvent>
#include <QQuickWindow>
#include <limits>
#include <utility>

namespace zorna {
namespace {

/// How far apart quick taps of one finger land, in points.
constexpr qreal kFinger = 44;
/// How far a finger may roll in a tap.
constexpr qreal kRoll = kFinger / 2;
/// A place to which no tap comes near.
constexpr QPointF kNowhere(1e9, 1e9);

}  // namespace

TapRule::TapRule(QQuickWindow& window)
    : m_movements(window) {
    window.installEventFilter(this);
}

TimePoint TapRule::Now() {
    // At the app's end, the clock is gone before the last item asks for the time.
    const Clock* clock = Clock::FindCurrent();
    return FindCurrent() != nullptr && clock != nullptr ? clock->UtcNow() : TimePoint();
}

void TapRule::Uncover() {
    if (TapRule* rule = FindCurrent()) {
        rule->m_uncovered = Now();
    }
}

void TapRule::Begin(const QQuickItem& item) {
    if (TapRule* rule = FindCurrent(); rule != nullptr && rule->m_target == &item) {
        rule->m_target.clear();
    }
}

void TapRule::Stop() {
    if (TapRule* rule = FindCurrent(); rule != nullptr && rule->m_timeToSee > Milliseconds::zero()) {
        rule->m_isFirst = false;
        rule->m_target.clear();
        rule->m_place = kNowhere;
    }
}

void TapRule::Drag(const QQuickItem& item, const QPointF& way) {
    if (TapRule* rule = FindCurrent(); rule != nullptr) {
        rule->m_movements.Add(item, -way);
    }
}

bool TapRule::CanBeSeen(const QQuickItem& item, TimePoint since) const {
    if (m_timeToSee == Milliseconds::zero()) {
        return true;
    }
    const TimePoint seen = Now() - m_timeToSee;
    if (std::max(since, m_uncovered) > seen) {
        return false;
    }
    // An item that has moved still takes the tap if it was under the finger before it moved, too.
    const bool isKey = m_place.x() < 0;
    const QPointF way = isKey ? QPointF() : m_movements.WayOf(item, seen);
    return way.isNull() || item.contains(item.mapFromScene(m_place + way));
}

bool TapRule::IsMeantFor(const QQuickItem& item, TimePoint since) {
    TapRule* rule = FindCurrent();
    if (rule == nullptr) {
        return true;
    }
    if (!rule->CanBeSeen(item, since)) {
        rule->m_target.clear();
        return false;
    }
    if (rule->m_isFirst) {
        rule->m_target = &item;
        rule->m_targetSince = since;
    }
    return rule->m_target == &item && rule->m_targetSince == since;
}

bool TapRule::Follows(Milliseconds pause) {
    const TapRule* rule = FindCurrent();
    return rule != nullptr && rule->m_timeToSee > Milliseconds::zero() &&
           rule->m_pause < static_cast<std::uint64_t>(pause.count());
}

bool TapRule::IsStroke(const QPointF& place) {
    const TapRule* rule = FindCurrent();
    return rule != nullptr && QLineF(rule->m_place, place).length() > kRoll;
}

bool TapRule::eventFilter(QObject* watched, QEvent* event) {
    if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        const auto& tap = static_cast<const QPointerEvent&>(*event);
        BeginTap(tap.timestamp(), tap.points().constFirst().scenePosition());
    } else if (event->type() == QEvent::MouseButtonRelease || event->type() == QEvent::TouchEnd) {
        // The tap after a stroke is a first one: for an action that the stroke has drawn in, for example. A finger that
        // slips among quick taps does not end these.
        const QEventPoint& finger = static_cast<const QPointerEvent&>(*event).points().constFirst();
        m_wasStroke = m_isFirst && QLineF(finger.scenePressPosition(), finger.scenePosition()).length() > kRoll;
    } else if (event->type() == QEvent::KeyPress) {
        BeginKey(static_cast<const QKeyEvent&>(*event));
    }
    return QObject::eventFilter(watched, event);
}

void TapRule::BeginKey(const QKeyEvent& key) {
    if (TapRule* rule = FindCurrent(); rule != nullptr && !key.isAutoRepeat()) {
        // Each key has a place of its own, where no finger comes.
        rule->BeginTap(key.timestamp(), {-kFinger * key.key(), 0});
    }
}

void TapRule::BeginTap(std::uint64_t now, const QPointF& place) {
    // The same touch can arrive again as a press of the mouse.
    if (now == m_lastTap) {
        return;
    }
    const bool isNear = (place - m_place).manhattanLength() < kFinger;
    m_pause = isNear ? now - m_lastTap : std::numeric_limits<std::uint64_t>::max();
    m_lastTap = now;
    m_place = place;
    m_isFirst = std::exchange(m_wasStroke, false) || !Follows(Burst);
    if (m_isFirst) {
        m_target.clear();
    }
}

}  // namespace zorna
