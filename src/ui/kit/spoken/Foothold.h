#pragma once

#include <QPointer>
#include <QQuickItem>
#include <vector>

#include "core/time/Clock.h"

namespace zorna {

/// Where a screen reader stands, as far as it tells: on what it has pressed, given the focus or been sent to. Once that
/// is gone, such as the button of a step that is done, the reader goes on with what stands there then.
struct Foothold {
    struct Place {
        QPointer<QQuickItem> Item;
        /// Its place in the window.
        QRectF Area;
        int Uses = 0;
    };

    /// From the inside out; empty when it stands nowhere.
    std::vector<Place> Places;
    QPointer<QQuickItem> Focused;
    TimePoint Since;
    /// Whether it was, at least for a moment.
    bool WasHidden = false;
    /// The screen that has opened meanwhile, where it goes on first.
    QPointer<QQuickItem> Next;

    /// Answers the one before.
    static Foothold Change(Foothold now);
    static void StandOn(QQuickItem& item);
    /// What it stands on, if there is anything.
    static const QQuickItem* Item();
    static bool IsOn(const QQuickItem& item) { return Item() == &item; }
    static bool IsInside(const QQuickItem& place);
    static void GoOnIn(QQuickItem& screen);
    /// Sends the reader back to where it stood.
    static void GoBack();
    /// A list uses the row for something else from now on.
    static void UseAnew(QQuickItem& row);
    /// How often lists have done so with the rows around an item, which then tells something else.
    static int CountUses(const QQuickItem& item);
};

}  // namespace zorna
