#pragma once

#include <QPointF>
#include <QPointer>
#include <QQuickItem>

#include "core/container/AppWide.h"
#include "core/time/Clock.h"

class QKeyEvent;
class QQuickWindow;

namespace zorna {

/// A tap is for what its finger could see. What has come in, changed its job or been uncovered only just now takes
/// none, and quick taps in one place, or presses of one key, all belong to what the first of them met. A stroke is no
/// tap. Whatever derives from `Pressable` keeps to it.
class TapRule : public QObject, public AppWide<TapRule> {
public:
    /// As long as an eye needs to notice anything.
    static constexpr Milliseconds TimeToSee{200};
    /// Taps that follow each other faster are one wish.
    static constexpr Milliseconds Burst{400};
    /// The same, where the first of them has closed something or given an order. Who taps twice does so without looking
    /// at what is there by then.
    static constexpr Milliseconds BurstWhenDone{800};

    explicit TapRule(QQuickWindow& window);

    /// Whether the tap under way is for an item that has been as it is since then.
    static bool IsMeantFor(const QQuickItem& item, TimePoint since);
    static bool CanBeSeen(TimePoint since);
    /// Whether a finger that has come to this place of the window no longer taps.
    static bool IsStroke(const QPointF& place);
    /// What covered the screen or a part of it is leaving.
    static void Uncover();
    /// An order sets out or has ended, and what stands there by now may offer the next one.
    static void Answer();
    /// For keys that are taken before the window has them.
    static void BeginKey(const QKeyEvent& key);
    static TimePoint Now();

    /// Who plays by program may look before each tap, however fast.
    void SetTimeToSee(Milliseconds time) { m_timeToSee = time; }

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    void BeginTap(std::uint64_t now, const QPointF& place);

    Milliseconds m_timeToSee = TimeToSee;
    TimePoint m_uncovered;
    TimePoint m_answered;
    std::uint64_t m_lastTap = 0;
    TimePoint m_tapped;
    QPointF m_place;
    bool m_isFirst = true;
    /// What the first tap of a burst has met, and since when that was as it was.
    QPointer<const QQuickItem> m_target;
    TimePoint m_targetSince;
};

}  // namespace zorna
