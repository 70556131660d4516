#pragma once

#include <QPointF>
#include <QPointer>
#include <QQuickItem>
#include <QScopedValueRollback>

#include "core/container/AppWide.h"
#include "core/time/Clock.h"
#include "ui/kit/buttons/Movements.h"

class QKeyEvent;
class QQuickWindow;

namespace zorna {

/// A tap is for what its finger could see there. What has come in, moved under the finger, been turned on, changed its
/// job or been uncovered only just now takes none, and quick taps in one place, or presses of one key, are one wish:
/// that of the first. Every later tap is a wish of its own. A stroke is no tap. Whatever derives from `Pressable` keeps
/// to it, but for a `Missile`.
class TapRule : public QObject, public AppWide<TapRule> {
public:
    /// How long an eye needs to notice anything, and a finger to stop.
    static constexpr Milliseconds TimeToSee{250};
    /// Taps that follow each other faster are one wish.
    static constexpr Milliseconds Burst{500};

    explicit TapRule(QQuickWindow& window);

    /// Whether the tap under way is for an item that has been the same since then.
    static bool IsMeantFor(const QQuickItem& item, TimePoint since);
    /// Whether a finger that has come to this place of the window no longer taps.
    static bool IsStroke(const QPointF& place);
    /// Called when something leaves that has covered the screen or a part of it.
    static void Uncover();
    /// Called when the item has done all that the tap asks for. Quick taps that follow ask for nothing more.
    static void Begin(const QQuickItem& item);
    /// Called when the tap under way only stops what was running under the finger. The next tap is for what is there
    /// then.
    static void Stop();
    /// Called when the player himself moves an item, as his eye goes with it.
    static void Drag(const QQuickItem& item, const QPointF& way);
    /// Held while others follow what the player types: he waits for the button that this turns on.
    static auto Type(bool isTyping) { return QScopedValueRollback(s_isTyping, isTyping); }
    static bool IsTyping() { return s_isTyping; }
    /// Whether the tap under way follows another one in the same place within that time.
    static bool Follows(Milliseconds pause);
    /// Begins a press of a key that is taken before the window has it.
    static void BeginKey(const QKeyEvent& key);
    static TimePoint Now();

    /// Sets how long the player looks before a tap counts. Programs that play can look before each tap, however fast.
    void SetTimeToSee(Milliseconds time) { m_timeToSee = time; }

protected:
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    bool CanBeSeen(const QQuickItem& item, TimePoint since) const;
    void BeginTap(std::uint64_t now, const QPointF& place);

    static inline bool s_isTyping = false;

    Movements m_movements;
    Milliseconds m_timeToSee = TimeToSee;
    TimePoint m_uncovered;
    std::uint64_t m_lastTap = 0;
    /// The time between the tap under way and the one before in the same place.
    std::uint64_t m_pause = 0;
    QPointF m_place;
    bool m_isFirst = true;
    bool m_wasStroke = false;
    /// The item that the first tap of a burst has met, and since when that was the same.
    QPointer<const QQuickItem> m_target;
    TimePoint m_targetSince;
};

}  // namespace zorna
