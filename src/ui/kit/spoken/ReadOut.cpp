#include "ui/kit/spoken/ReadOut.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QAccessible>
#include <QQuickWindow>
#include <optional>

#include "ui/kit/spoken/SpokenNews.h"

namespace zorna {
namespace {

/// The first thing in a place that screen readers tell, if there is any. With `waits` it is null while a list that
/// comes before it has no rows yet.
std::optional<QQuickItem*> FindFirst(const QQuickItem& place, bool waits = false) {
    for (QQuickItem* child : place.childItems()) {
        const QAccessibleInterface* told =
            QQuickItemPrivate::get(child)->isAccessible ? QAccessible::queryAccessibleInterface(child) : nullptr;
        if (told != nullptr && !told->state().invisible && !told->text(QAccessible::Name).isEmpty()) {
            return child;
        }
        if (const auto inside = child->isVisible() ? FindFirst(*child, waits) : std::nullopt) {
            return inside;
        }
        if (waits && child->isVisible() && told != nullptr && told->role() == QAccessible::Pane) {
            return nullptr;
        }
    }
    return std::nullopt;
}

/// Whether what had the focus is hidden, or it has gone back to what is around the place.
bool IsFocusLost(const QQuickItem& place) {
    const QQuickItem* focused = place.window() != nullptr ? place.window()->activeFocusItem() : nullptr;
    return focused == nullptr || !focused->isVisible() || focused->isAncestorOf(&place);
}

void SendTo(QQuickItem& item) {
    QAccessibleEvent focus(&item, QAccessible::Focus);
    QAccessible::updateAccessibility(&focus);
}

}  // namespace

void GoOnBeside(const QQuickItem& gone) {
    QQuickItem* around = QAccessible::isActive() ? gone.parentItem() : nullptr;
    QQuickItem* first = nullptr;
    for (; around != nullptr && first == nullptr; around = around->parentItem()) {
        first = around->isVisible() ? FindFirst(*around).value_or(nullptr) : nullptr;
    }
    if (first != nullptr) {
        SendTo(*first);
    }
}

void ReadOut::Begin(QQuickItem& place) { Follow(place, false); }

void ReadOut::BeginIfLost(QQuickItem& place) {
    // iPhones go on by themselves, and their reader does not move the focus.
    if (!IsHeardOnIPhone()) {
        Follow(place, true);
    }
}

void ReadOut::Follow(QQuickItem& place, bool onlyIfLost) {
    End();
    if (place.window() == nullptr) {
        return;
    }
    m_frames = QObject::connect(place.window(), &QQuickWindow::afterAnimating, &place, [this, &place, onlyIfLost] {
        if (!QAccessible::isActive() || (onlyIfLost && !IsFocusLost(place))) {
            End();
        } else if (QQuickItem* first = FindFirst(place, onlyIfLost).value_or(nullptr)) {
            SendTo(*first);
            End();
        }
    });
}

void ReadOut::End() { QObject::disconnect(m_frames); }

}  // namespace zorna
