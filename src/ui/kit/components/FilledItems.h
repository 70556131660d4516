#pragma once

#include <QQmlComponent>
#include <QQuickItem>
#include <algorithm>
#include <functional>
#include <ranges>
#include <vector>

namespace zorna {

/// Tiles or rows of one look, each for the thing that its key names: what the player does in one, such as typing, stays
/// with its thing when others come or go. Those that have nothing to show are out of sight until they are filled anew,
/// for another thing only when they are no longer busy.
template <class T>
class FilledItems {
public:
    template <std::ranges::forward_range Records, class KeyOf, class Fill>
    void Show(QQmlComponent& look, QQuickItem& place, const Records& records, KeyOf keyOf, Fill fill) {
        std::vector<Made> spare = m_made;
        std::vector<Made> shown;
        for (const auto& record : records) {
            const auto key = static_cast<std::int64_t>(std::invoke(keyOf, record));
            const auto same = std::ranges::find(spare, key, &Made::Key);
            shown.push_back({key, same != spare.end() ? same->Item : nullptr});
            if (same != spare.end()) {
                spare.erase(same);
            }
        }
        for (const Made& unused : spare) {
            LoseFocus(*unused.Item);
        }
        for (Made& made : shown) {
            const auto free = made.Item == nullptr ? std::ranges::find_if(spare, IsFree) : spare.end();
            if (free != spare.end()) {
                made.Item = free->Item;
                spare.erase(free);
            } else if (made.Item == nullptr) {
                made.Item = Make(look, place);
                if (OnMade) {
                    OnMade(*made.Item);
                }
            }
        }
        m_count = shown.size();
        m_made = shown;
        m_made.insert(m_made.end(), spare.begin(), spare.end());

        auto next = shown.begin();
        for (const auto& record : records) {
            if (next != shown.begin()) {
                next->Item->stackAfter(std::prev(next)->Item);
            }
            fill(*next->Item, record);
            next->Item->setVisible(true);
            ++next;
        }
        for (const Made& unused : spare) {
            unused.Item->setVisible(false);
        }
    }
    /// Called with each item when it has been made.
    std::function<void(T&)> OnMade;

    /// The items that show something.
    auto Shown() const { return m_made | std::views::take(m_count) | std::views::transform(&Made::Item); }

private:
    struct Made {
        std::int64_t Key;
        T* Item;
    };

    static bool IsFree(const Made& made) {
        if constexpr (requires { made.Item->IsBusy(); }) {
            return !made.Item->IsBusy();
        } else {
            return true;
        }
    }
    static T* Make(QQmlComponent& look, QQuickItem& place) {
        auto* const item = qobject_cast<T*>(look.beginCreate(look.creationContext()));
        if (item == nullptr) {
            qFatal("the look of an item is none: %s", qPrintable(look.errorString()));
        }
        item->setVisible(false);
        item->setParent(&place);
        item->setParentItem(&place);
        look.completeCreate();
        return item;
    }
    /// Takes the focus from an item, or it would have it again as soon as it is shown.
    static void LoseFocus(const QQuickItem& item) {
        const QQuickItem* scope = item.parentItem();
        while (scope != nullptr && !scope->isFocusScope()) {
            scope = scope->parentItem();
        }
        QQuickItem* const focused = scope != nullptr ? scope->scopedFocusItem() : nullptr;
        if (focused != nullptr && item.isAncestorOf(focused)) {
            focused->setFocus(false);
        }
    }

    std::vector<Made> m_made;
    std::size_t m_count = 0;
};

}  // namespace zorna
