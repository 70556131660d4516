#include "ui/kit/spoken/Foothold.h"

#include <QAccessible>
#include <QQuickWindow>
#include <algorithm>
#include <utility>

#include "ui/kit/spoken/FirstTold.h"
#include "ui/kit/spoken/SpokenNews.h"

namespace zorna {
namespace {

/// On iPhones, the reader may have gone on since. That long it waits for what it has pressed.
constexpr std::chrono::seconds kPatience{10};

Foothold s_current;
QMetaObject::Connection s_frames;
QMetaObject::Connection s_visibility;

constexpr const char* kUses = "usesInList";

bool IsThere(const Foothold::Place& place) {
    return place.Item != nullptr && place.Item->isVisible() && Foothold::CountUses(*place.Item) == place.Uses;
}

/// What has got the focus since then, and has taken the reader along.
QQuickItem* FindFocused(const QQuickWindow& window) {
    QQuickItem* focused = window.activeFocusItem();
    return focused != nullptr && focused != s_current.Focused && focused->isVisible() && IsTold(*focused)
               ? focused
               : nullptr;
}

/// What stands now where something was, or else below that.
std::optional<QQuickItem*> FindInPlace(const QRectF& gone, QQuickItem& around) {
    for (QQuickItem* child : around.childItems()) {
        if (child->mapRectToScene(child->boundingRect()).contains(gone.center())) {
            if (const auto next = FirstTold(*child)) {
                return next;
            }
        }
    }
    return FirstTold(around, gone.top());
}

/// Nothing while it is still to come.
QQuickItem* FindNext(std::vector<Foothold::Place>::const_iterator around) {
    if (s_current.Next != nullptr) {
        return FirstTold(*s_current.Next).value_or(nullptr);
    }
    if (around != s_current.Places.end() && around->Item->parentItem() == nullptr) {
        // A whole scene has gone, and the next one tells where it begins.
        return nullptr;
    }
    std::optional<QQuickItem*> next;
    if (around != s_current.Places.end()) {
        next = FindInPlace(std::prev(around)->Area, *around->Item);
    }
    for (; !next && around != s_current.Places.end(); ++around) {
        next = FirstTold(*around->Item);
    }
    return next.value_or(nullptr);
}

void LookAround(const QQuickWindow& window) {
    const auto around = std::ranges::find_if(s_current.Places, IsThere);
    const bool isNowhere = s_current.Places.empty();
    if (!isNowhere && around == s_current.Places.begin()) {
        if (std::exchange(s_current.WasHidden, false) && !IsHeardOnIPhone()) {
            // Android has forgotten that it stands there.
            SendReaderTo(*around->Item);
        }
        return;
    }
    const bool isLate = !isNowhere && IsHeardOnIPhone() && Clock::Current().UtcNow() - s_current.Since > kPatience;
    if (!QAccessible::isActive() || isLate) {
        Foothold::Change({});
    } else if (QQuickItem* focused = isNowhere ? nullptr : FindFocused(window)) {
        Foothold::StandOn(*focused);
    } else if (QQuickItem* next = FindNext(around)) {
        SendReaderTo(*next);
        Foothold::StandOn(*next);
    }
}

}  // namespace

Foothold Foothold::Change(Foothold now) {
    QObject::disconnect(s_frames);
    QObject::disconnect(s_visibility);
    if (QQuickItem* place = now.Places.empty() ? nullptr : now.Places.front().Item) {
        s_visibility = QObject::connect(place, &QQuickItem::visibleChanged, [] { s_current.WasHidden = true; });
    }
    const QQuickItem* known = now.Places.empty() ? now.Next : now.Places.back().Item;
    if (QQuickWindow* window = known != nullptr ? known->window() : nullptr) {
        s_frames = QObject::connect(window, &QQuickWindow::afterAnimating, window, [window] { LookAround(*window); });
    }
    // At the app's end there is no clock any more.
    const Clock* clock = Clock::FindCurrent();
    now.Since = clock != nullptr ? clock->UtcNow() : TimePoint();
    return std::exchange(s_current, std::move(now));
}

void Foothold::StandOn(QQuickItem& item) {
    Foothold now;
    for (QQuickItem* around = &item; around != nullptr; around = around->parentItem()) {
        now.Places.push_back({around, around->mapRectToScene(around->boundingRect()), CountUses(*around)});
    }
    now.Focused = item.window() != nullptr ? item.window()->activeFocusItem() : nullptr;
    Change(std::move(now));
}

const QQuickItem* Foothold::Item() { return s_current.Places.empty() ? nullptr : s_current.Places.front().Item.get(); }

bool Foothold::IsInside(const QQuickItem& place) {
    return std::ranges::count(s_current.Places, &place, [](const Place& around) { return around.Item.get(); }) > 0;
}

void Foothold::GoBack() {
    if (QAccessible::isActive() && !s_current.Places.empty() && IsThere(s_current.Places.front())) {
        SendReaderTo(*s_current.Places.front().Item);
    }
}

void Foothold::GoOnIn(QQuickItem& screen) {
    Foothold now = Change({});
    now.Next = &screen;
    Change(std::move(now));
}

void Foothold::UseAnew(QQuickItem& row) {
    if (QAccessible::isActive()) {
        row.setProperty(kUses, row.property(kUses).toInt() + 1);
    }
}

int Foothold::CountUses(const QQuickItem& item) {
    const QQuickItem* around = item.parentItem();
    return item.property(kUses).toInt() + (around != nullptr ? CountUses(*around) : 0);
}

}  // namespace zorna
