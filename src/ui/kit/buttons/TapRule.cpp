#include "ui/kit/buttons/TapRule.h"

#include <QKeyEvent>
#include <QLineF>
#include <QPointerEvent>
#include <QQuickWindow>

namespace zorna {
namespace {

/// How far apart quick taps of one finger land, in points.
constexpr qreal kFinger = 44;
/// How far a finger rolls that taps.
constexpr qreal kRoll = kFinger / 2;

}  // namespace

TapRule::TapRule(QQuickWindow& window) { window.installEventFilter(this); }

TimePoint TapRule::Now() {
    // At the app's end, the clock is the first to go.
    const Clock* clock = Clock::FindCurrent();
    return FindCurrent() != nullptr && clock != nullptr ? clock->UtcNow() : TimePoint();
}

void TapRule::Uncover() {
    if (TapRule* rule = FindCurrent()) {
        rule->m_uncovered = Now();
    }
}

bool TapRule::IsRepeated() {
    const TapRule* rule = FindCurrent();
    return rule != nullptr && !rule->m_isFirst;
}

std::optional<QPointF> TapRule::Place() {
    const TapRule* rule = FindCurrent();
    return rule == nullptr || rule->m_place.x() < 0 ? std::nullopt : std::optional(rule->m_place);
}

TimePoint TapRule::Seen() {
    const TapRule* rule = FindCurrent();
    return Now() - (rule == nullptr ? Milliseconds(0) : rule->m_timeToSee);
}

bool TapRule::CanBeSeen(TimePoint since) {
    const TapRule* rule = FindCurrent();
    return rule == nullptr || Now() - std::max(since, rule->m_uncovered) >= rule->m_timeToSee;
}

bool TapRule::IsMeantFor(const QQuickItem& item, TimePoint since) {
    TapRule* rule = FindCurrent();
    if (rule == nullptr) {
        return true;
    }
    if (!CanBeSeen(since)) {
        rule->m_target.clear();
        return false;
    }
    if (rule->m_isFirst) {
        rule->m_target = &item;
        rule->m_targetSince = since;
    }
    return rule->m_target == &item && rule->m_targetSince == since;
}

bool TapRule::IsStroke(const QPointF& place) {
    const TapRule* rule = FindCurrent();
    return rule != nullptr && QLineF(rule->m_place, place).length() > kRoll;
}

bool TapRule::eventFilter(QObject* watched, QEvent* event) {
    if (event->type() == QEvent::MouseButtonPress || event->type() == QEvent::TouchBegin) {
        const auto& tap = static_cast<const QPointerEvent&>(*event);
        BeginTap(tap.timestamp(), tap.points().constFirst().scenePosition());
    } else if (event->type() == QEvent::KeyPress) {
        BeginKey(static_cast<const QKeyEvent&>(*event));
    }
    return QObject::eventFilter(watched, event);
}

void TapRule::BeginKey(const QKeyEvent& key) {
    if (TapRule* rule = FindCurrent(); rule != nullptr && !key.isAutoRepeat()) {
        // A place of its own, where no finger comes.
        rule->BeginTap(key.timestamp(), {-kFinger * key.key(), 0});
    }
}

void TapRule::BeginTap(std::uint64_t now, const QPointF& place) {
    // A finger can come as a mouse as well.
    if (now == m_lastTap) {
        return;
    }
    const bool isNear = (place - m_place).manhattanLength() < kFinger;
    const bool isQuick =
        now - std::exchange(m_lastTap, now) < std::uint64_t(Burst.count()) && m_timeToSee > Milliseconds::zero();
    m_place = place;
    m_isFirst = !isNear || !isQuick;
    if (m_isFirst) {
        m_target.clear();
    }
}

}  // namespace zorna
