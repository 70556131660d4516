#include "ui/kit/spoken/SpokenItem.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickitem_p.h>
#include <QtQuick/private/qquickitemview_p.h>
#include <QtQuick/private/qquicktext_p.h>
#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickWindow>
#include <algorithm>

#include "ui/kit/spoken/FirstTold.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/Silence.h"
#include "ui/kit/spoken/SpokenNews.h"
#include "ui/kit/spoken/SpokenPlace.h"

namespace zorna {
namespace {

using Action = QAccessibleActionInterface;

/// iPhones ask what their reader stands on to scroll. The view around it that goes this way does so; up and right lead
/// to what came before.
bool Scroll(const QQuickItem& item, const QString& action) {
    const bool isOn = action == Action::scrollDownAction() || action == Action::scrollLeftAction();
    const bool isUpright = action == Action::scrollDownAction() || action == Action::scrollUpAction();
    if (!isOn && !isUpright && action != Action::scrollRightAction()) {
        return false;
    }
    for (QQuickItem* around = item.parentItem(); around != nullptr; around = around->parentItem()) {
        auto* view = QQuickAccessibleAttached::attachedProperties(around);
        if (view != nullptr && around->property(isUpright ? "vertical" : "horizontal").toBool() &&
            view->doAction(isOn ? Action::increaseAction() : Action::decreaseAction())) {
            break;
        }
    }
    return true;
}

/// Whether a screen reader has gone somewhere. Other helpers, such as those for passwords, only look at what there is.
bool s_isReading = false;

/// A list makes only the rows in sight, and whoever swipes past the last of them would miss the others. It makes those
/// one with each frame, while the reader begins with the first.
void MakeRows(QQuickItemView& list) {
    // Some hundred rows. More would cost phones too much memory, and are made while the reader comes nearer.
    constexpr int kHeight = 6000;
    if (s_isReading && list.cacheBuffer() < kHeight) {
        QMetaObject::invokeMethod(&list, [&list] { list.setCacheBuffer(kHeight); }, Qt::QueuedConnection);
    }
}

void FindRows(const QQuickItem& place) {
    for (QQuickItem* child : place.childItems()) {
        if (auto* list = qobject_cast<QQuickItemView*>(child)) {
            MakeRows(*list);
            std::ranges::for_each(list->contentItem()->childItems(), [](QQuickItem* row) { FindRow(*row); });
        } else if (!QQuickItemPrivate::get(child)->isAccessible) {
            FindRows(*child);
        }
    }
}

bool IsWriting(const QQuickItem& item) {
    const QQuickItem* focused = item.window() != nullptr ? item.window()->activeFocusItem() : nullptr;
    return focused != nullptr && focused->flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
}

}  // namespace

void FindRow(QQuickItem& row) {
    auto* own = QQuickItemPrivate::get(&row);
    if (qobject_cast<QQuickText*>(&row) == nullptr && QQuickAccessibleAttached::attachedProperties(&row) == nullptr) {
        own->isAccessible = false;
    } else if (!own->isAccessible) {
        LetBeFound(row);
    }
}

const Subject<QQuickItem*>& SpokenItem::Arrivals() {
    static const Subject<QQuickItem*> arrivals;
    return arrivals;
}

int SpokenItem::childCount() const {
    if (!item()->isVisible()) {
        // Screens that are hidden would cost Android's reader its time.
        return 0;
    }
    // Below what is silenced, the rows are, too.
    if (QQuickItemPrivate::get(item())->isAccessible) {
        FindRows(*item());
    }
    return QAccessibleQuickItem::childCount();
}

QRect SpokenItem::rect() const {
    const QRect place = QAccessibleQuickItem::rect();
    return IsHeardOnIPhone() && !place.isEmpty() ? PlaceOnIPhone(*item(), place) : place;
}

/// iPhones have a word for buttons, but not for all that can be pressed.
QAccessible::Role SpokenItem::role() const {
    const QAccessible::Role role = QAccessibleQuickItem::role();
    if (role == QAccessible::Dialog && IsHeardOnIPhone() && (window() == nullptr || !item()->isVisible())) {
        // Qt would send iPhones to the top of the screen, from where the dialog has led them back to.
        return QAccessible::Pane;
    }
    const bool isNameless = role == QAccessible::ComboBox || role == QAccessible::PageTab ||
                            role == QAccessible::MenuItem || role == QAccessible::ListItem;
    QStringList actions;
    if (isNameless && IsHeardOnIPhone()) {
        QQuickAccessibleAttached::attachedProperties(item())->availableActions(&actions);
    }
    return actions.contains(Action::pressAction()) ? QAccessible::Button : role;
}

/// Of buttons, iPhones say "selected" in the player's language, but "checked" in English.
QAccessible::State SpokenItem::state() const {
    QAccessible::State state = QAccessibleQuickItem::state();
    if (state.checkable && IsHeardOnIPhone() && role() == QAccessible::Button) {
        state.selected = state.checked;
        state.checkable = false;
    }
    return state;
}

/// The names tell all values, in words.
QVariant SpokenItem::currentValue() const {
    return IsHeardOnIPhone() ? QVariant() : QAccessibleQuickItem::currentValue();
}

/// Of a progress bar, Android would tell the bare value after that.
void* SpokenItem::interface_cast(QAccessible::InterfaceType type) {
    return type == QAccessible::ValueInterface && role() == QAccessible::ProgressBar
               ? nullptr
               : QAccessibleQuickItem::interface_cast(type);
}

QStringList SpokenItem::actionNames() const {
    QStringList names = QAccessibleQuickItem::actionNames();
    // Android's reader asks for the focus where it goes.
    if (!names.contains(Action::setFocusAction())) {
        names.append(Action::setFocusAction());
    }
    // iPhones tap the middle of what has no press of its own, and so press whatever lies over it.
    if (IsHeardOnIPhone() && !names.contains(Action::pressAction())) {
        names.append(Action::pressAction());
    }
    return names;
}

void SpokenItem::doAction(const QString& action) {
    s_isReading = true;
    const bool isPress = action == Action::pressAction();
    if (action == kArrive) {
        Arrivals().OnNext(item());
    } else if (action == Action::setFocusAction() && (item()->hasActiveFocus() || !state().focusable)) {
        // Qt would tell Android nothing, and its reader would stay where it was.
        Foothold::StandOn(*item());
        SendReaderTo(*item());
        Arrivals().OnNext(item());
    } else if (isPress && role() == QAccessible::EditableText) {
        QAccessibleQuickItem::doAction(Action::setFocusAction());
        QGuiApplication::inputMethod()->show();
    } else if (!Scroll(*item(), action)) {
        if (isPress && IsHeardOnIPhone() && state().focusable && !IsWriting(*item())) {
            // Once what opens now is closed, the focus leads the reader back here.
            item()->setProperty(kIsPressed, true);
            item()->forceActiveFocus();
            item()->setProperty(kIsPressed, false);
        }
        if (isPress || action == Action::setFocusAction()) {
            Foothold::StandOn(*item());
        }
        QAccessibleQuickItem::doAction(action);
        if (action == Action::setFocusAction()) {
            Arrivals().OnNext(item());
        }
    }
}

}  // namespace zorna
