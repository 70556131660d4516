#pragma once

#include <QPointF>
#include <QPointer>
#include <QQuickItem>
#include <optional>

#include "core/container/AppWide.h"
#include "core/time/Clock.h"

class QKeyEvent;
class QQuickWindow;

namespace zorna {

/// A tap is for what its finger could see there. What has come in, moved under the finger, been freed, changed its job
/// or been uncovered only just now takes none, and quick taps in one place, or presses of one key, are one wish: that
/// of the first. Every later tap is a wish of its own. A stroke is no tap. Whatever derives from `Pressable` keeps to
/// it.
class TapRule : public QObject, public AppWide<TapRule> {
public:
    /// As long as an eye needs to notice anything, and a finger to stop.
    static constexpr Milliseconds TimeToSee{250};
    /// Taps that follow each other faster are one wish.
    static constexpr Milliseconds Burst{500};

    explicit TapRule(QQuickWindow& window);

    /// Whether the tap under way is for an item that has been as it is since then.
    static bool IsMeantFor(const QQuickItem& item, TimePoint since);
    static bool CanBeSeen(TimePoint since);
    /// Whether a finger that has come to this place of the window no longer taps.
    static bool IsStroke(const QPointF& place);
    /// What covered the screen or a part of it is leaving.
    static void Uncover();
    /// For keys that are taken before the window has them.
    static void BeginKey(const QKeyEvent& key);
    static TimePoint Now();
    /// Whether the tap under way only repeats the one before.
    static bool IsRepeated();
    /// Where the tap under way is, unless a key gives it.
    static std::optional<QPointF> Place();
    /// What was there before then can have been seen by now.
    static TimePoint Seen();

    /// Who plays by program may look before each tap, however fast.
    void SetTimeToSee(Milliseconds time) { m_timeToSee = time; }

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    void BeginTap(std::uint64_t now, const QPointF& place);

    Milliseconds m_timeToSee = TimeToSee;
    TimePoint m_uncovered;
    std::uint64_t m_lastTap = 0;
    QPointF m_place;
    bool m_isFirst = true;
    /// What the first tap of a burst has met, and since when that was as it was.
    QPointer<const QQuickItem> m_target;
    TimePoint m_targetSince;
};

}  // namespace zorna
